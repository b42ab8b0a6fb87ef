import { updateUserInfo } from '@/features/customer/requests/customer'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { endSession } from '@/network/session'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { getDeltaTime, isSignIn, setIsSignInWhenAcceptCall } from './authen'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

test('a sign-in asks at once how far the clock of the phone is off', async () => {
  const app = openTestApp()
  const sent = serve(({ operation }) => ({ body: { data: { [operation]: { deltaTime: -1500 } } } }))
  const flags = () => {
    const { isShowSplash, isSignIn } = app.state().authenReducer
    return { isShowSplash, isSignIn }
  }
  await getDeltaTime()
  expect(sent).toHaveLength(0)

  app.dispatch(setIsSignInWhenAcceptCall())
  expect(flags()).toEqual({ isShowSplash: true, isSignIn: true })
  await app.dispatch(isSignIn(false))
  expect(flags()).toEqual({ isShowSplash: false, isSignIn: false })
  await app.dispatch(isSignIn())
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(storage.getItem(CONST_STORAGE.DELTA_TIME)).toBe('-1500')
  await app.dispatch(isSignIn())
  expect(sent).toHaveLength(1)

  // The clock was set right meanwhile.
  await app.dispatch(updateUserInfo({ customerId: 7 }))
  serve(({ operation }) => ({ body: { data: { [operation]: { deltaTime: 0 } } } }))
  await getDeltaTime()
  expect(storage.getItem(CONST_STORAGE.DELTA_TIME)).toBe('0')

  const late = app.dispatch(isSignIn())
  endSession()
  await late
  expect(flags().isSignIn).toBe(false)
})
