import type * as Metrics from './metrics'
import { findNotchedIPhone } from './notchedIPhones'
import { emojiRegex, regEmail, regExpCharVN, regExpCharVNForAddress, regExpTextVN } from './patterns'

describe('input patterns', () => {
  test.each([
    [regExpTextVN, ['Nguyễn Thị Ánh', ' Ánh', '', 'Đỗ  Ưng'], ['Ánh ', 'Ánh 2', 'Lê-Na']],
    [regExpCharVN, ['Quận 2', '2'], ['12/4 Lê Lợi', 'Quận 2 ']],
    [regExpCharVNForAddress, ['12/4-A Lê Lợi'], ['Lê Lợi, Huế', '12/4 ']],
    [regEmail, ['an.le_2@mail.example.vn', 'a-b@c.vn'], ['a@Mail.vn', 'a@mail.v', '.a@mail.vn', 'a@b@c.vn']],
  ])('%s', (pattern, accepted, refused) => {
    expect(accepted.filter((text) => !pattern.test(text))).toEqual([])
    expect(refused.filter((text) => pattern.test(text))).toEqual([])
  })

  test('a long name with a wrong end is refused at once', () => {
    const start = performance.now()
    expect(regExpTextVN.test(`${'a'.repeat(50_000)}!`)).toBe(false)
    expect(performance.now() - start).toBeLessThan(500)
  })

  test('emojis go, digits and letters stay', () => {
    expect('Chào 👋 1 🎉⭐️ ạ'.replace(emojiRegex, '').replace('\uFE0F', '')).toBe('Chào  1  ạ')
  })
})

/** The constants as they come out on another device or with other build settings. */
function load<Module>(path: string, device: object, env: Record<string, string> = {}): Module {
  let loaded: unknown
  jest.isolateModules(() => {
    const { deviceInfo } = jest.requireActual('@/platform/deviceInfo')
    jest.doMock('@/platform/deviceInfo', () => ({ deviceInfo: { ...deviceInfo, ...device } }))
    const before = { ...process.env }
    Object.assign(process.env, env)
    loaded = jest.requireActual(path)
    process.env = before
  })
  jest.dontMock('@/platform/deviceInfo')
  return loaded as Module
}

test.each([
  ['live', 'ISLIVE'],
  ['LIVE', 'ISLIVE'],
  ['Dev', 'ISDEV'],
  ['prod', undefined],
])('environment "%s" sets %s only', (environment, flag) => {
  const identity = load<Record<string, unknown>>('./identity', {}, { EXPO_PUBLIC_ENV: environment })
  const flags = ['ISDEV', 'ISSTAGING', 'ISPRODUCTION', 'ISLIVE']
  expect(flags.filter((name) => identity[name])).toEqual(flag ? [flag] : [])
})

test.each([
  ['dev', undefined, true],
  ['dev', 'off', false],
  ['live', 'on', false],
])('a build for "%s" with the testers\' tools "%s" has them: %s', (environment, tools, isThere) => {
  const env = { EXPO_PUBLIC_ENV: environment, ...(tools && { EXPO_PUBLIC_TESTER_TOOLS: tools }) }
  expect(load<Record<string, unknown>>('./identity', {}, env).HAS_TESTER_TOOLS).toBe(isThere)
})

const phone = { os: 'ios', isPad: false, isTV: false } as const

test.each([
  ['iPhone X', phone, 375, 812, 44],
  ['iPhone 12', phone, 390, 844, 47],
  ['an older iPhone', phone, 375, 667, undefined],
  ['an iPad in a narrow window', { ...phone, isPad: true }, 375, 812, undefined],
  ['an Android phone of that size', { ...phone, os: 'android' as const }, 375, 812, undefined],
])('%s has the right cut-out', (_name, device, width, height, statusBar) => {
  expect(findNotchedIPhone(device, { width, height })?.statusBar).toBe(statusBar)
})

test('the height of the status bar depends on the platform', () => {
  const heights = (device: object) => {
    const { getStatusBarHeight } = load<typeof Metrics>('./metrics', device)
    return [getStatusBarHeight(true), getStatusBarHeight()]
  }
  expect(heights({ os: 'ios', isPad: true })).toEqual([20, 20])
  expect(heights({ os: 'android' })[0]).toBe(0)
  expect(heights({ os: 'web' })).toEqual([0, 0])
})

test('addresses are joined as the build settings stand', () => {
  const { API_CONST } = load<typeof import('./api')>(
    './api',
    {},
    { EXPO_PUBLIC_HOST: 'https://gate.test/', EXPO_PUBLIC_STATIC_HOST: 'https://files.test' },
  )
  expect(API_CONST.API_EBILL).toBe('https://gate.test/krv-app-ebill-service/api/ebill/getBill')
  expect(API_CONST.URL_INFO).toBe('https://files.test/vudiver/resource/thongtinchusohuu.pdf')
})
