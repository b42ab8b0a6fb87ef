/** The feature modules of this folder, by the names under which the app asks for them. */
export const published: Record<string, string> = {
  CallCenter: 'callCenter',
  CultureKRV: 'culture',
  Terms: 'terms',
  NearbyStore: 'nearbyStore',
  MyGift: 'myGift',
  GameChristmas2024: 'christmas',
  Guarantee: 'guarantee',
  CustomerFeedback: 'customerFeedback',
  ElectricityPayment: 'bills',
  WaterPayment: 'bills',
  PostPaidPayment: 'bills',
}
