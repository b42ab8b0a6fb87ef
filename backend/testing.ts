import { createServer, type Server } from './server'

/** A phone as the tests hold it: what the app would keep, and a server of its own with a clock to turn. */
export type Phone = {
  server: Server
  clock: { now: number }
  deviceId: string
  accessToken: string
  deviceToken: string
  /** The one-time code that was issued last. */
  lastCode(): string
}

export function startPhone(): Phone {
  const clock = { now: Date.parse('2026-12-20T03:00:00Z') }
  const server = createServer({ now: () => clock.now })
  let code = ''
  server.world.events.on('event', (event) => {
    if (event.kind === 'code') code = event.digits
  })
  return { server, clock, deviceId: 'phone-1', accessToken: '', deviceToken: '', lastCode: () => code }
}

/** Sends a form to the token endpoint as the app does. */
export async function token(phone: Phone, fields: Record<string, string>) {
  const answer = await phone.server.inject({
    method: 'POST',
    url: '/api/profile-service/oauth/token',
    headers: {
      authorization: phone.server.world.settings.AUTHEN_KEY_VALUE,
      'content-type': 'application/x-www-form-urlencoded',
    },
    payload: new URLSearchParams({ grant_type: 'password', device_id: phone.deviceId, ...fields }).toString(),
  })
  return answer.json()
}

export async function call(phone: Phone, query: string, variables = {}) {
  const answer = await phone.server.inject({
    method: 'POST',
    url: '/api/profile-service/graphql',
    headers: {
      deviceid: phone.deviceId,
      ...(phone.accessToken && { authorization: `Bearer ${phone.accessToken}` }),
      ...(phone.deviceToken && { devicetoken: phone.deviceToken }),
    },
    payload: { query, variables },
  })
  return { status: answer.statusCode, ...answer.json() }
}

/** Signs in with the password, as most tests want it. */
export async function signIn(phone: Phone, username = '0901234567', password = 'Zelvano1'): Promise<void> {
  const grant = await token(phone, { username, password })
  phone.accessToken = grant.access_token
  phone.deviceToken = grant.DeviceToken
}
