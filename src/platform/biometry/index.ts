import * as Sensor from '@sbaiahmed1/react-native-biometrics'
import { Platform } from 'react-native'
import type { Biometry, BiometryType } from './types'

const KINDS: readonly string[] = ['TouchID', 'FaceID', 'Biometrics'] satisfies BiometryType[]
const isKnown = (kind: string | undefined): kind is BiometryType => kind !== undefined && KINDS.includes(kind)

/** Android before version 11 can't make keys that also open with the phone's PIN. */
const canCodeOpenKeys = Platform.OS === 'ios' || Number(Platform.Version) >= 30

export const biometry: Biometry = {
  getSensor: async () => {
    const { available, biometryType } = await Sensor.isSensorAvailable()
    return { available, biometryType: isKnown(biometryType) ? biometryType : undefined }
  },
  createKeys: async () => {
    const { publicKey } = await Sensor.createKeys(undefined, 'rsa2048', undefined, canCodeOpenKeys)
    return publicKey || undefined
  },
  keysExist: async () => (await Sensor.getKeyAttributes()).exists,
  deleteKeys: async () => (await Sensor.deleteKeys()).success,
  prompt: async (message) => {
    // `subtitle` is empty, because Android puts an English text where none is given.
    const { success } = await Sensor.authenticateWithOptions({
      title: message,
      subtitle: '',
      allowDeviceCredentials: true,
    })
    return success
  },
  sign: async (message, payload) => {
    const { success, signature, error } = await Sensor.signWithOptions({
      data: payload,
      promptTitle: message,
      promptSubtitle: '',
      cancelButtonText: 'Huỷ',
    })
    return { success, signature, error }
  },
}
