/** How customers change their saved addresses, with all that they read meanwhile. */
import { updateAddressSelect } from '@/features/account/state/userActions'
import type { ShipAddress } from '@/features/account/state/userReducer'
import { isOutcomeOpen } from '@/features/call'
import { navigate } from '@/features/navigation'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { sleep } from '@/foundation/utils/timers'
import type { CustomError } from '@/network/errors'
import { updateDefaultAddress, updateDeleteAddress } from './addresses'

/** The loader leaves first. */
async function tellLater(message: string, error: CustomError): Promise<void> {
  await sleep(250)
  tell({ type: 'error', message: isOutcomeOpen(error) ? error.errorReason : message })
}

/** Gives whether it worked. The customer has been told if not. */
export const makeDefault =
  (address: ShipAddress): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { data, error } = await withLoader(dispatch(updateDefaultAddress(address)))
    if (error) void tellLater('Lỗi khi thay đổi địa chỉ mặc định.', error)
    return data !== undefined
  }

const LOADER_SHOWN = 800

/** The list loads again soon, and once more when the server needs longer: an old list would show the address again. */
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

/** Opens the form over the present screen: for an address, or for a new one. */
export const openAddressForm =
  (address?: ShipAddress): AppThunk =>
  (dispatch) => {
    dispatch(updateAddressSelect(address))
    navigate('AddressStack', {
      screen: 'AddressStackScreen',
      params: { screen: 'DetailsAddressScreen', params: { isCreateNewAddress: !address } },
    })
  }

/** For whoever follows the app's events: which address the customer has left the list with, if any. */
export const announceAddress = (addressFullShip: ShipAddress) =>
  ActionStoreEmitter.emit('EMIT_CHANGE_ADDRESS_DEFAULT', { addressFullShip })

/** Who has one address only leaves the list with it, unless a booking or the form led there. */
export const announceOnlyAddress = (): AppThunk => (_dispatch, getState) => {
  const { userReducer, screenReducer } = getState()
  const { address = [] } = userReducer.userInfo
  const { screen_name, prev_screen_name } = screenReducer
  const isLedThere =
    screen_name === 'AddressScreen' && ['SelectedClean', 'DetailsAddressScreen'].includes(prev_screen_name)
  announceAddress(address.length === 1 && !isLedThere ? address[0] : {})
}
