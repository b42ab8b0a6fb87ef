/** @jest-environment node */
import { createHash, createPublicKey, verify } from 'node:crypto'
import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { startPhone } from '../testing'

beforeAll(() => {
  process.env.WEB_DIR = mkdtempSync(join(tmpdir(), 'build-'))
  writeFileSync(join(process.env.WEB_DIR, 'index.html'), '<script src="/app.js" defer></script>')
  writeFileSync(join(process.env.WEB_DIR, 'app.js'), 'start()')
})

test('an update is offered to whoever has not got it, and is known by its hash and its signature', async () => {
  const { server } = startPhone()
  const check = async (label = '') =>
    (await server.inject(`/updates/v0.1/public/codepush/update_check?label=${label}`)).json().update_info
  const offer = (name: string) =>
    server.inject({ method: 'POST', url: `/dev/scenario/${name}`, headers: { host: 'localhost' } })
  const isWhole = async ({ download_url, package_hash, signature }: Record<string, string>) => {
    const { body, statusCode } = await server.inject(new URL(download_url).pathname)
    const key = Buffer.from(process.env.EXPO_PUBLIC_MODULE_PUBLIC_KEY ?? '', 'base64')
    const jwk = { kty: 'OKP', crv: 'Ed25519', x: key.toString('base64url') }
    const publicKey = createPublicKey({ key: jwk, format: 'jwk' })
    const isSigned = verify(null, Buffer.from(body), publicKey, Buffer.from(signature, 'base64'))
    return [statusCode, isSigned && createHash('sha256').update(body).digest('hex') === package_hash]
  }

  expect(await check()).toEqual({ is_available: false })
  await offer('new-update')
  const update = await check('v1')
  expect(update).toMatchObject({ is_available: true, label: 'v2', is_mandatory: false })
  expect(await isWhole(update)).toEqual([200, true])
  expect(await check('v2')).toEqual({ is_available: false })

  await offer('changed-update')
  expect(await isWhole(await check('v2'))).toEqual([200, false])
  await offer('missing-update')
  expect((await isWhole(await check('v2')))[0]).toBe(404)
})
