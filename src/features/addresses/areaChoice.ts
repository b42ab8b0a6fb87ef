/** How the picker of provinces, districts and wards opens. */
import type { ShipAddress } from '@/features/customer/state/userReducer'

export const LEVELS = { province: 0, district: 1, ward: 2 } as const
type Level = (typeof LEVELS)[keyof typeof LEVELS]

export type AreaChoice = {
  /** The level that the customer chooses first. */
  typePicker: Level
  /** What is chosen already: -1 and empty texts for nothing. */
  addressDetailPickup: {
    provinceID: number
    provinceName: string
    districtID: number
    districtName: string
    wardID: number
    wardName: string
  }
}

const NOTHING: AreaChoice['addressDetailPickup'] = {
  provinceID: -1,
  provinceName: '',
  districtID: -1,
  districtName: '',
  wardID: -1,
  wardName: '',
}

type Areas = Pick<
  ShipAddress,
  'shipProvinceId' | 'provinceName' | 'shipDistrictId' | 'districtName' | 'shipWardId' | 'wardName'
>

/**
 * A ward can only be chosen within a district, and a district within a province. So the picker opens at the level that
 * the customer has tapped, or at the first one above it that is still missing.
 */
export function areaChoiceOf(pressed: Level, address: Areas): AreaChoice {
  const { shipProvinceId, shipDistrictId, shipWardId, provinceName, districtName, wardName } = address
  const areas = [
    [shipProvinceId, provinceName, { provinceID: shipProvinceId, provinceName }],
    [shipDistrictId, districtName, { districtID: shipDistrictId, districtName }],
    [shipWardId, wardName, { wardID: shipWardId, wardName }],
  ] as const
  const isChosen = areas.map(([id, name]) => !!id && id !== -1 && !!name)
  const missing = isChosen.indexOf(false)
  const typePicker = (missing < 0 ? pressed : Math.min(pressed, missing)) as Level
  const chosen = areas.filter((_, level) => level <= typePicker && isChosen[level]).map(([, , area]) => area)
  return { typePicker, addressDetailPickup: Object.assign({}, NOTHING, ...chosen) }
}
