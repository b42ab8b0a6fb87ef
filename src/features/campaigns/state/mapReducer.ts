export type Coordinates = number[]

/** The store map. */
export const mapState = {
  dataCrrGPS: [] as unknown[],
  dataDefAddress: [] as unknown[],
  defAddressCoords: [] as Coordinates,
  isLoading: true,
  street: '',
  ward: '',
  district: '',
  province: '',
  /** These two points stand for "no route". */
  lineString: [
    [0, 0],
    [0, 0],
  ] as Coordinates[],
  centerCoords: [0, 0] as Coordinates,
  addressFromCoords: '',
}

export function mapReducer(state = mapState) {
  return state
}
