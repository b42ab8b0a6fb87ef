import { createVerify, deteleVerify } from '@/features/account/requests/linkedApps'
import { deleteAccount } from '@/features/account/requests/settings'
import { updateDeleteAddress } from '@/features/addresses/requests/addresses'
import { get_userInfo } from '@/features/customer/requests/customer'
import { update_info_christmas } from '@/features/customer/requests/profileSave'
import { confirmGift } from '@/features/gifts/requests/giftWallet'
import { deleteNotifi } from '@/features/notifications/requests/notifications'
import type { AppThunk } from '@/features/slices'
import { ticketActions as complaints } from '@/features/support/requests/ticketActions'
import { mutations } from '@/network/graphql'
import { reachability } from '@/platform/reachability'
import { serve } from '@/testing/fakeServer'
import { type DemoApp, openDemoApp } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { giftsOf } from '../../../backend/gifts/wallet'
import { call, endingOf } from './call'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const answer = (createCheque: unknown, rest = {}) => ({ body: { data: { createCheque }, ...rest } })
const error = (message: string) => answer(null, { errors: [{ message }] })

test.each([
  ['done', 'what was asked for', answer({ isError: false })],
  ['refused', 'a refusal', answer({ isError: true, message: 'Không đủ điểm' })],
  ['refused', 'an error of the service', error('Không đủ điểm')],
  ['refused', 'no such address', { status: 404, body: 'Not found' }],
  ['empty', 'null', answer(null)],
  ['empty', 'nothing but nulls', answer({ isError: null, responseCheque: { points: null } })],
  ['lost', 'an error of a gateway', error('504 Gateway Timeout')],
  ['lost', 'a page of a gateway', { status: 502, body: '<html>' }],
  ['lost', 'half an answer', { body: '{"data":{"createChe' }],
  ['lost', 'no answer', new Error('Network request failed')],
  ['unsent', 'no connection', undefined],
])('%s: %s', async (ending, key, reply) => {
  const { dispatch } = openTestApp()
  const state = { ...(await reachability.fetch()), isConnected: reply !== undefined }
  jest.spyOn(reachability, 'fetch').mockResolvedValue(state)
  serve(() => reply ?? answer({ isError: false }))
  const document = mutations.createSEC
  const landed = async () => undefined
  const outcome = await dispatch(
    call({ document, variables: { points: '1' }, at: 'createCheque', key, landed }),
  )
  expect(endingOf(outcome.error)).toBe(ending)
})

const ticket = { _data: { content: 'Giao hàng chậm', medias: [], topicId: 1, partnerID: 8 } }
const form = { birthday: '1990-01-01T00:00:00' }
const claim = () => async () => ({ data: true })
const changes: [field: string, act: (app: DemoApp) => AppThunk<Promise<{ data?: unknown }>>][] = [
  [
    'configGiftService',
    ({ backend }) => {
      const gifts = giftsOf([...backend.world.customers.values()][0])
      return confirmGift(gifts.find(({ group }) => group === 'giftConfirming')?.id ?? 0)
    },
  ],
  ['createVerifiedApp', () => createVerify({ appID: 'mirexa', imei: '', description: '' })],
  ['removeVerifiedAppByID', () => deteleVerify({ id: 'pimora' })],
  ['updateStatusFeedBack', () => complaints.deleteSuggestion([8001])],
  ['updateCustomerInfo', () => update_info_christmas({ form, saveProfile: true, claim })],
]

test.each(changes)(
  '%s, answered with nothing but nulls, counts as done only when it is',
  async (field, act) => {
    for (const isDone of [true, false]) {
      const { app, backend } = await openDemoApp()
      await app.dispatch(get_userInfo())
      await app.dispatch(complaints.sentCommentSuggestion(ticket))
      backend.lose(field, `{"data":{"${field}":{"isError":null}}}`, isDone)
      const { data } = await app.dispatch(act({ app, backend }))
      expect([backend.isLosing(), data !== undefined]).toEqual([false, isDone])
    }
  },
)

test.each([
  ...changes,
  ['updateDeleteShipAddress', () => updateDeleteAddress({ shipAddressId: '7003' })],
  ['deleteNotify', () => deleteNotifi([1])],
  ['removeCredentialVudiver', () => deleteAccount()],
] satisfies typeof changes)(
  '%s fails when also the look at the server brings nulls only',
  async (_field, act) => {
    const { app, backend } = await openDemoApp()
    await app.dispatch(get_userInfo())
    const change = act({ app, backend })
    serve(({ operation }) => ({ body: { data: { [operation]: { isError: null } } } }))
    expect((await app.dispatch(change)).data).toBeUndefined()
  },
)
