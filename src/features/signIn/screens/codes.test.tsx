import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'
import { updateUserInfo } from '@/features/customer/requests/customer'
import { service } from '@/foundation/services'
import { links } from '@/platform/links'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { serve, silence } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { stop_get_otp } from '../state/OTPReducer'
import { OTP } from './OTP'
import { WaitingVerifyCall } from './WaitingVerifyCall'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const PHONE = '0912345678'

let app: ReturnType<typeof openTestApp>
const navigate = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  navigate.mockReset()
  app = openTestApp()
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

async function open(Screen: unknown, type?: string): Promise<void> {
  const Shown = Screen as ComponentType<{ navigation: unknown; route: unknown }>
  render(
    <Provider store={service('store') as Store}>
      <Shown
        navigation={{ ...fakeNavigation(), navigate }}
        route={{ params: { phoneNumber: PHONE, type } }}
      />
    </Provider>,
  )
  await pass(10)
}

const answer = (record: unknown) => serve(({ operation }) => ({ body: { data: { [operation]: record } } }))
const enterCode = async () => {
  fireEvent.change(screen.getByLabelText('Nhập mã xác thực'), { target: { value: '123456' } })
  await pass(100)
}
/** One record that answers two requests: the confirmation of a code, and the question whose account it is. */
const CONFIRMED = { deviceToken: 'device', deviceStage: 'OTP_UPDATED', CUSTOMERID: '9' }
const pressBackKey = () => fireEvent.keyUp(document.body, { key: 'Escape' })

describe('the code screen', () => {
  const resend = () => screen.queryByRole('link', { name: 'Gửi lại mã xác thực' })

  test.each([
    ['that has run out when it comes', { isError: false, expireTime: 0 }],
    ['that was refused without a word', { isError: true, message: '', expireTime: 60 }],
  ])('offers another way after a code %s', async (_case, record) => {
    answer(record)
    await open(OTP)
    expect(resend()).toBeTruthy()
    pressBackKey()
    expect(app.alert.mock.lastCall[0].message).toContain('chắc chắn bỏ qua xác thực mã xác thực')
  })

  test('offers another one at once when the code was taken, but the answer got lost', async () => {
    answer({ isError: false, expireTime: 120 })
    await open(OTP)
    expect(resend()).toBeNull()
    const errors = [{ message: 'oauth.otp.verify.error.otp_verified' }]
    serve(() => ({ body: { data: null, errors } }))
    await enterCode()
    expect(resend()).toBeTruthy()
  })

  test('is not left while a code is asked for', async () => {
    serve(() => silence)
    await open(OTP)
    pressBackKey()
    expect(app.alert).not.toHaveBeenCalled()
  })

  describe('while a call is prepared', () => {
    let dial: jest.SpyInstance
    beforeEach(() => {
      dial = jest.spyOn(links, 'open').mockResolvedValue()
    })

    /** Asks for a call, whose answer comes with the given function. */
    async function askForCall(type?: string): Promise<() => Promise<void>> {
      answer({ isError: true, message: 'Mã xác thực đã gửi vẫn còn thời hạn', expireTime: 0 })
      await open(OTP, type)
      let give = () => {}
      const prepared = new Promise<void>((resolve) => {
        give = resolve
      })
      const call = { isError: false, expireTime: 120, pbxPhoneNumber: '1900', passwordToken: 'token' }
      serve(async ({ operation }) => {
        const isRequest = operation === 'forgotPassword' || operation === 'sendSMSOTP'
        if (isRequest) await prepared
        return { body: { data: { [operation]: isRequest ? call : CONFIRMED } } }
      })
      fireEvent.click(screen.getByRole('link', { name: /bấm vào đây/ }))
      await pass(10)
      return () => {
        give()
        return pass(100)
      }
    }

    test('opens the dialler and waits for the call', async () => {
      const prepare = await askForCall('forgot')
      await prepare()
      expect(dial).toHaveBeenCalledWith('tel:1900')
      expect(navigate).toHaveBeenCalledWith('WaitingVerifyCall', { phoneNumber: PHONE, type: 'forgot' })
    })

    test('opens no dialler for a customer who has left', async () => {
      const prepare = await askForCall('forgot')
      pressBackKey()
      act(app.alert.mock.lastCall[0].onConfirmPressed)
      await prepare()
      expect(dial).not.toHaveBeenCalled()
    })

    test('calls nobody for a customer who finds the earlier code meanwhile', async () => {
      const prepare = await askForCall()
      await enterCode()
      await prepare()
      expect(dial).not.toHaveBeenCalled()
      expect(navigate.mock.calls).toEqual([['SuccessOTP']])
    })
  })

  test('takes the code of a request whose answer was lost', async () => {
    serve(() => new Error('Network request failed'))
    await open(OTP)
    await pass(5000)
    expect(resend()).toBeTruthy()
    answer(CONFIRMED)
    await enterCode()
    expect(navigate).toHaveBeenCalledWith('SuccessOTP')
  })

  test('stays when a record comes before any code is confirmed', async () => {
    answer({ isError: false, expireTime: 120 })
    await open(OTP)
    for (const fullName of ['', 'Trần Quốc Bảo']) {
      await act(async () => void app.dispatch(updateUserInfo({ customerId: 7, fullName })))
      await pass(1000)
    }
    expect(navigate).not.toHaveBeenCalled()
    expect(app.state().authenReducer.isSignIn).toBe(false)
  })
})

test.each([
  [120, 1, 13],
  [115, 0, 12],
  [0, 1, 1],
])(
  'a call that is valid for %d s: asked for %d times at first, %d in all',
  async (timeLeftOTP, first, all) => {
    const sent = serve(({ operation }) => ({ body: { data: { [operation]: null } } }))
    app.dispatch(stop_get_otp({ timeLeftOTP, typeOtp: 'CALLER_OTP', pbxPhoneNumber: '1900' }))
    await open(WaitingVerifyCall)
    expect(sent).toHaveLength(first)
    for (let second = 0; second < 130; second++) await pass(1000)
    expect(sent).toHaveLength(all)
    expect(screen.getByRole('button', { name: 'Trở về' })).toBeTruthy()
  },
)
