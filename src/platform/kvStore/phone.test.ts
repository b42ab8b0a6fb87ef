import { getItemAsync } from 'expo-secure-store'
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv'

jest.mock('expo-secure-store', () => ({ getItemAsync: jest.fn() }))
jest.mock('react-native-mmkv', () => ({ createMMKV: jest.fn(), deleteMMKV: jest.fn() }))
jest.mock('react-native-quick-crypto/src/random', () => ({}))

/** What a newly started app has. */
const start = (): typeof import('./index') => {
  let started: unknown
  jest.isolateModules(() => {
    started = jest.requireActual('./index.ts')
  })
  return started as typeof import('./index')
}

test('the app starts although the phone gives no key, and keeps what is stored for the next start', async () => {
  jest.mocked(getItemAsync).mockRejectedValue(new Error('Keystore operation failed'))
  jest.spyOn(console, 'warn').mockImplementation()
  const { kvStore, openKvStore } = start()
  await openKvStore()
  kvStore.set('ISFIRSTTIME', true)
  kvStore.set('USER', 'Lan')
  expect([kvStore.getBoolean('ISFIRSTTIME'), kvStore.getString('ISFIRSTTIME')]).toEqual([true, undefined])
  kvStore.delete('USER')
  expect(kvStore.getAllKeys()).toEqual(['ISFIRSTTIME'])
  expect(deleteMMKV).not.toHaveBeenCalled()
})

test('a phone that gives its key only when asked again signs nobody out', async () => {
  jest
    .mocked(getItemAsync)
    .mockRejectedValueOnce(new Error('Keystore operation failed'))
    .mockResolvedValue('key')
  jest.mocked(createMMKV).mockReturnValue({ getString: () => 'Lan' } as unknown as MMKV)
  const { kvStore, openKvStore } = start()
  await openKvStore()
  expect(kvStore.getString('USER')).toBe('Lan')
})

test('the app starts although the phone never answers', async () => {
  jest.useFakeTimers()
  jest.mocked(getItemAsync).mockReturnValue(new Promise(() => {}))
  jest.spyOn(console, 'warn').mockImplementation()
  const { kvStore, openKvStore } = start()
  const opening = openKvStore()
  await jest.advanceTimersByTimeAsync(5000)
  await opening
  expect(kvStore.getAllKeys()).toEqual([])
  jest.useRealTimers()
})

test('what a full phone does not take lasts until the app ends', async () => {
  const disk = new Map<string, unknown>([['USER', 'Lan']])
  let isFull = true
  jest.mocked(getItemAsync).mockResolvedValue('key')
  jest.mocked(createMMKV).mockReturnValue({
    getString: (key: string) => disk.get(key),
    set: (key: string, value: unknown) => {
      if (isFull) throw new Error('Failed to set value')
      disk.set(key, value)
    },
    remove: (key: string) => disk.delete(key),
    getAllKeys: () => [...disk.keys()],
  } as unknown as MMKV)
  const { kvStore, openKvStore } = start()
  await openKvStore()

  kvStore.set('USER', 'Mai')
  kvStore.set('ACCESS_APP', 'token')
  expect(['USER', 'ACCESS_APP'].map(kvStore.getString)).toEqual(['Mai', 'token'])
  expect(kvStore.getAllKeys()).toEqual(['USER', 'ACCESS_APP'])
  isFull = false
  kvStore.set('USER', 'An')
  kvStore.delete('ACCESS_APP')
  expect([kvStore.getString('USER'), disk.get('USER'), kvStore.getAllKeys()]).toEqual(['An', 'An', ['USER']])
})
