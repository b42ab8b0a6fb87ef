/** Bytes in, bytes out; natively or in the browser's engine, never on the thread that draws. */
export type Crypto = {
  randomBytes(length: number): Uint8Array
  pbkdf2Sha1(password: Uint8Array, salt: Uint8Array, rounds: number, length: number): Promise<Uint8Array>
  aesCbcEncrypt(data: Uint8Array, key: Uint8Array, iv: Uint8Array): Promise<Uint8Array>
  aesCbcDecrypt(data: Uint8Array, key: Uint8Array, iv: Uint8Array): Promise<Uint8Array>
}
