import { storage } from '@/foundation/storage/storage'
import { ANH, openDemoApp } from '@/testing/localBackend'
import { getHotlineListAndSubscribers } from './audioCall'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

test('the call account is loaded with the hotlines, and forgotten once the call centre has closed it', async () => {
  const { app, backend } = await openDemoApp()
  const state = () => app.state().audioCallReducer
  const stored = () => storage.getSItem('SUBCRIBER_USER')

  backend.network.isDown = true
  await app.dispatch(getHotlineListAndSubscribers())
  expect([state().subscriber, state().hotlineList]).toEqual(['loading', []])

  backend.network.isDown = false
  await app.dispatch(getHotlineListAndSubscribers())
  const account = { name: expect.stringMatching(/^kh/), password: expect.any(String) }
  expect(state().subscriber).toEqual(account)
  expect(JSON.parse((await stored()) ?? '')).toEqual(account)
  expect(state().hotlineList.map(({ phone }) => phone)).toEqual([
    '18000001',
    '18000002',
    '18000003',
    '18000004',
  ])
  expect(state().suggestionHotlineList).toHaveLength(3)

  await backend.scenario('no-call-account', { phone: ANH })
  await app.dispatch(getHotlineListAndSubscribers())
  expect([state().subscriber, await stored()]).toEqual([null, ''])
})
