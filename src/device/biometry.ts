/**
 * Sign-in by fingerprint or face: the phone keeps the customer's password, and gives it out only after such a check.
 */
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { biometry as sensor } from '@/platform/biometry'
import type { BiometryType } from '@/platform/biometry/types'
import { secureStore } from '@/platform/secureStore'

const { BIOMETRY_KEY, BIOMETRIC_PHONE, BIOMETRIC_PASSWORD } = CONST_STORAGE

const BiometryTypes = {
  TouchID: 'TouchID',
  FaceID: 'FaceID',
  Biometrics: 'Biometrics',
} as const satisfies Record<BiometryType, BiometryType>

const PROMPT = 'Xác thực cho đăng nhập'

const CODE = 'c6msiab_l8rq'
/**
 * Stored beside the password, but without protection: it tells whether a password is kept without a biometric prompt.
 */
const MARK = `${CODE}.set`
const place = { service: 'vudiverKeychain' }
const behindPrompt = { ...place, prompt: PROMPT }

/** Every signature of one run signs the same text, unless the caller gives another. */
const PAYLOAD = `${Math.round(Date.now() / 1000)} xác thực`

type Sensor = { available?: boolean; biometryType?: BiometryType }
type Signature = { success: boolean; signature?: string; error?: unknown }

/** Some Android phones know faces too roughly to keep a password behind them. There the sensor counts as missing. */
async function isSensorAvailable(): Promise<Sensor> {
  try {
    const { available, biometryType } = await sensor.getSensor()
    return { available: available && (await secureStore.canProtect()), biometryType }
  } catch {
    throw { available: undefined, biometryType: undefined } satisfies Sensor
  }
}

async function createKeys(): Promise<string | undefined> {
  const publicKey = await sensor.createKeys()
  if (publicKey) storage.setItem(BIOMETRY_KEY, publicKey)
  return publicKey
}

const biometricKeysExist = () => sensor.keysExist().catch(() => false)

async function deleteKeys(): Promise<boolean> {
  const isDeleted = await sensor.deleteKeys().catch(() => false)
  if (isDeleted) storage.setItem(BIOMETRY_KEY, '')
  return isDeleted
}

async function simplePrompt(message = PROMPT): Promise<boolean> {
  try {
    return await sensor.prompt(message)
  } catch {
    throw false
  }
}

async function createSignature(message = 'Đăng nhập', payload = PAYLOAD): Promise<Signature> {
  try {
    return await sensor.sign(message, payload)
  } catch (error) {
    throw { success: false, signature: undefined, error } satisfies Signature
  }
}

/** Keeps the password of `phoneNumber`, the signed-in customer's unless another is given. */
async function saveSensitiveCode(code: string, phoneNumber = getAccessApp().key ?? ''): Promise<void> {
  await secureStore.set(CODE, code, behindPrompt)
  // At once: if the app ended before this, the new password would be offered to the number that had one here before.
  storage.setItem(BIOMETRIC_PHONE, phoneNumber)
  await secureStore.set(MARK, 'true', place)
}

/** Reads the password behind the biometric prompt. Phones delete it when a face or finger is added to them. */
async function getSensitiveCode(): Promise<string | null> {
  const code = await secureStore.get(CODE, behindPrompt)
  // The phone has deleted the password, so the mark has to go too: while it is there, the app doesn't offer to keep a
  // password again.
  if (code === null) await deleteSensitiveCode().catch(() => {})
  return code
}

/** Whether this number can sign in by biometrics. Asks the customer nothing. */
async function hasSensitiveCode(phoneNumber: string): Promise<boolean> {
  const owner = storage.getItem(BIOMETRIC_PHONE)
  if (owner && owner !== phoneNumber) return false
  return (await secureStore.get(MARK, place).catch(() => null)) !== null
}

async function deleteSensitiveCode(): Promise<void> {
  await secureStore.delete(MARK, place)
  await secureStore.delete(CODE, place)
  // The owner goes last: a password without an owner would be offered to every number.
  storage.setItem(BIOMETRIC_PHONE, '')
}

/** After a new password or a move to this phone, biometric sign-in has to be set up again. */
async function forget(): Promise<void> {
  await deleteSensitiveCode().catch(() => {}) // then the password keeps its owner, and no other number is offered it
  for (const key of [BIOMETRIC_PASSWORD, BIOMETRY_KEY]) storage.setItem(key, '')
}

export const biometry = {
  BiometryTypes,
  isSensorAvailable,
  createKeys,
  biometricKeysExist,
  deleteKeys,
  simplePrompt,
  createSignature,
  saveSensitiveCode,
  getSensitiveCode,
  hasSensitiveCode,
  deleteSensitiveCode,
  forget,
}
