import { type Feature, type GuestCall, Refusal } from '../feature'
import { type Channel, type Purpose, requestCode, spendCode } from './codes'
import { checkPassword } from './passwords'
import { bindDevice, closeSession, sessionsOfCustomer, stageOf } from './sessions'

type CodeRequest = { phoneNumber: string; typeOTP?: Channel }

/** A code for somebody who isn't signed in; the token ties the code to the following token request. */
const requestByNumber =
  (purpose: Purpose, tokenName: string) =>
  ({ phoneNumber, typeOTP }: CodeRequest, { world, deviceId }: GuestCall) => {
    const customer = world.customers.get(phoneNumber)
    if (!customer || customer.isDeleted) return { isError: true, message: 'Số điện thoại chưa được đăng ký.' }
    const asked = requestCode(world, phoneNumber, purpose, typeOTP, deviceId)
    const { token, ...answer } = { token: undefined, ...asked }
    return { ...answer, [tokenName]: token }
  }

export const signIn: Feature = {
  guests: {
    forgotPassword: requestByNumber('password', 'passwordToken'),
    changeNewDevice: requestByNumber('device', 'passwordDeviceToken'),
    getDeltaTimeIdentify: ({ deltaTime }: { deltaTime?: number }, { world }) => ({
      principal: null,
      deltaTime: world.now() - Number(deltaTime ?? world.now()),
    }),
  },
  customers: {
    sendSMSOTP: ({ typeOTP }: { typeOTP?: Channel }, { world, customer }) =>
      requestCode(world, customer.phone, 'sign-in', typeOTP),
    sendSMSVoiceOTP: (_: unknown, { world, customer }) =>
      requestCode(world, customer.phone, 'sign-in', 'VOICE'),
    verifyOTP: ({ otp }: { otp: string }, { world, customer, session }) => {
      spendCode(world, customer.phone, 'sign-in', otp)
      const device = bindDevice(customer, { id: session.deviceId, name: session.deviceName })
      session.isConfirmed = true
      return { deviceToken: device.token, deviceStage: stageOf(customer) }
    },
    createPassword: ({ password }: { password: string }, { customer }) => {
      if (!password || customer.password !== null)
        throw new Refusal('cdp.profile.oauth.password.error.exists')
      customer.password = password
      customer.isPasswordForgotten = false
      return 'PASSWORD_UPDATED'
    },
    updatePassword: (
      { password, oldPassword }: { password: string; oldPassword: string },
      { world, customer },
    ) => {
      if (!password) throw new Refusal('cdp.profile.oauth.password.error.not_matched')
      checkPassword(world, customer, oldPassword)
      customer.password = password
      return 'PASSWORD_UPDATED'
    },
    unleaseDevice: (_: unknown, { world, customer }) => {
      if (customer.device) customer.device.isHeld = false
      for (const session of sessionsOfCustomer(world, customer)) closeSession(world, session)
      return 'UNLEASED'
    },
  },
}

/** These ask for a code and confirm it. That is what binds a phone, so they work before it is bound. */
export const BEFORE_CONFIRMATION = new Set(['sendSMSOTP', 'sendSMSVoiceOTP', 'verifyOTP'])
