import { configureStore } from '@reduxjs/toolkit'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { USER } from '@/foundation/storage/records'

const userInfo = {
  ...USER,
  fullName: 'Nguyễn Hoàng Phương Quỳnh',
  phoneNumber: '0930000005',
  email: 'phuong.quynh.nguyen@example.com',
}
const store = configureStore({ reducer: () => ({ userReducer: { userInfo } }) })

/** Gives its children a signed-in customer, whom the gallery page doesn't have. */
export const WithCustomer = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
)
