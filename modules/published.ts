/** The feature modules of this folder, by the names under which the app asks for them. */
export const published: Record<string, string> = {
  CultureKRV: 'culture',
  Terms: 'terms',
  NearbyStore: 'nearbyStore',
}
