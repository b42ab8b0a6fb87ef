import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { action_update_userinfo } from '@/features/customer/state/userActions'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { service } from '@/foundation/services'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { changeScreen } from '@/foundation/store/screenReducer'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { type Sent, serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { announceOnlyAddress } from './requests/changes'
import { AddressScreen } from './screens/AddressScreen'
import { SavedAddressSheet } from './shared/SavedAddressSheet'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const HOME: ShipAddress = { shipAddressId: '7', shipAddress: '1 Lê Lợi', shipProvinceId: 3, isDefault: 1 }
const AWAY: ShipAddress = { shipAddressId: '8', shipAddress: '9 Phố Huế', shipProvinceId: 5, isDefault: 0 }

let app: ReturnType<typeof openTestApp>
let navigation: ReturnType<typeof fakeNavigation>
/** What the server has. */
let stored: ShipAddress[]
let deletion: Promise<void> | undefined
/**
 * Answers with the list arrive after this. Like on a slow line, they hold the addresses from the time of the question.
 */
let slowness: Promise<void> | undefined

function gate() {
  let open = () => {}
  const wait = new Promise<void>((resolve) => {
    open = resolve
  })
  return { wait, open: () => open() }
}

async function answer({ operation, body }: Sent) {
  if (operation === 'customerInfo') {
    const list = stored.map((one) => ({
      SHIPADDRESSID: one.shipAddressId,
      SHIPADDRESS: one.shipAddress,
      SHIPPROVINCEID: one.shipProvinceId,
      ISDEFAULT: one.isDefault,
    }))
    await slowness
    return { body: { data: { customerInfo: { SHIPADDRESS: list } } } }
  }
  await deletion
  const { shipAddress } = JSON.parse(body).variables
  const id = [shipAddress].flat()[0].SHIPADDRESSID
  if (operation === 'updateDeleteShipAddress')
    stored = stored.filter(({ shipAddressId }) => shipAddressId !== id)
  return { body: { data: { [operation]: [{ SHIPADDRESSID: id, ISDEFAULT: 1 }] } } }
}

beforeEach(() => {
  app = openTestApp()
  navigation = fakeNavigation()
  stored = [HOME, AWAY]
  deletion = undefined
  slowness = undefined
  app.dispatch(action_update_userinfo({ address: stored }))
  serve(answer)
})

async function open(params = {}) {
  const props = { navigation, route: { params } } as unknown as Parameters<typeof AddressScreen>[0]
  render(
    <Provider store={service('store') as Store}>
      <AddressScreen {...props} />
    </Provider>,
  )
  await act(async () => {})
}
const defaults = () => app.state().userReducer.userInfo.address?.map(({ isDefault }) => isDefault)
const confirm = () => act(async () => app.alert.mock.lastCall[0].onConfirmPressed())

test('a deleted address does not come back with a list that was asked for before the deletion', async () => {
  jest.useFakeTimers()
  await open()
  const [deleted, arrived] = [gate(), gate()]
  deletion = deleted.wait
  slowness = arrived.wait
  fireEvent.click(screen.getByLabelText(/^Xóa 9 Phố Huế/))
  await confirm()
  await act(() => jest.advanceTimersByTimeAsync(1000))
  await act(async () => deleted.open())
  await act(async () => arrived.open())
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(screen.getByText(/1 Lê Lợi/)).toBeTruthy()
  expect(screen.queryByText(/9 Phố Huế/)).toBeNull()
  jest.useRealTimers()
})

test('during a booking, addresses can only be chosen, and one in another province only after a question', async () => {
  await open({ isNavigatedFromSelectedClean: true })
  expect(screen.queryByText('Sửa')).toBeNull()
  fireEvent.click(screen.getByText(/9 Phố Huế/))
  expect(defaults()).toEqual([1, 0])
  expect(app.alert.mock.lastCall[0].confirmText).toBe('Đồng ý đổi')
  await confirm()
  await waitFor(() => expect(defaults()).toEqual([0, 1]))
})

test.each([
  ['Profile', 'Account', [HOME], HOME],
  ['Profile', 'Account', [HOME, AWAY], {}],
  ['AddressScreen', 'SelectedClean', [HOME], {}],
  ['AddressScreen', 'DetailsAddressScreen', [HOME], {}],
])(
  'the address that is announced on leaving %s, which was opened from %s',
  (now, before, address, addressFullShip) => {
    const heard = jest.fn()
    ActionStoreEmitter.on('EMIT_CHANGE_ADDRESS_DEFAULT', heard)
    app.dispatch(action_update_userinfo({ address }))
    changeScreen(now, before)(app.dispatch)
    app.dispatch(announceOnlyAddress())
    expect(heard).toHaveBeenCalledWith({ addressFullShip })
    ActionStoreEmitter.removeAllListeners()
  },
)

test('the sheet says so when the addresses can not be loaded, not that there are none', async () => {
  app.dispatch(action_update_userinfo({ address: [] }))
  serve(() => ({ status: 502, body: {} }))
  render(
    <Provider store={service('store') as Store}>
      <SavedAddressSheet navigation={navigation} closeModalAddress={() => {}} />
    </Provider>,
  )
  const retry = await screen.findByRole('button', { name: 'Tải lại trang' })
  expect(screen.queryByText(/chưa có địa chỉ đã lưu/)).toBeNull()
  serve(answer)
  fireEvent.click(retry)
  await screen.findByText(/9 Phố Huế/)
})
