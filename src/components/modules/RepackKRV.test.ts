import { ModulesApp, portsModule } from '@/foundation/constants/moduleApps'
import { asyncStore } from '@/platform/asyncStore'
import { serve } from '@/testing/fakeServer'
import { CLEAN_CACHE_REPACK, RepackKRV } from './RepackKRV'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const infoApp = {
  appName: 'VUDIVER',
  platform: 'ANDROID',
  versionApp: '1.0.0',
  environment: 'STAGING',
  optionsRequest: { _oauthToken: '' },
}
const urlRemote = 'https://modules.example/latest'
const P = 'https://modules.example/MyGift/3'
const record = { path: P, version: '3', signatures: { MyGift: 'a', abc: 'b' } }

type Options = ConstructorParameters<typeof RepackKRV>[0]
const createLoader = (options: Partial<Options> = {}) =>
  new RepackKRV({ urlRemote, infoApp, cache: true, modules: ModulesApp, ports: portsModule, ...options })

const answer = (object: unknown) => () => ({ body: { object } })

beforeEach(async () => {
  for (const key of await asyncStore.getAllKeys()) await asyncStore.removeItem(key)
  jest.spyOn(console, 'debug').mockImplementation()
  RepackKRV.setIsCacheModule(false)
})

test('a container is looked up and remembered; its further scripts lie beside it and need no request', async () => {
  const sent = serve(answer([record, { path: 'other' }]))
  const { addResolver } = createLoader()
  expect(await addResolver('MyGift')).toEqual({
    url: `${P}/MyGift.container.bundle.gz`,
    signature: 'a',
    cache: true,
    query: { platform: 'web' },
    timeout: 20_000,
  })
  expect(await addResolver('abc', 'MyGift')).toMatchObject({
    url: `${P}/abc.chunk.bundle.gz`,
    signature: 'b',
  })
  expect(sent).toHaveLength(1)
  expect(sent[0].headers).toEqual({ Authorization: '', 'content-type': 'application/json' })
})

test('each address ends as its own record says, whatever was looked up before', async () => {
  serve(({ body }) => answer([{ ...record, fileType: body.includes('MyGift') ? 'br' : '' }])())
  const { addResolver } = createLoader()
  await addResolver('MyGift')
  await addResolver('Terms')
  expect((await addResolver('abc', 'MyGift'))?.url).toMatch(/\.br$/)
  expect((await addResolver('abc', 'Terms'))?.url).toMatch(/\.gz$/)
})

test('a further script without a remembered record is looked up under its module', async () => {
  const sent = serve(answer([record]))
  await createLoader().addResolver('abc', 'MyGift')
  expect(JSON.parse(sent[0].body).listMicro).toEqual([{ moduleName: 'Profile', featureName: 'MyGift' }])
  expect(await createLoader().getCacheModule('MyGift')).toEqual(record)
})

test.each([
  ['no answer', () => new Error('Network request failed')],
  ['no release', answer([])],
  ['a refusal', () => ({ body: { error: true, errorReason: 'Bảo trì' } })],
])('with %s the remembered release holds; without one there is none', async (_name, reply) => {
  serve(answer([record]))
  const { addResolver } = createLoader()
  await addResolver('MyGift')
  serve(reply)
  expect((await addResolver('MyGift'))?.signature).toBe('a')
  expect(await addResolver('Terms')).toBeUndefined()
})

test.each([
  ['is full', 'setItem' as const],
  ["can't be read", 'getItem' as const],
])('a phone whose storage %s gets the newest release each time', async (_name, broken) => {
  jest.spyOn(asyncStore, broken).mockRejectedValue(new Error('database or disk is full'))
  serve(answer([record]))
  expect((await createLoader().addResolver('MyGift'))?.signature).toBe('a')
})

test('a module that has failed is loaded past the copy on the phone; so are all later ones of this run', async () => {
  serve(answer([record]))
  const { addResolver } = createLoader()
  await asyncStore.setItem(CLEAN_CACHE_REPACK, 'MyGift')
  expect((await addResolver('abc', 'MyGift'))?.cache).toBe(true)
  expect((await addResolver('MyGift'))?.cache).toBe(false)
  expect(await asyncStore.getItem(CLEAN_CACHE_REPACK)).toBeNull()
  expect((await addResolver('Terms'))?.cache).toBe(false)
})

test('a call that was answered starts from the remembered release, once', async () => {
  const sent = serve(answer([record]))
  const { addResolver } = createLoader()
  RepackKRV.setIsCacheModule(true)
  // Nothing is remembered yet.
  await addResolver('CallCenter')
  await addResolver('CallCenter')
  expect(sent).toHaveLength(1)
  await addResolver('CallCenter')
  expect(sent).toHaveLength(2)
})

test('the service is asked with a token, or with the options of a request, and not without either', async () => {
  const sent = serve(answer([record]))
  await createLoader({ infoApp: { ...infoApp, idToken: 't' } }).addResolver('MyGift')
  expect(sent[0].headers).toMatchObject({ Authorization: 'Bearer t' })
  const without = createLoader({ infoApp: { ...infoApp, optionsRequest: undefined } })
  await expect(without.getModuleWithFeature({ featureName: 'Terms' })).rejects.toThrow('Do not have Token')
})

test('developers get scripts from their own machine', async () => {
  const sent = serve(answer([record]))
  const { addResolver } = createLoader({ isDev: true })
  expect((await addResolver('Guarantee'))?.url).toBe('http://localhost:9999/Guarantee.container.bundle')
  expect((await addResolver('abc', 'Guarantee'))?.url).toBe('http://localhost:9999/abc.chunk.bundle')
  expect(await addResolver('CultureKRV')).toBeUndefined()
  expect(sent).toHaveLength(0)
})
