/** Saves, deletes and chooses single delivery addresses of the customer at the back-end. */
import { askAddresses, isSamePlace, toServerAddress } from '@/features/customer/requests/addresses'
import { update_userInfo } from '@/features/customer/requests/customer'
import { clearAddresses } from '@/features/customer/state/addressReducer'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { type Call, call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'

const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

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

const toRecord = (address: ShipAddress) => ({
  ...toServerAddress(address),
  ISDEFAULT: address.isDefault ?? 0,
})

/** An address may be the default without having been sent as such: the server makes the first one the default. */
const isStored = (address: ShipAddress, stored: ShipAddress): boolean =>
  (address.isDefault ?? 0) <= (stored.isDefault ?? 0) && isSamePlace(address, stored)

/** Saves an address, as a new one when it has no id yet. Gives the address that is being edited, with its id. */
export const updateAddressIntoGraphQL =
  (address: ShipAddress): Call<ShipAddress> =>
  async (dispatch, getState) => {
    const record = toRecord(address)
    const known = getState().userReducer.userInfo.address?.map(({ shipAddressId }) => shipAddressId) ?? []
    const withId = (shipAddressId?: string): ShipAddress => {
      const { addressSelect: edited } = getState().userReducer
      return { ...edited, shipAddress: edited?.shipAddress?.trim(), shipAddressId }
    }
    return dispatch(
      call({
        document: mutations.updateAddress,
        variables: { shipAddress: [record] },
        uri,
        key: JSON.stringify(record),
        read: (saved?: { SHIPADDRESSID: string }[] | null) => {
          if (!saved?.[0]) throw fail('Lỗi khi cập nhật địa chỉ')
          return withId(saved[0].SHIPADDRESSID)
        },
        landed: async () => {
          const { shipAddressId: id } = address
          const found = (await askAddresses()).find((stored) => {
            const isMeant = id ? stored.shipAddressId === id : !known.includes(stored.shipAddressId)
            return isMeant && isStored(address, stored)
          })
          return found && withId(found.shipAddressId)
        },
      }),
    )
  }

type Confirmed = { SHIPADDRESSID?: string | null; ISDEFAULT?: number | null; ISDELETED?: number | null }

/** Makes a change that the server has confirmed in the app's own list, too. */
const changeList =
  (change: (addresses: ShipAddress[]) => ShipAddress[]): AppThunk =>
  (dispatch, getState) => {
    const address = change(getState().userReducer.userInfo.address ?? [])
    // This fails when the phone has no room to store the record. The next load brings the list.
    dispatch(update_userInfo({ address })).catch(() => {})
  }

const NO_ID = { error: fail('shipaddress id rỗng') }

/** Makes an address the default, which the app offers first. Gives what the server confirms. */
export const updateDefaultAddress =
  ({ shipAddressId: id, isDefault }: ShipAddress): Call<Confirmed[]> =>
  async (dispatch) => {
    if (!id) return NO_ID
    return dispatch(
      call({
        document: mutations.updateDefaultShipAddress,
        variables: { shipAddress: { SHIPADDRESSID: id, ISDEFAULT: isDefault } },
        uri,
        key: id,
        read: (confirmed?: Confirmed[] | null) => confirmed ?? [],
        landed: async () => {
          const isDone = (await askAddresses()).some((one) => one.shipAddressId === id && one.isDefault === 1)
          return isDone ? [{ SHIPADDRESSID: id, ISDEFAULT: 1 }] : undefined
        },
        events: {
          succeed: (confirmed: Confirmed[]) =>
            confirmed.some(({ SHIPADDRESSID, ISDEFAULT }) => SHIPADDRESSID === id && ISDEFAULT === 1)
              ? changeList((addresses) =>
                  addresses.map((one) => ({ ...one, isDefault: one.shipAddressId === id ? 1 : 0 })),
                )
              : [],
        },
      }),
    )
  }

/** Deletes an address. Gives what the server confirms. */
export const updateDeleteAddress =
  ({ shipAddressId: id }: ShipAddress): Call<Confirmed[]> =>
  async (dispatch) => {
    if (id === undefined || id === null) return NO_ID
    return dispatch(
      call({
        document: mutations.updateDeleteShipAddress,
        variables: { shipAddress: [{ SHIPADDRESSID: id }] },
        uri,
        key: id,
        read: (confirmed?: Confirmed[] | null) => confirmed ?? [],
        landed: async () => {
          const isThere = (await askAddresses()).some(({ shipAddressId }) => shipAddressId === id)
          return isThere ? undefined : [{ SHIPADDRESSID: id, ISDELETED: 1 }]
        },
        events: {
          succeed: (confirmed: Confirmed[]) =>
            confirmed.some(({ SHIPADDRESSID }) => SHIPADDRESSID === id)
              ? changeList((addresses) => addresses.filter(({ shipAddressId }) => shipAddressId !== id))
              : [],
        },
      }),
    )
  }

/** Forgets the address that was being edited, and the areas that were loaded for it. */
export const clear_select_address = (): AppThunk => (dispatch) => {
  dispatch(clearAddresses())
}
