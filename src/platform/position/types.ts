/** Longitude and latitude. */
export type Place = readonly [longitude: number, latitude: number]

export type Position = {
  /** Where the device is, or nothing when it can't tell within a few seconds. Needs the location permission. */
  read(): Promise<Place | undefined>
}
