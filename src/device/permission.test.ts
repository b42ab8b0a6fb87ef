const mockStatuses: Record<string, string> = {}
/** What the customer answers. */
const mockAnswers: Record<string, string> = {}
const mockAsked: string[] = []

jest.mock('@/platform/permissions', () => {
  const check = async (name: string) => {
    if (mockStatuses[name] === 'broken') throw 'no answer'
    return mockStatuses[name] ?? 'denied'
  }
  const request = async (name: string) => {
    mockAsked.push(name)
    mockStatuses[name] = mockAnswers[name] ?? 'denied'
    return mockStatuses[name]
  }
  const all = (answerFor: typeof check) => async (names: string[]) =>
    Object.fromEntries(await Promise.all(names.map(async (name) => [name, await answerFor(name)])))
  return { permissions: { check, request, checkMultiple: all(check), requestMultiple: all(request) } }
})
const mockDevice = { os: 'ios', apiLevel: 0, systemVersion: '' }
jest.mock('@/platform/deviceInfo', () => ({ deviceInfo: mockDevice }))

type Operations = typeof import('./permission')['permission']

async function on(os: string, apiLevel: number, statuses: object, answers: object = {}): Promise<Operations> {
  jest.resetModules()
  for (const record of [mockStatuses, mockAnswers]) for (const key of Object.keys(record)) delete record[key]
  Object.assign(mockDevice, { os, apiLevel })
  Object.assign(mockStatuses, statuses)
  Object.assign(mockAnswers, answers)
  mockAsked.length = 0
  return (await import('./permission')).permission
}

type Name =
  | 'checkPerCamera'
  | 'checkPermissionGallery'
  | 'checkPermissionWriteStorage'
  | 'checkPermissionBluetooth'
  | 'checkStatusNotifi'

test.each<[Name, string, number, object, object, unknown, string[]]>([
  ['checkPerCamera', 'ios', 0, { camera: 'granted' }, {}, 'granted', []],
  ['checkPerCamera', 'ios', 0, {}, { camera: 'granted' }, 'granted', ['camera']],
  ['checkPerCamera', 'ios', 0, {}, { camera: 'blocked' }, 'refused: blocked', ['camera']],
  [
    'checkPermissionGallery',
    'ios',
    0,
    { photos: 'limited' },
    { photos: 'limited' },
    'refused: limited',
    ['photos'],
  ],
  ['checkPermissionWriteStorage', 'android', 33, {}, {}, undefined, []],
  ['checkPermissionWriteStorage', 'android', 31, { writeStorage: 'unavailable' }, {}, undefined, []],
  ['checkPermissionWriteStorage', 'android', 29, {}, {}, 'refused: denied', ['writeStorage']],
  ['checkPermissionBluetooth', 'android', 31, {}, {}, false, ['bluetooth']],
  ['checkPermissionBluetooth', 'android', 31, { bluetooth: 'blocked' }, {}, true, []],
  ['checkPermissionBluetooth', 'ios', 0, {}, {}, true, []],
  ['checkStatusNotifi', 'android', 33, { notifications: 'broken' }, {}, 'refused: no answer', []],
])(
  '%s on %s %s with %j, the customer answering %j',
  async (name, os, level, before, answers, outcome, asked) => {
    const operations = await on(os, level, before, answers)
    expect(await operations[name]().catch((status) => `refused: ${status}`)).toBe(outcome)
    expect(mockAsked).toEqual(asked)
  },
)

test('camera and microphone are asked for once, and not when one is blocked for good', async () => {
  const undecided = await on('ios', 0, { camera: 'granted' }, { camera: 'granted', microphone: 'blocked' })
  expect(await undecided.checkAndRequestPermissionCamera()).toEqual({ camera: 'granted', micro: 'blocked' })
  expect(await undecided.checkAndRequestPermissionCamera()).toEqual({ camera: 'granted', micro: 'blocked' })
  expect(mockAsked).toEqual(['camera', 'microphone'])
})

test('a call lacks no permission that the system does not have', async () => {
  const android = await on('android', 33, { phoneState: 'granted', callLog: 'unavailable' })
  expect(await android.checkCallPermissionsAndroid()).toBe(true)
  expect(await android.checkCallPermissionsAndroid(['phoneState', 'contacts'])).toBe(false)
})
