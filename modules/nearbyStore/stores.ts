export type Store = {
  storeID: number
  storeName: string
  storeAddress: string
  companyName: string
  thumnailBranch: string
  /** Longitude and latitude. */
  coordinates: readonly [number, number]
  /** From the customer, in kilometres. */
  distance: number
}

export type Place = Store['coordinates']

/** Whether this is a place on earth. One wrong place would make the map fail, and take all stores from it. */
export const isPlace = (place?: readonly number[] | null): boolean =>
  place?.length === 2 && Math.abs(place[0]) <= 180 && Math.abs(place[1]) <= 90

const RADIUS_OF_EARTH = 6371
const toRadians = (degrees: number) => (degrees * Math.PI) / 180

/** As the crow flies, in kilometres. */
export function distanceOf([fromLon, fromLat]: Place, [toLon, toLat]: Place): number {
  const half = (one: number, other: number) => Math.sin(toRadians(other - one) / 2) ** 2
  const share =
    half(fromLat, toLat) + Math.cos(toRadians(fromLat)) * Math.cos(toRadians(toLat)) * half(fromLon, toLon)
  return 2 * RADIUS_OF_EARTH * Math.asin(Math.sqrt(share))
}

/** "800 m" or "2,4 km". */
export const showDistance = (kilometres: number): string =>
  kilometres < 1 ? `${Math.round(kilometres * 10) * 100} m` : `${kilometres.toFixed(1).replace('.', ',')} km`
