import { SetContextLink } from '@apollo/client/link/context'
import { getAccessApp, getDeviceApp, getLocalPackageCodePush } from '@/foundation/storage/records'
import { getDeviceName, getUniqueId, getVersion } from '@/foundation/utils/device'
import { removeVietnameseTones } from '@/foundation/utils/text'
import { currentSession } from '@/network/session'
import { deviceInfo } from '@/platform/deviceInfo'
import { signedOutFailure } from './failures'

const BEYOND_ASCII = /[^\x20-\x7e]/g

/** Customers name their phones as they like, but a header takes nothing beyond ASCII. */
const toHeader = (text: string) =>
  text.search(BEYOND_ASCII) < 0 ? text : removeVietnameseTones(text).replace(BEYOND_ASCII, '')

/** Builds the headers of every attempt anew, so that a repeated one carries the token that is stored now. */
export const authLink = new SetContextLink(async ({ headers, device_id, session }, { variables }) => {
  const [deviceName, deviceID] = await Promise.all([getDeviceName(), getUniqueId()])
  const { key, access_token, deviceToken } = getAccessApp()
  // An operation that one customer began must not go out with the token of the next.
  if (access_token && session !== currentSession()) throw signedOutFailure()
  // The device token belongs to the last number that signed in here. Another number, which is just being verified, goes
  // without it.
  const isOtherNumber = variables.phoneNumber !== undefined && variables.phoneNumber !== key
  const { Authorization: _old, DeviceToken: _oldDevice, ...others } = headers ?? {}
  const version = getVersion()
  const patchVersion = getLocalPackageCodePush().label

  return {
    headers: {
      ...others,
      ...(access_token && { Authorization: `Bearer ${access_token}` }),
      ...(deviceToken && !isOtherNumber && { DeviceToken: deviceToken }),
      ...(version && { version }),
      ...(patchVersion && { patchVersion }),
      os: deviceInfo.os.toUpperCase(),
      osVersion: getDeviceApp().osVersion,
      deviceName: toHeader(deviceName),
      deviceID: deviceID ?? '',
      ...(device_id && { device_id }),
      deviceTimestamp: String(Date.now()),
    },
  }
})
