/** The customer's delivery addresses at the back-end, one at a time. */
import type { ShipAddress } from '@/features/account/state/userReducer'
import { call } from '@/features/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { clearAddresses } from '../state/addressReducer'

const uri = API_CONST.API_REQUEST_GRAPHQL_CDP
const VIETNAM = 2

const fail = (errorReason: string) => setCustomError(undefined, '', errorReason)

export type AreaNames = {
  provinceName?: string | null
  districtName?: string | null
  wardName?: string | null
}
type NamesAnswer = { error?: boolean | null; locationNameAddress?: AreaNames | null } | null

export const getProvinceNameById = (provinceID = -1, districtID = -1, wardID = -1) =>
  call({
    document: queries.getNameLocationByID,
    variables: { provinceID, districtID, wardID },
    uri,
    read: (answer?: NamesAnswer) => {
      if (!answer?.locationNameAddress || answer.error) {
        throw fail('Không lấy được dữ liệu hệ thống vui lòng liên hệ với chúng tôi để được hỗ trợ')
      }
      return answer.locationNameAddress
    },
  })

/** Saves an address, as a new one when it has no id yet. Gives the address that is being edited, with its id. */
export const updateAddressIntoGraphQL =
  (address: ShipAddress): AppThunk<Promise<{ data?: ShipAddress; error?: { errorReason: string } }>> =>
  async (dispatch, getState) => {
    const { shipAddressId } = address
    const record = {
      SHIPADDRESS: address.shipAddress ?? '',
      SHIPCOUNTRYID: address.shipCountryId ?? VIETNAM,
      SHIPPROVINCEID: address.shipProvinceId ?? 0,
      SHIPDISTRICTID: address.shipDistrictId ?? 0,
      SHIPWARDID: address.shipWardId ?? 0,
      ISDEFAULT: address.isDefault ?? 0,
      ...(shipAddressId && { SHIPADDRESSID: shipAddressId }),
    }
    return dispatch(
      call({
        document: mutations.updateAddress,
        variables: { shipAddress: [record] },
        uri,
        read: (saved?: { SHIPADDRESSID: string }[] | null): ShipAddress => {
          if (!saved?.[0]) throw fail('Lỗi khi cập nhật địa chỉ')
          return { ...getState().userReducer.addressSelect, shipAddressId: saved[0].SHIPADDRESSID }
        },
      }),
    )
  }

/** Nothing is being edited any more, and no area is chosen. */
export const clear_select_address = (): AppThunk => (dispatch) => {
  dispatch(clearAddresses())
}
