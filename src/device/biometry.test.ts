import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { biometry as sensor } from '@/platform/biometry'
import { secureStore } from '@/platform/secureStore'
import { biometry } from './biometry'

test('reading the password shows a biometric prompt, asking whether one is kept does not', async () => {
  const kept = new Map<string, string>()
  jest.spyOn(secureStore, 'set').mockImplementation(async (key, value) => void kept.set(key, value))
  jest.spyOn(secureStore, 'delete').mockImplementation(async (key) => void kept.delete(key))
  const get = jest.spyOn(secureStore, 'get').mockImplementation(async (key) => kept.get(key) ?? null)

  await biometry.saveSensitiveCode('secret', '0901')
  expect(await Promise.all(['0901', '0912'].map(biometry.hasSensitiveCode))).toEqual([true, false])
  expect(get.mock.calls.every(([, options]) => options?.prompt === undefined)).toBe(true)
  expect(await biometry.getSensitiveCode()).toBe('secret')
  expect(get.mock.lastCall?.[1]?.prompt).toBeTruthy()

  await biometry.deleteSensitiveCode()
  expect([await biometry.hasSensitiveCode('0901'), await biometry.getSensitiveCode()]).toEqual([false, null])
})

test('a sensor is offered only where the phone can keep a password behind it', async () => {
  jest.spyOn(sensor, 'getSensor').mockResolvedValue({ available: true, biometryType: 'Biometrics' })
  const canProtect = jest.spyOn(secureStore, 'canProtect').mockResolvedValue(false)
  expect((await biometry.isSensorAvailable()).available).toBe(false)
  canProtect.mockResolvedValue(true)
  expect((await biometry.isSensorAvailable()).available).toBe(true)
})

test('a password that the phone has deleted by itself counts as none, so that another one can be kept', async () => {
  const marks = new Map<string, string>()
  jest.spyOn(secureStore, 'set').mockImplementation(async (key, value) => void marks.set(key, value))
  jest.spyOn(secureStore, 'delete').mockImplementation(async (key) => void marks.delete(key))
  jest
    .spyOn(secureStore, 'get')
    .mockImplementation(async (key, options) => (options?.prompt ? null : (marks.get(key) ?? null)))
  await biometry.saveSensitiveCode('secret', '0901')
  expect(await biometry.getSensitiveCode()).toBeNull()
  expect(await biometry.hasSensitiveCode('0901')).toBe(false)
})

test('when keeping the password of a second number fails half-way, the first number is not offered it', async () => {
  const set = jest.spyOn(secureStore, 'set').mockResolvedValue()
  jest.spyOn(secureStore, 'get').mockResolvedValue('true')
  await biometry.saveSensitiveCode('of 0901', '0901')
  set.mockResolvedValueOnce().mockRejectedValueOnce(new Error('closed'))
  await biometry.saveSensitiveCode('of 0912', '0912').catch(() => {})
  expect(await biometry.hasSensitiveCode('0901')).toBe(false)
})

test('a password that the phone fails to delete is offered to no other number', async () => {
  jest.spyOn(secureStore, 'set').mockResolvedValue()
  jest.spyOn(secureStore, 'get').mockResolvedValue('true')
  jest.spyOn(secureStore, 'delete').mockRejectedValue(new Error('closed'))
  await biometry.saveSensitiveCode('of 0901', '0901')
  await biometry.forget()
  expect(await biometry.hasSensitiveCode('0912')).toBe(false)
})

test('the public key is forgotten only when the phone has really deleted its keys', async () => {
  const publicKey = () => storage.getItem(CONST_STORAGE.BIOMETRY_KEY)
  const createKeys = jest.spyOn(sensor, 'createKeys').mockResolvedValue('public')
  const deleteKeys = jest.spyOn(sensor, 'deleteKeys').mockResolvedValue(false)
  await biometry.createKeys()
  createKeys.mockResolvedValue(undefined)
  expect([await biometry.createKeys(), await biometry.deleteKeys(), publicKey()]).toEqual([
    undefined,
    false,
    'public',
  ])
  deleteKeys.mockResolvedValue(true)
  expect([await biometry.deleteKeys(), publicKey()]).toEqual([true, ''])
})
