import { Refusal } from '../feature'
import { addCustomer, type Customer, type World } from '../world'
import { spendCode } from './codes'
import { checkPassword } from './passwords'
import {
  bindDevice,
  closeSession,
  findByRefreshToken,
  openSession,
  renewSession,
  stageOf,
  tokenAnswer,
} from './sessions'

const NUMBERS_PER_PHONE = 2

/** Fields of the token form; the app sends empty ones too. */
export type TokenForm = Partial<
  Record<
    | 'grant_type'
    | 'refresh_token'
    | 'username'
    | 'password'
    | 'device_id'
    | 'deviceName'
    | 'DeviceToken'
    | 'passwordOTP'
    | 'passwordToken'
    | 'changeDeviceToken',
    string
  >
>

/** Answers a token request, or refuses it with the key that the app turns into its text. */
export function grantToken(world: World, form: TokenForm) {
  if (form.grant_type === 'refresh_token') return grantRefresh(world, form)
  if (form.grant_type === 'password') return grantPassword(world, form)
  throw new Refusal('unsupported_grant_type')
}

function grantRefresh(world: World, { refresh_token = '', device_id }: TokenForm) {
  const session = findByRefreshToken(world, refresh_token)
  if (!session) throw new Refusal('cdp.profile.oauth.authenticator.has.expired')
  const { customer, deviceId } = session
  // The answer holds the device token, which must not reach another phone.
  if (customer.isDeleted || customer.device?.id !== deviceId || device_id !== deviceId) {
    closeSession(world, session)
    throw new Refusal(
      customer.isDeleted ? 'error.security.credential.has.been.deleted' : 'error.security.device.failure',
    )
  }
  return tokenAnswer(renewSession(world, session), stageOf(customer), customer.device.token)
}

function grantPassword(world: World, form: TokenForm) {
  const { username = '', password = '', passwordOTP = '' } = form
  const phone = { id: form.device_id ?? '', name: form.deviceName ?? '' }
  if (!/^0\d{9}$/.test(username) || !phone.id) throw new Refusal('error.security.device.credential.not_found')

  const customer = world.customers.get(username) ?? addCustomer(world, { phone: username })
  if (customer.isDeleted) throw new Refusal('error.security.credential.has.been.deleted')
  const others = [...world.customers.values()].filter(
    (other) => other !== customer && other.device?.isHeld && other.device.id === phone.id,
  )
  if (others.length >= NUMBERS_PER_PHONE) throw new Refusal('error.security.device.has.exceeded.regulations')

  const signIn = () => {
    const { token } = bindDevice(customer, phone)
    return tokenAnswer(openConfirmed(world, customer, phone), stageOf(customer), token)
  }

  if (passwordOTP) {
    const { passwordToken, changeDeviceToken } = form
    if (passwordToken) {
      spendCode(world, username, 'password', passwordOTP, passwordToken)
      customer.password = null
      customer.isPasswordForgotten = true
    } else spendCode(world, username, 'device', passwordOTP, changeDeviceToken ?? '')
    return signIn()
  }

  const isKnownPhone = customer.device?.id === phone.id
  if (customer.device?.isHeld && !isKnownPhone) throw new Refusal('error.security.device.failure')
  if (customer.password !== null) {
    if (!password) throw new Refusal('cdp.profile.oauth.password.error.invalidated')
    checkPassword(world, customer, password)
    return signIn()
  }
  if (password) throw new Refusal('cdp.profile.oauth.password.error.null')
  // The number alone opens the account only on the phone that its code was typed on.
  if (isKnownPhone && form.DeviceToken === customer.device?.token) return signIn()
  const session = openSession(world, {
    customer,
    deviceId: phone.id,
    deviceName: phone.name,
    isConfirmed: false,
  })
  return tokenAnswer(session, 'INITIAL')
}

const openConfirmed = (world: World, customer: Customer, phone: { id: string; name: string }) =>
  openSession(world, { customer, deviceId: phone.id, deviceName: phone.name, isConfirmed: true })
