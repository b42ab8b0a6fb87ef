import type { HttpRequest } from '@/platform/http/types'

const mockAnalytics = { logEvent: jest.fn(), logCampaign: jest.fn(), logScreenView: jest.fn() }
jest.mock('@/platform/analytics', () => ({ analytics: mockAnalytics }))

const mockHttp = jest.fn()
jest.mock('@/platform/http', () => ({ http: (request: HttpRequest) => mockHttp(request) }))

/** The environment is fixed when the app is built, so each build loads its own modules. */
async function build(environment: string): Promise<typeof import('./analytics')> {
  jest.resetModules()
  process.env.EXPO_PUBLIC_ENV = environment
  process.env.EXPO_PUBLIC_LOG_SERVICE_HOST = 'https://log.test'
  return import('./analytics')
}

const eventPosts = () => mockHttp.mock.calls.map(([{ url, body }]) => [url, JSON.parse(body)])
const settle = () => new Promise((resolve) => setTimeout(resolve, 10))

test.each([
  ['dev', 0, 0, 0],
  ['staging', 0, 0, 0],
  ['production', 2, 0, 1],
  ['live', 2, 1, 2],
])('a %s build sends %s events, %s screen views and %s posts', async (environment, events, views, posts) => {
  const { logEventGA, logEventBiometry, logScreenView, logEventTotp } = await build(environment)
  await logEventGA('game_luckyWheel', { userId: '1' })
  await logEventBiometry({ enable: true })
  await logScreenView('Home')
  await logEventTotp('click')
  await logEventTotp()
  await settle()
  expect(mockAnalytics.logEvent).toHaveBeenCalledTimes(events)
  expect(mockAnalytics.logScreenView).toHaveBeenCalledTimes(views)
  expect(mockHttp).toHaveBeenCalledTimes(posts)
})

test('a screen view carries titles, and goes to both services', async () => {
  const { logScreenView } = await build('live')
  await logScreenView('Home', 'DetailTicketSuggestion')
  await settle()
  const view = {
    screen_name: 'Trang chủ',
    screen_class: 'Home',
    prev_screen_name: 'DetailTicketSuggestion',
    prev_screen_class: 'DetailTicketSuggestion',
  }
  expect(mockAnalytics.logScreenView).toHaveBeenCalledWith(view)
  expect(eventPosts()).toEqual([
    [
      'https://log.test/api/v1/track/events',
      expect.objectContaining({ eventName: 'screen_view', properties: view }),
    ],
  ])
})

test('a campaign needs its source and its name', async () => {
  const { logEventCampaign } = await build('production')
  expect(await logEventCampaign({})).toBe('source empty')
  expect(await logEventCampaign({ source: 'host.test', medium: '' })).toBe('medium empty')
  expect(await logEventCampaign({ source: 'host.test' })).toBe('campaign empty')
  expect(mockAnalytics.logCampaign).not.toHaveBeenCalled()

  await logEventCampaign({ source: 'host.test', campaign: 'https://host.test/a' })
  expect(mockAnalytics.logCampaign).toHaveBeenCalledWith({
    source: 'host.test',
    medium: 'banner',
    campaign: 'https://host.test/a',
  })
})

test('a failing service never reaches the caller', async () => {
  const { logEventGA, logEventTotp } = await build('live')
  mockAnalytics.logEvent.mockImplementation(() => {
    throw new Error('not configured')
  })
  mockHttp.mockRejectedValue(new Error('Network request failed'))
  await expect(logEventGA('name')).resolves.toBeUndefined()
  await expect(logEventTotp('name')).resolves.toBeUndefined()
})
