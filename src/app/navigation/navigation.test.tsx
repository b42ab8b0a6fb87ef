import { act, render, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { Provider } from 'react-redux'
import { endAudioCall, goToAudioScreen } from '@/features/calls/state/audioCallReducer'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { provideServices, service } from '@/foundation/services'
import { storage } from '@/foundation/storage/storage'
import { http } from '@/platform/http'
import { links } from '@/platform/links'
import { store } from '../store/store'
import { Calls } from '../ui/Calls'
import { AppContainer } from './AppContainer'
import { goBack, navigateAndReset, navigationRef } from './navigationService'

jest.mock('@/platform/http')
// The navigators are real; the screens in them are empty.
jest.mock('./LazyScreen', () => {
  const actual = jest.requireActual('./LazyScreen')
  return {
    ...actual,
    LazyScreen: (props: ComponentProps<typeof actual.LazyScreen>) =>
      props.screenProps ? null : <actual.LazyScreen {...props} />,
  }
})

beforeEach(() => {
  jest.mocked(http).mockRejectedValue(new Error('no network'))
  storage.deleteAllKeys()
  provideServices({ alert: jest.fn(), showLoader: jest.fn(), hideLoader: jest.fn() })
  act(() => void store.dispatch({ type: 'RESET_ALL' }))
})

const { ACCESS_APP, USER_INFO } = CONST_STORAGE

const reported = () => {
  const { screen_name, prev_screen_name } = store.getState().screenReducer
  return [screen_name, prev_screen_name]
}

async function openHome(): Promise<void> {
  storage.setItem(ACCESS_APP, JSON.stringify({ access_token: 't' }))
  storage.setItem(USER_INFO, JSON.stringify({ customerId: '7', fullName: 'Minh Anh' }))
  render(
    <Provider store={store}>
      <div data-testid="screens">
        <AppContainer />
      </div>
      <Calls />
    </Provider>,
  )
  await screen.findByRole('button', { name: 'Trang chủ' })
}

test('each screen is reported with the one before it', async () => {
  await openHome()
  expect(reported()).toEqual(['Home', 'Splash'])
  act(() => service('navigate')('Profile'))
  expect(reported()).toEqual(['Profile', 'Home'])
  act(goBack)
  expect(reported()).toEqual(['Home', 'Profile'])
})

test('who navigates to an open screen or to a tab goes back to it', async () => {
  await openHome()
  const open = () => navigationRef.getRootState()?.routes.map(({ name, params }) => [name, params])
  act(() => service('navigate')('Profile'))
  act(() => service('navigate')('TrackOrder'))
  act(() => service('navigate')('Profile', { from: 'order' }))
  expect(open()).toEqual([
    ['Main', undefined],
    ['Profile', { from: 'order' }],
  ])
  act(() => service('navigate')('History'))
  expect(open()).toEqual([['Main', undefined]])
  expect(service('getCurrentRoute')()?.name).toBe('History')
})

test('a call lies over the screen that is open, which stays as it is', async () => {
  await openHome()
  act(() => service('navigate')('Profile'))
  const home = screen.getByTestId('screens')
  await act(async () => void store.dispatch(goToAudioScreen({})))
  expect(screen.getByRole('dialog')).toBeTruthy()
  expect(service('getCurrentRoute')()?.name).toBe('Profile')
  await act(async () => void store.dispatch(endAudioCall()))
  expect(screen.queryByRole('dialog')).toBeNull()
  expect([screen.getByTestId('screens') === home, reported()]).toEqual([true, ['Profile', 'Home']])
})

test('a reset leaves nothing but the named screens, also where a tab has the same name', async () => {
  await openHome()
  act(() => navigateAndReset([{ name: 'Notification' }]))
  expect(screen.queryByRole('button', { name: 'Trang chủ' })).toBeNull()
  act(goBack)
  expect(service('getCurrentRoute')()?.name).toBe('Home')
})

type OpenScreen = { name: string; params?: object; state?: { index?: number; routes: OpenScreen[] } }

const follow = (path: string) => act(() => links.open(`vudiver://vudiver/${path}`))

/** The screen above the tabs, or the tab; with the inner screen that it was opened for. */
function opened(): unknown[] {
  const [tabs, above] = (navigationRef.getRootState()?.routes ?? []) as OpenScreen[]
  const { name, params } = above ?? { name: service('getCurrentRoute')()?.name, params: tabs.params }
  return [name, params]
}

test.each([
  ['trackorder', 'TrackOrder', {}],
  ['utilitiesservice/2', 'UtilitiesService', { type: '2' }],
  [
    'GiftScreen/detailgift/123',
    'GiftScreen',
    expect.objectContaining({ screen: 'DetailGift', params: { id: '123' } }),
  ],
  ['setting/krv/devicemanagement', 'AppSettings', {}],
  ['Main/History', 'History', expect.anything()],
  ['game', 'Home', undefined],
  ['no-such-screen', 'Home', undefined],
])('the link "%s" opens %s', async (path, name, params) => {
  await openHome()
  await follow(path)
  expect(opened()).toEqual([name, params])
})

test('a link that comes before the customer is signed in opens its screen afterwards', async () => {
  window.history.replaceState(null, '', '/trackorder')
  await openHome()
  expect(service('getCurrentRoute')()?.name).toBe('TrackOrder')
  expect(window.location.pathname).toBe('/')
})

test('before there is a navigator, navigating does nothing', () => {
  expect(() => service('navigate')('Home')).not.toThrow()
  expect(goBack).not.toThrow()
})
