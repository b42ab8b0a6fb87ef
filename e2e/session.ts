import { randomBytes } from 'node:crypto'
import { xchacha20poly1305 } from '@noble/ciphers/chacha.js'
import type { APIResponse, Page } from '@playwright/test'
import { loadSettings } from '../scripts/settings'

loadSettings(`${__dirname}/..`)
const { EXPO_PUBLIC_AUTHEN_KEY_VALUE: client = '', EXPO_PUBLIC_PROFILE_SERVICE: profile = '' } = process.env

export type Facts = { fullName?: string; gender?: 0 | 1; openingPoints?: number }
export type SignedIn = { phone: string; accessToken: string; deviceToken: string; deviceId: string }

const PASSWORD = 'Zelvano1'

/** Writes items as the app finds them after a reload: encrypted, with their key in the browser's vault. */
async function store(page: Page, deviceId: string, items: Record<string, string | boolean>) {
  const key = randomBytes(32)
  const encrypted = Object.entries(items).map(([name, value]) => {
    const nonce = randomBytes(24)
    const cipher = xchacha20poly1305(key, nonce).encrypt(Buffer.from(JSON.stringify(value)))
    return [`app/fast/${name}`, Buffer.concat([nonce, cipher]).toString('base64')] as const
  })
  await page.evaluate(
    async ({ secret, encrypted, deviceId }) => {
      localStorage.clear()
      localStorage.setItem('installation', deviceId)
      for (const [name, value] of encrypted) localStorage.setItem(name, value)

      const vaultKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
        'encrypt',
        'decrypt',
      ])
      const iv = crypto.getRandomValues(new Uint8Array(12))
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, vaultKey, new Uint8Array(secret))
      await new Promise<void>((resolve, reject) => {
        const opening = indexedDB.open('app-vault', 1)
        opening.onupgradeneeded = () => opening.result.createObjectStore('items')
        opening.onerror = () => reject(opening.error)
        opening.onsuccess = () => {
          const transaction = opening.result.transaction('items', 'readwrite')
          transaction.objectStore('items').put(vaultKey, 'key')
          transaction.objectStore('items').put({ iv, data }, 'storage-key')
          transaction.oncomplete = () => {
            opening.result.close()
            resolve()
          }
        }
      })
    },
    { secret: [...key], encrypted, deviceId },
  )
}

/** The answer in the end: on a bad day the preparation, too, has to ask more than once. */
async function insist(ask: () => Promise<APIResponse>) {
  for (let tries = 1; ; tries += 1) {
    try {
      const answer = await ask()
      if (answer.ok()) return await answer.json()
      throw new Error(`${answer.url()} answers with ${answer.status()}`)
    } catch (failure) {
      if (tries === 20) throw failure
      await new Promise((resolve) => setTimeout(resolve, 200))
    }
  }
}

/**
 * Gives the page a signed-in customer of its own, without the sign-in screens. The next `goto` opens the home tab.
 * `backEnd` is needed only where another server delivers the page.
 */
export async function signIn(page: Page, facts: Facts = {}, backEnd = ''): Promise<SignedIn> {
  const post = async (path: string, data: object) =>
    (await page.request.post(`${backEnd}${path}`, { data })).json()
  const { phone } = await post('/dev/scenario/new-customer', {
    fullName: 'Nguyễn Minh Anh',
    openingPoints: 1_234_567,
    ...facts,
    password: PASSWORD,
  })

  // Every page of an address has the same storage; on this one no app runs that could write to it meanwhile.
  await page.route('**/empty', (route) => route.fulfill({ contentType: 'text/html', body: '' }))
  await page.goto('/empty')
  const installation = await page.evaluate(() => localStorage.getItem('installation'))
  const deviceId = installation ?? randomBytes(16).toString('hex')
  const { DeviceToken: deviceToken, ...tokens } = await insist(() =>
    page.request.post(`${backEnd}/api/${profile}/oauth/token`, {
      headers: { authorization: client, deviceid: deviceId },
      form: { grant_type: 'password', device_id: deviceId, username: phone, password: PASSWORD },
    }),
  )
  const headers = {
    authorization: `Bearer ${tokens.access_token}`,
    deviceid: deviceId,
    devicetoken: deviceToken,
  }
  const details = await insist(() =>
    page.request.post(`${backEnd}/api/${profile}/graphql`, {
      headers,
      data: { query: '{ customerInfo { CUSTOMERID FULLNAME GENDER AVATAR_IMAGE } }' },
    }),
  )
  const { CUSTOMERID, FULLNAME, GENDER, AVATAR_IMAGE } = details.data.customerInfo

  await store(page, deviceId, {
    ISFIRSTTIME: true,
    IS_SEEN_WELCOME: true,
    IS_NEED_LOGINCODE: 'false',
    ACCESS_APP: JSON.stringify({ key: phone, deviceToken, ...tokens }),
    USER_INFO: JSON.stringify({
      customerId: CUSTOMERID,
      phoneNumber: phone,
      fullName: FULLNAME,
      gender: GENDER,
      avatar: AVATAR_IMAGE ?? '',
      birthday: '',
      email: '',
      registerFace: '',
      address: [],
      point: { usablePoint: facts.openingPoints ?? 1_234_567 },
    }),
  })
  return { phone, accessToken: tokens.access_token, deviceToken, deviceId }
}
