export type BiometryType = 'TouchID' | 'FaceID' | 'Biometrics'

/** Fingerprint or face, a key pair that only they open, and signatures with it. A browser has no sensor. */
export type Biometry = {
  getSensor(): Promise<{ available: boolean; biometryType?: BiometryType }>
  /** Gives the public key; undefined when none was made. */
  createKeys(): Promise<string | undefined>
  keysExist(): Promise<boolean>
  /** True also when there was nothing to delete. */
  deleteKeys(): Promise<boolean>
  /** True once the customer has proved who they are, with the phone's own code too. */
  prompt(message: string): Promise<boolean>
  sign(message: string, payload: string): Promise<{ success: boolean; signature?: string; error?: string }>
}
