import { getItemAsync } from 'expo-secure-store'
import { deleteMMKV } from 'react-native-mmkv'

jest.mock('expo-secure-store', () => ({ getItemAsync: jest.fn() }))
jest.mock('react-native-mmkv', () => ({ createMMKV: jest.fn(), deleteMMKV: jest.fn() }))
jest.mock('react-native-quick-crypto', () => ({}))

const { kvStore, openKvStore }: typeof import('./index') = jest.requireActual('./index.ts')

test('the app starts although the phone gives no key, and keeps what is stored for the next start', async () => {
  jest.mocked(getItemAsync).mockRejectedValue(new Error('Keystore operation failed'))
  jest.spyOn(console, 'warn').mockImplementation()
  await openKvStore()
  kvStore.set('ISFIRSTTIME', true)
  kvStore.set('USER', 'Lan')
  expect([kvStore.getBoolean('ISFIRSTTIME'), kvStore.getString('ISFIRSTTIME')]).toEqual([true, undefined])
  kvStore.delete('USER')
  expect(kvStore.getAllKeys()).toEqual(['ISFIRSTTIME'])
  expect(deleteMMKV).not.toHaveBeenCalled()
})
