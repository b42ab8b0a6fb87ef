import type { Store } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { service } from '@/foundation/services'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { openTestApp } from '@/testing/testApp'
import { setItemDetailOrder } from '../requests/orderDetail'
import { useOpenedOrder } from './useOpenedOrder'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={service('store') as Store}>{children}</Provider>
)

/** A detail screen that notes which orders it has loaded. */
function openScreen() {
  const navigation = fakeNavigation()
  const loaded: unknown[] = []
  const { unmount } = renderHook(
    () => useOpenedOrder(navigation, ({ saleorderId }) => void loaded.push(saleorderId)),
    { wrapper },
  )
  return { loaded, emit: navigation.emit, close: unmount }
}

test('a detail below another one keeps its own order', () => {
  const { dispatch } = openTestApp()
  const open = (saleorderId: string) => act(() => dispatch(setItemDetailOrder({ saleorderId })))
  open('A')
  const order = openScreen()
  // A notification opens a visit over the order.
  order.emit('blur')
  open('B')
  const visit = openScreen()
  visit.close()
  act(() => order.emit('focus'))
  expect([order.loaded, visit.loaded]).toEqual([['A', 'A'], ['B']])

  // Another one opens an order in the screen that is there already.
  open('C')
  expect(order.loaded).toEqual(['A', 'A', 'C'])
})
