import { RepackKRV } from '@/components/modules/RepackKRV'
import { createScriptManager } from '@/device/scripts/scriptManager'
import { API_CONST } from '@/foundation/constants/api'
import { ModulesApp, portsModule } from '@/foundation/constants/moduleApps'
import { asyncStore } from '@/platform/asyncStore'
import { startLocalBackend } from '@/testing/localBackend'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
// Pages of the test environment run no scripts, so the engine of phones does it here.
jest.mock('@/platform/scripts', () => jest.requireActual('@/platform/scripts/index.ts'))

const infoApp = { appName: 'VUDIVER', platform: 'ANDROID', versionApp: '1.0.0', environment: 'STAGING' }
const optionsRequest = { _oauthToken: '' }

/** The app after a start: what it keeps on the phone is still there. */
function startApp(options: Partial<ConstructorParameters<typeof RepackKRV>[0]> = {}) {
  const manager = createScriptManager()
  const loader = new RepackKRV({
    urlRemote: API_CONST.API_MICRO_GET_LASTED_VERSION,
    infoApp: { ...infoApp, optionsRequest },
    modules: ModulesApp,
    ports: portsModule,
    cache: true,
    ...options,
  })
  loader.setStorage(manager)
  loader.initScriptManager(manager)
  manager.setLibraries(async () => ({
    react: require('react'),
    'react/jsx-runtime': require('react/jsx-runtime'),
    'react-native': require('react-native'),
  }))
  const events: string[] = []
  for (const event of ['resolving', 'resolved', 'error'] as const) manager.on(event, () => events.push(event))
  const open = () => manager.importModule('Terms', './Main') as Promise<{ default: unknown }>
  return { manager, loader, events, open }
}

beforeEach(async () => {
  for (const key of await asyncStore.getAllKeys()) await asyncStore.removeItem(key)
})

test('a module comes from its service, once: later starts take it from the phone, also offline', async () => {
  const { exchanges, network } = startLocalBackend()
  const first = startApp()
  expect((await first.open()).default).toEqual(expect.any(Function))
  expect(first.events).toEqual(['resolving', 'resolved', 'resolving', 'resolved'])
  const [lookup, container, page] = exchanges
  expect(JSON.parse(lookup.body)).toEqual({
    platform: 'ANDROID',
    versionMain: '1.0.0',
    appName: 'VUDIVER',
    environment: 'STAGING',
    listMicro: [{ moduleName: 'Profile', featureName: 'Terms' }],
  })
  expect(container.url).toMatch(/\/Terms\/1\.0\.0\/Terms\.container\.bundle\.gz\?platform=web$/)
  expect(page.url).toMatch(/\/Terms\/1\.0\.0\/\w+\.chunk\.bundle\.gz\?platform=web$/)

  await startApp().open()
  expect(exchanges).toHaveLength(4)
  network.isDown = true
  expect((await startApp().open()).default).toEqual(expect.any(Function))
})
