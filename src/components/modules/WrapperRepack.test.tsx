import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentType } from 'react'
import { Text } from 'react-native'
import { scriptManager } from '@/device/scripts/scriptManager'
import { asyncStore } from '@/platform/asyncStore'
import { reachability } from '@/platform/reachability'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { downloadModule } from './downloadModule'
import { CLEAN_CACHE_REPACK } from './RepackKRV'
import { WrapperRepackContainer } from './WrapperRepackContainer'

type Event = 'resolving' | 'resolved' | 'error'
const mockListeners = new Set<{ event: Event; run: () => void }>()

jest.mock('./downloadModule', () => ({ downloadModule: jest.fn() }))
jest.mock('@/device/scripts/scriptManager', () => ({
  scriptManager: {
    on: (event: Event, run: () => void) => {
      const listener = { event, run }
      mockListeners.add(listener)
      return () => mockListeners.delete(listener)
    },
    invalidateScripts: jest.fn(async () => {}),
    prove: jest.fn(),
    goBackToLast: jest.fn(async () => false),
  },
}))

/** What the script manager tells of its scripts. */
const tell = (...events: Event[]) =>
  act(async () => {
    for (const event of events)
      for (const listener of mockListeners) if (listener.event === event) listener.run()
  })

/** The next loads wait until they are answered. */
function holdDownloads() {
  const answers: ((View: ComponentType<object>) => void)[] = []
  jest
    .mocked(downloadModule)
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve as never)))
  return { answers, arrive: (View: ComponentType<object>) => act(async () => answers.at(-1)?.(View)) }
}

const Gifts = ({ brand }: { brand?: string }) => <Text>{`Quà của ${brand}`}</Text>
const Broken = () => {
  throw new Error('no gifts')
}
const infoModule = { namePlugin: 'MyGift', container: './Main' }

async function open(props: object = {}) {
  const navigation = fakeNavigation()
  const all = { infoModule, navigation, name: 'Quà của tôi', brand: 'Norbavia', ...props }
  const { unmount } = await act(async () => render(<WrapperRepackContainer {...all} />))
  return { navigation, unmount }
}
const progress = () => screen.getByRole('progressbar').getAttribute('aria-valuenow')

test('shows how far the module has come, then its version, then the module with all that its host gives', async () => {
  await asyncStore.setItem('MyGift', JSON.stringify({ version: '1.0.3' }))
  const { arrive } = holdDownloads()
  const getVersionModule = jest.fn()
  await open({ getVersionModule })
  expect([screen.queryByText('Quà của tôi'), progress()]).toEqual([expect.anything(), '0'])
  await tell('resolving', 'resolved')
  expect([progress(), getVersionModule.mock.calls]).toEqual(['25', []])
  await tell('resolving')
  await tell('resolved')
  expect([progress(), getVersionModule.mock.calls]).toEqual(['100', [['1.0.3']]])
  expect(screen.queryByText('Phiên bản: 1.0.3')).toBeTruthy()
  await arrive(Gifts)
  expect(screen.queryByText('Quà của Norbavia')).toBeTruthy()
})

test('begins anew each time the screen comes back, or only once', async () => {
  const { answers } = holdDownloads()
  const { navigation, unmount } = await open()
  await act(async () => navigation.emit('focus'))
  expect(answers).toHaveLength(1)
  await act(async () => navigation.emit('blur'))
  await act(async () => navigation.emit('focus'))
  expect(answers).toHaveLength(2)
  unmount()
  expect([mockListeners.size, navigation.listeners.size]).toEqual([0, 0])

  const once = await open({ initWhenFocus: false })
  await act(async () => once.navigation.emit('blur'))
  await act(async () => once.navigation.emit('focus'))
  expect(answers).toHaveLength(3)
})

test('after a failed script, a retry loads everything anew; without a connection the failure stays', async () => {
  const { arrive } = holdDownloads()
  await open()
  await tell('resolving', 'error')
  expect(screen.queryByText('Sự cố khi tải dữ liệu')).toBeTruthy()

  const isOffline = jest.spyOn(reachability, 'fetch')
  isOffline.mockResolvedValue({ isConnected: false } as never)
  const retry = () => act(async () => void fireEvent.click(screen.getByText('Tải lại trang')))
  await retry()
  expect(await asyncStore.getItem(CLEAN_CACHE_REPACK)).toBe('MyGift')
  expect(screen.queryByText('Sự cố khi tải dữ liệu')).toBeTruthy()

  isOffline.mockResolvedValue({ isConnected: true } as never)
  await retry()
  await arrive(Gifts)
  // A script that fails elsewhere doesn't take away a module that is shown.
  await tell('error')
  expect(screen.queryByText('Quà của Norbavia')).toBeTruthy()
})

test('a module that cannot be drawn does not take the app with it', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const { arrive } = holdDownloads()
  await open()
  await arrive(Broken)
  fireEvent.click(screen.getByText('Tải lại trang'))
  await arrive(Gifts)
  expect(screen.queryByText('Quà của Norbavia')).toBeTruthy()
})

test('where the newest release cannot be drawn, the last one comes by itself', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  jest.mocked(scriptManager.goBackToLast).mockResolvedValueOnce(true)
  const { arrive } = holdDownloads()
  await open()
  await arrive(Broken)
  expect(scriptManager.prove).not.toHaveBeenCalled()
  await arrive(Gifts)
  expect(screen.queryByText('Quà của Norbavia')).toBeTruthy()
  expect(scriptManager.prove).toHaveBeenCalledWith('MyGift')
})
