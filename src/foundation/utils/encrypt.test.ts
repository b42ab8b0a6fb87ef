import { createCipheriv, pbkdf2Sync } from 'node:crypto'
import { settings } from '@/platform/settings'
import { decryptData, encryptData } from './encrypt'

let salt: string | null
jest.mock('@/foundation/storage/items', () => ({ getSItem: async () => salt }))

const text = 'IDENTITY_EXPIRED:1700000060000:0912345678'

beforeEach(() => {
  salt = 'a salt of thirty-four characters..'
  jest.replaceProperty(settings, 'INIT_VECTOR', '000102030405060708090a0b0c0d0e0f')
})

test('the till can read what the app encrypts', async () => {
  const key = pbkdf2Sync('device token', salt ?? '', 65_536, 32, 'sha1')
  const cipher = createCipheriv('aes-256-cbc', key, Buffer.from(settings.INIT_VECTOR, 'hex'))
  const expected = cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
  expect(await encryptData(text, 'device token')).toEqual({ cipher: expected, iv: settings.INIT_VECTOR })
})

test('only the same password gives the text back', async () => {
  const encrypted = await encryptData(`${text} ơ`, 'device token')
  expect(await decryptData(encrypted, 'device token')).toBe(`${text} ơ`)
  const other = await decryptData(encrypted, 'another token').catch(() => 'refused')
  expect(other).not.toContain('0912345678')
})

test('without a salt nothing is encrypted', async () => {
  salt = null
  await expect(encryptData(text, 'device token')).rejects.toThrow()
})
