import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { service } from '@/foundation/services'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { type AreaLevel, AreaList, type ChosenAreas } from './AreaList'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

beforeEach(() => void openTestApp())

const choose = jest.fn()
const list = (level: AreaLevel, chosen?: ChosenAreas) => (
  <Provider store={service('store') as Store}>
    <AreaList level={level} chosen={chosen} onChoose={choose} />
  </Provider>
)
const reply = (operation: string, locationAddress: object[]) => ({
  body: { data: { [operation]: { error: false, locationAddress } } },
})
const PROVINCES = [
  { provinceID: 1, provinceName: 'Hà Nội' },
  { provinceID: 2, provinceName: 'Bà Rịa - Vũng Tàu' },
]

test('a list that fails says so and can be loaded again; a result of the search can be chosen', async () => {
  let isDown = true
  const refusal = { body: { data: { getLocationProvince: { error: true } } } }
  serve(({ operation }) => (isDown ? refusal : reply(operation, PROVINCES)))
  render(list('province'))
  await screen.findByText('Không lấy được danh sách Tỉnh/Thành phố')
  isDown = false
  fireEvent.click(screen.getByText('Tải lại trang'))
  await screen.findByText('Hà Nội')

  fireEvent.change(screen.getByPlaceholderText('Tìm kiếm'), { target: { value: 'vung tau' } })
  expect(screen.queryByText('Hà Nội')).toBeNull()
  fireEvent.click(screen.getByText('Bà Rịa - Vũng Tàu'))
  expect(choose).toHaveBeenCalledWith(PROVINCES[1])
})

/** Holds all answers back. The function that it gives lets the one for a province arrive. */
function serveLate() {
  const arrive: Record<number, () => void> = {}
  serve(({ operation, body }) => {
    const { provinceID } = JSON.parse(body).variables
    const areas = [{ districtID: 1, districtName: `Quận của ${provinceID}`, wardID: 1, wardName: 'Phường 1' }]
    return new Promise((resolve) => {
      arrive[provinceID] = () => resolve(reply(operation, areas))
    })
  })
  return (provinceID: number) => act(async () => arrive[provinceID]())
}

test('districts that arrive late never show under another province', async () => {
  const arrive = serveLate()
  const { rerender } = render(list('district', { provinceID: 1 }))
  await act(async () => {})
  rerender(list('district', { provinceID: 2 }))
  await act(async () => {})
  await arrive(1)
  expect(screen.queryByText('Quận của 1')).toBeNull()
  await arrive(2)
  await screen.findByText('Quận của 2')
})
