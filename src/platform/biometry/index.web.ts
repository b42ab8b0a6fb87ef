import type { Biometry } from './types'

const NO_SENSOR = 'This device has no biometric sensor.'

export const biometry: Biometry = {
  getSensor: async () => ({ available: false }),
  createKeys: async () => {
    throw new Error(NO_SENSOR)
  },
  keysExist: async () => false,
  deleteKeys: async () => false,
  prompt: async () => false,
  sign: async () => ({ success: false, error: NO_SENSOR }),
}
