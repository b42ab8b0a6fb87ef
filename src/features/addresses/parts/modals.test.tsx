import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { action_update_userinfo, updateAddressSelect } from '@/features/customer/state/userActions'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { provideServices, service } from '@/foundation/services'
import { changeScreen } from '@/foundation/store/screenReducer'
import { type Sent, serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { areaChoiceOf, LEVELS } from '../areaChoice'
import { ModalAddress } from './ModalAddress'
import { ModalCreateNewAddress } from './ModalCreateNewAddress'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const HOME: ShipAddress = {
  shipAddressId: '7',
  shipAddress: '128 Trần Quang Khải',
  shipProvinceId: 1,
  provinceName: 'TP. Hồ Chí Minh',
  shipDistrictId: 2,
  districtName: 'Quận 1',
  shipWardId: 3,
  wardName: 'Phường Tân Định',
}

let app: ReturnType<typeof openTestApp>
let sent: Sent[]
let saved: unknown[]
const change = jest.fn()
const hide = jest.fn()
const navigate = jest.fn()

beforeEach(() => {
  app = openTestApp()
  provideServices({ navigate })
  saved = [{ SHIPADDRESSID: '8' }]
  sent = serve(({ operation }) => ({
    body: { data: { [operation]: operation === 'updateShipAddress' ? saved : null } },
  }))
})

const draw = (element: ReactElement) =>
  render(<Provider store={service('store') as Store}>{element}</Provider>)
const own = (address: ShipAddress[]) => app.dispatch(action_update_userinfo({ address }))
const sentAddress = () =>
  sent
    .filter(({ operation }) => operation === 'updateShipAddress')
    .map(({ body }) => JSON.parse(body).variables.shipAddress[0])
    .at(-1)

describe('the form of an address', () => {
  const open = () => draw(<ModalCreateNewAddress visible onModalHide={hide} changeAddress={change} />)
  const street = () => screen.getByPlaceholderText('Nhập số nhà, tên đường...') as HTMLInputElement
  const save = () => fireEvent.click(screen.getByLabelText('Chọn địa chỉ'))

  test('creates the first one as the default, and hands it over without the blank at its end', async () => {
    own([])
    open()
    save()
    expect(app.alert.mock.lastCall[0].message).toBe('Vui lòng nhập địa chỉ')
    fireEvent.change(street(), { target: { value: '12 Lê Lợi ' } })
    save()
    await waitFor(() => expect(change).toHaveBeenCalledWith({ shipAddress: '12 Lê Lợi', shipAddressId: '8' }))
    expect(sentAddress()).toMatchObject({ SHIPADDRESS: '12 Lê Lợi', SHIPWARDID: 0, ISDEFAULT: 1 })
    expect(sentAddress()).not.toHaveProperty('SHIPADDRESSID')
    expect(hide).toHaveBeenCalledTimes(1)
  })

  test('keeps what was typed when the server does not take it', async () => {
    own([HOME])
    app.dispatch(updateAddressSelect(HOME))
    saved = []
    open()
    fireEvent.change(street(), { target: { value: '130 Trần Quang Khải' } })
    save()
    await waitFor(() => expect(app.alert).toHaveBeenCalled())
    expect(app.alert.mock.lastCall[0].message).toBe('Lỗi khi cập nhật địa chỉ')
    expect(sentAddress()).toMatchObject({ SHIPADDRESSID: '7', ISDEFAULT: 0 })
    expect([street().value, hide.mock.calls]).toEqual(['130 Trần Quang Khải', []])
  })

  test('hides while the picker of areas is open, and then shows what was picked', async () => {
    jest.useFakeTimers()
    open()
    fireEvent.click(screen.getByText('Chọn Phường/ Xã'))
    expect(navigate.mock.lastCall).toMatchObject([
      'AddressStack',
      { screen: 'PickerAddress', params: { typePicker: 0 } },
    ])
    act(() => changeScreen('PickerAddress', 'MapScreen')(app.dispatch))
    act(() => jest.advanceTimersByTime(1000))
    expect(screen.queryByText('Thông tin địa chỉ')).toBeNull()
    act(() => {
      app.dispatch(updateAddressSelect(HOME))
      changeScreen('MapScreen', 'PickerAddress')(app.dispatch)
    })
    expect(screen.getByText('Phường Tân Định')).toBeTruthy()
    expect(hide).not.toHaveBeenCalled()
    jest.useRealTimers()
  })
})

test('the list marks one default address, and leaving it gives the only address', () => {
  own([{ ...HOME, isDefault: 1 }])
  const list = <ModalAddress visible onModalHide={hide} changeAddress={change} createNewAddress={() => {}} />
  draw(list)
  expect(screen.getAllByText('Địa chỉ mặc định')).toHaveLength(1)
  fireEvent.click(screen.getByLabelText('Quay lại'))
  expect(change.mock.lastCall).toEqual([{ ...HOME, isDefault: 1 }])
  act(() => void own([HOME, { ...HOME, shipAddressId: '9', shipAddress: '5 Hai Bà Trưng' }]))
  fireEvent.click(screen.getByText(/5 Hai Bà Trưng/))
  expect(change.mock.lastCall[0].shipAddressId).toBe('9')
})

test.each([
  [LEVELS.ward, HOME, 2, { provinceID: 1, districtID: 2, wardID: 3 }],
  [LEVELS.district, HOME, 1, { provinceID: 1, districtID: 2, wardID: -1 }],
  [LEVELS.ward, { ...HOME, districtName: '' }, 1, { provinceID: 1, districtID: -1, wardID: -1 }],
  [LEVELS.ward, {}, 0, { provinceID: -1, districtID: -1, wardID: -1 }],
])(
  'the picker, opened for level %i, begins with the first missing one',
  (pressed, address, typePicker, ids) => {
    expect(areaChoiceOf(pressed, address)).toMatchObject({ typePicker, addressDetailPickup: ids })
  },
)
