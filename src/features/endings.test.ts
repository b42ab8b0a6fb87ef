import { mutations } from '@/network/graphql'
import { reachability } from '@/platform/reachability'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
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
