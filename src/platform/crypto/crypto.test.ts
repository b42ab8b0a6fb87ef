import { crypto } from './index.web'

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex')
const fromHex = (text: string) => Uint8Array.from(Buffer.from(text, 'hex'))
const text = (value: string) => new TextEncoder().encode(value)

test('derives the published key', async () => {
  const key = await crypto.pbkdf2Sha1(text('password'), text('salt'), 4096, 20)
  expect(hex(key)).toBe('4b007901b765489abead49d926f721d065a429c1')
})

test('encrypts the published block, and another key does not open it', async () => {
  const key = fromHex('603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4')
  const iv = fromHex('000102030405060708090a0b0c0d0e0f')
  const plain = fromHex('6bc1bee22e409f96e93d7e117393172a')
  const cipher = await crypto.aesCbcEncrypt(plain, key, iv)
  expect(hex(cipher.subarray(0, 16))).toBe('f58c4c04d6e5f1ba779eabfb5f7bfbd6')
  expect(hex(await crypto.aesCbcDecrypt(cipher, key, iv))).toBe(hex(plain))
  await expect(crypto.aesCbcDecrypt(cipher, key.slice().reverse(), iv)).rejects.toBeTruthy()
})
