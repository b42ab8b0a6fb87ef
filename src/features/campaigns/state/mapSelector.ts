import { createDeepEqualSelector } from '@/foundation/store/selectors'
import type { mapState } from './mapReducer'

export const getMapState = createDeepEqualSelector(
  [(state: { mapReducer: typeof mapState }) => state.mapReducer],
  (map) => ({
    street: map.street,
    ward: map.ward,
    district: map.district,
    province: map.province,
    isLoading: map.isLoading,
    lineString: map.lineString,
    dataCrrGPS: map.dataCrrGPS,
    dataDefAddress: map.dataDefAddress,
    defAddressCoords: map.defAddressCoords,
    centerCoords: map.centerCoords,
    addressFromCoords: map.addressFromCoords,
  }),
)
