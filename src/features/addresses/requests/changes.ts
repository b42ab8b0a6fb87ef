/** Changes to saved addresses, together with the loader and the alerts that customers see meanwhile. */
import { updateAddressSelect } from '@/features/customer/state/userActions'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { navigate } from '@/features/navigation'
import { isOutcomeOpen } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { sleep } from '@/foundation/utils/timers'
import type { CustomError } from '@/network/errors'
import { updateDefaultAddress, updateDeleteAddress } from './addresses'

/** Waits until the loader has gone before it shows the alert. */
async function tellLater(message: string, error: CustomError): Promise<void> {
  await sleep(250)
  tell({ type: 'error', message: isOutcomeOpen(error) ? error.errorReason : message })
}

/** Makes an address the default. Tells the customer when that fails, and gives whether it worked. */
export const makeDefault =
  (address: ShipAddress): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { data, error } = await withLoader(dispatch(updateDefaultAddress(address)))
    if (error) void tellLater('Lỗi khi thay đổi địa chỉ mặc định.', error)
    return data !== undefined
  }

/** In ms. */
const LOADER_SHOWN = 800

/**
 * Deletes an address. The list loads again as soon as the loader goes. When the server needs longer than that, this
 * list may still hold the address, so it loads once more after the deletion.
 */
export const removeAddress =
  (address: ShipAddress, reload: () => unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    let isReloaded = false
    const reloading = withLoader(sleep(LOADER_SHOWN)).then(() => {
      isReloaded = true
      reload()
    })
    const { error } = await dispatch(updateDeleteAddress(address))
    if (isReloaded) reload()
    if (error) void tellLater('Lỗi khi xóa địa chỉ.', error)
    await reloading
  }

/** Opens the form over the present screen: for the given address, or for a new one. */
export const openAddressForm =
  (address?: ShipAddress): AppThunk =>
  (dispatch) => {
    dispatch(updateAddressSelect(address))
    navigate('AddressStack', {
      screen: 'AddressStackScreen',
      params: { screen: 'DetailsAddressScreen', params: { isCreateNewAddress: !address } },
    })
  }

/** Tells feature modules which address the customer has left the list with; an empty record means none. */
export const announceAddress = (addressFullShip: ShipAddress) =>
  ActionStoreEmitter.emit('EMIT_CHANGE_ADDRESS_DEFAULT', { addressFullShip })

/**
 * For a customer who leaves the list without choosing. Their only address counts as chosen, unless the list was opened
 * by a booking or shown after the form.
 */
export const announceOnlyAddress = (): AppThunk => (_dispatch, getState) => {
  const { userReducer, screenReducer } = getState()
  const { address = [] } = userReducer.userInfo
  const { screen_name, prev_screen_name } = screenReducer
  const isFromBookingOrForm =
    screen_name === 'AddressScreen' && ['SelectedClean', 'DetailsAddressScreen'].includes(prev_screen_name)
  announceAddress(address.length === 1 && !isFromBookingOrForm ? address[0] : {})
}
