/**
 * Checks which system permission a name leads to on a given system, and how the answers become
 * "granted" or "denied". The platform modules are replaced by two shared objects, which `on` and
 * the tests adjust.
 */
const mockPermissions = { check: jest.fn(), request: jest.fn(), openSettings: jest.fn() }
jest.mock('@/platform/permissions', () => ({ permissions: mockPermissions }))
const mockDevice = { os: 'ios', apiLevel: 0 }
jest.mock('@/platform/deviceInfo', () => ({ deviceInfo: mockDevice }))

/**
 * `permissions.ts` reads the system and its level while loading, so the device is set first and a
 * fresh copy of the module is imported after it.
 */
async function on(os: string, apiLevel = 0): Promise<typeof import('./permissions')> {
  jest.resetModules()
  Object.assign(mockDevice, { os, apiLevel })
  return import('./permissions')
}

beforeEach(() => {
  mockPermissions.check.mockResolvedValue('denied')
  mockPermissions.request.mockResolvedValue('denied')
})

// `undefined` means that nothing is asked and the result is "granted". The Android rows stand on
// both sides of the limits: 29 and 30 for storage, 30 and 31 for bluetooth.
test.each([
  ['ios', 0, 'photo', 'photos'],
  ['ios', 0, 'storage', undefined],
  ['ios', 0, 'callphone', undefined],
  ['ios', 0, 'bluetooth', undefined],
  ['android', 29, 'storage', 'writeStorage'],
  ['android', 30, 'storage', undefined],
  ['android', 30, 'bluetooth', undefined],
  ['android', 31, 'bluetooth', 'bluetooth'],
  ['android', 31, 'anything', undefined],
])('on %s %s "%s" asks for %s', async (os, apiLevel, name, asked) => {
  const { requestPermission } = await on(os, apiLevel)
  if (asked) await expect(requestPermission(name)).rejects.toBe('denied')
  else await expect(requestPermission(name)).resolves.toBe('granted')
  expect(mockPermissions.request.mock.calls).toEqual(asked ? [[asked]] : [])
})

test('what is granted already is not asked for again, and a part of the photos is enough', async () => {
  const { requestPermission } = await on('ios')
  mockPermissions.check.mockResolvedValueOnce('granted')
  await expect(requestPermission('camera')).resolves.toBe('granted')
  expect(mockPermissions.request).not.toHaveBeenCalled()

  mockPermissions.request.mockResolvedValueOnce('limited')
  await expect(requestPermission('photo')).resolves.toBe('granted')
  // An empty name is refused, while an unknown one such as "anything" passes.
  await expect(requestPermission('')).rejects.toBe('denied')
})
