import * as Sensor from '@sbaiahmed1/react-native-biometrics'
import type { Biometry, BiometryType } from './types'

const KINDS: readonly string[] = ['TouchID', 'FaceID', 'Biometrics'] satisfies BiometryType[]
const isKnown = (kind: string | undefined): kind is BiometryType => kind !== undefined && KINDS.includes(kind)

export const biometry: Biometry = {
  getSensor: async () => {
    const { available, biometryType } = await Sensor.isSensorAvailable()
    return { available, biometryType: isKnown(biometryType) ? biometryType : undefined }
  },
  createKeys: async () => {
    const { publicKey } = await Sensor.createKeys(undefined, 'rsa2048', undefined, true)
    return publicKey || undefined
  },
  keysExist: async () => (await Sensor.getKeyAttributes()).exists,
  deleteKeys: async () => (await Sensor.deleteKeys()).success,
  prompt: async (message) => {
    const { success } = await Sensor.authenticateWithOptions({ title: message, allowDeviceCredentials: true })
    return success
  },
  sign: async (message, payload) => {
    const { success, signature, error } = await Sensor.signWithOptions({
      data: payload,
      promptTitle: message,
    })
    return { success, signature, error }
  },
}
