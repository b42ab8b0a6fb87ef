import type { Store } from '@reduxjs/toolkit'
import { act, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { service } from '@/foundation/services'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { ChartPoint, ItemPoint } from './forModules'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const entry = {
  point: '120',
  pointTypeID: 1,
  partnerName: 'Pellora',
  createDate: '16:30 - 21/04/2020',
  monthOfYear: '04/2020',
} as Parameters<typeof ItemPoint>[0]['item']

test('the scale of the chart is as long as the balance', async () => {
  openTestApp()
  serve(() => ({ body: { data: {} } }))
  render(
    <Provider store={service('store') as Store}>
      <ChartPoint
        userInfo={{ point: { totalPoint: 1001, usablePoint: 900 } }}
        navigation={fakeNavigation() as never}
      />
    </Provider>,
  )
  await act(async () => {})
  expect(screen.getByText('900')).toBeTruthy()
  expect(screen.getByText('Số Điểm (nghìn)')).toBeTruthy()
})

test('a month has its name above its first entry only', () => {
  const { rerender } = render(<ItemPoint item={entry} isFirstItem />)
  expect(document.body.textContent).toContain('Tháng 04/2020')
  expect(document.body.textContent).toContain('Điểm tích lũy:+120')
  rerender(<ItemPoint item={entry} preItem={entry} />)
  expect(document.body.textContent).not.toContain('Tháng')
  rerender(<ItemPoint item={entry} preItem={{ ...entry, monthOfYear: '05/2020' }} />)
  expect(document.body.textContent).toContain('Tháng 04/2020')
})
