import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { nextTourGuide } from '@/features/tour/state/tour'
import { eventsTracker } from '@/foundation/logging/tracker'
import { service } from '@/foundation/services'
import { changeScreen } from '@/foundation/store/screenReducer'
import { client } from '@/network/client'
import { appState } from '@/platform/appState'
import { links } from '@/platform/links'
import { type Sent, serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { ChristmasInvitation } from './ChristmasInvitation'
import { ExtendsConvientComponent } from './ExtendsConvientComponent'
import { FixedBanner } from './FixedBanner'
import { HomeTopBanner } from './HomeTopBanner'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(async () => {
  app = openTestApp()
  await client.clearStore()
  changeScreen('Home', '')(app.dispatch)
})

const draw = (element: ReactElement) =>
  render(<Provider store={service('store') as Store}>{element}</Provider>)

describe('the utilities', () => {
  const navigation = { navigate: jest.fn() }
  const tiles = () => screen.getAllByRole('button').filter((button) => button.getAttribute('aria-label'))

  test('are six, and seven on demand', () => {
    draw(<ExtendsConvientComponent navigation={navigation} />)
    expect(tiles()).toHaveLength(6)
    fireEvent.click(screen.getByText('Xem thêm'))
    expect(tiles()).toHaveLength(7)
    expect(screen.getByText('MỚI')).toBeTruthy()
    fireEvent.click(screen.getByText('Rút gọn'))
    expect(tiles()).toHaveLength(6)
  })

  test('tell a downloaded module where to begin, and open once when pressed twice', () => {
    draw(<ExtendsConvientComponent navigation={navigation} />)
    const gifts = screen.getByLabelText('Quà của tôi')
    fireEvent.click(gifts)
    fireEvent.click(gifts)
    expect(navigation.navigate.mock.calls).toEqual([['GiftScreen']])
    expect(app.state().notifiReducer.content).toEqual({ screenName: 'GiftScreen' })
  })

  test('show how many gifts wait, but not while the tour explains them', () => {
    draw(<ExtendsConvientComponent navigation={navigation} countAvailableGift={100} />)
    const badge = () => within(screen.getByLabelText('Quà của tôi')).queryByText('99+')
    expect(badge()).toBeTruthy()
    act(() => void app.dispatch(nextTourGuide('2')))
    expect(badge()).toBeNull()
    act(() => changeScreen('Profile', 'Home')(app.dispatch))
    expect(badge()).toBeTruthy()
  })
})

const banner = (bannerID: number, more = {}) => ({
  bannerID,
  link: `https://shop.example/${bannerID}`,
  image: `https://shop.example/${bannerID}.png`,
  ...more,
})
const answerWith =
  (bannerResponses: unknown) =>
  ({ operation }: Sent) => ({
    body: { data: { [operation]: { isError: false, message: '', bannerResponses } } },
  })

describe('the slides', () => {
  const seen = () =>
    track.mock.calls.map(([event, properties]) => [event, (properties as { bannerID: number }).bannerID])
  let track: jest.SpyInstance<void, [string, object?]>
  beforeEach(() => {
    track = jest.spyOn(eventsTracker, 'track').mockImplementation(() => {})
    jest.useFakeTimers()
  })
  afterEach(() => jest.useRealTimers())
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))

  test('turn every three seconds, from the last to the first', async () => {
    const sent = serve(answerWith([banner(1), banner(2), banner(3)]))
    draw(<FixedBanner />)
    await pass(100)
    expect(JSON.parse(sent[0].body).variables).toEqual({ placeId: '8078' })
    expect(seen()).toEqual([['view_banner', 1]])
    await pass(3500)
    expect(seen()).toHaveLength(2)
    await pass(3000)
    await pass(3000)
    expect(seen().map(([, id]) => id)).toEqual([1, 2, 3, 1])
  })

  test('stand still while another screen covers them or the app is in the background', async () => {
    let tell: Parameters<typeof appState.subscribe>[0] = () => {}
    jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
      tell = listener
      return () => {}
    })
    serve(answerWith([banner(1), banner(2)]))
    draw(<FixedBanner />)
    await pass(100)
    act(() => changeScreen('Profile', 'Home')(app.dispatch))
    await pass(20_000)
    act(() => changeScreen('Home', 'Profile')(app.dispatch))
    act(() => tell('background'))
    await pass(20_000)
    expect(seen()).toEqual([['view_banner', 1]])
    act(() => tell('active'))
    await pass(3500)
    expect(seen()).toHaveLength(2)
  })

  test('leave no trace when there are none', async () => {
    serve(answerWith(null))
    const { container } = draw(<FixedBanner />)
    await pass(100)
    expect(container.textContent).toBe('')
    expect(screen.queryAllByRole('link')).toEqual([])
  })
})

describe('a top banner', () => {
  async function press(link: string, description = '') {
    serve(answerWith([banner(9, { placeID: '0', companyName: 'Pellora', content: '', link, description })]))
    const open = jest.spyOn(links, 'open').mockResolvedValue()
    draw(<HomeTopBanner />)
    fireEvent.click(await screen.findByRole('link'))
    await act(async () => {
      await new Promise((resolve) => setTimeout(resolve, 20))
    })
    return open.mock.calls.flat()
  }
  const page = 'https://shop.example/offer'

  test.each([
    ['a page', page, '', [page]],
    ['a screen of this app', 'vudiver://vudiver/trackorder', page, ['vudiver://vudiver/trackorder']],
    ['a page in place of a screen that only newer apps have', 'vudiver://vudiver/newgame', page, [page]],
    ['nothing for such a screen without a page', 'vudiver://vudiver/newgame', '', []],
    ['nothing that runs code', 'javascript:alert(1)', page, []],
  ])('opens %s', async (_case, link, description, opened) => {
    expect(await press(link, description)).toEqual(opened)
  })
})

test('a seasonal gift without a card opens no empty page', async () => {
  const [onSeen, onGone] = [jest.fn(), jest.fn()]
  const program = { popupId: 1, popupProgramId: 1, popupCustomerId: 1, listAttributes: [] }
  draw(<ChristmasInvitation program={program} onSeen={onSeen} onGone={onGone} />)
  fireEvent.click(await screen.findByRole('button', { name: 'Mở quà' }))
  expect([onSeen, onGone].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
})
