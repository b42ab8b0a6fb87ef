import { type DocumentNode, parse } from 'graphql'
import { constants } from '@/foundation/constants/app'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { mutations, queries } from '@/network/graphql'
import type { GraphqlDocument } from '@/network/graphql/documentTypes'
import { graphqlBase } from '@/network/graphqlBase'
import { serve } from '@/testing/fakeServer'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/foundation/logging/logger', () => ({ LoggerWSInfo: jest.fn() }))

const list = parse('query getList($page: Int) { getList(page: $page) { id } }')

const API = 'VUDIVER_GRAPHQL_API'
const getList = { code: 200, name: 'getList', input_request: { page: 2 } }

async function send(document: GraphqlDocument | DocumentNode = list) {
  await graphqlBase('query', document, { page: 2 }).catch(() => {})
  return jest.mocked(LoggerWSInfo).mock.calls
}

describe('a live build logs', () => {
  beforeEach(() => {
    jest.replaceProperty(constants, 'ISLIVE', true)
  })

  test('what was asked and answered', async () => {
    serve(() => ({ body: { data: { getList: { id: 1 } } } }))
    expect(await send()).toEqual([
      [API, { ...getList, data: { id: 1 }, error: undefined, duration: expect.any(Number) }],
    ])
  })

  test('every attempt that ends with an error, apart from the others', async () => {
    serve(() => ({ body: { data: null, errors: [{ message: 'no' }] } }))
    const record = expect.objectContaining({ ...getList, data: null, error: { message: 'no' } })
    expect(await send()).toEqual(Array(4).fill([`${API}_ERROR`, record]))
  })

  test.each([
    queries.get_userInfo,
    queries.getCodeCard,
    queries.getGiftPrivateLinkById,
    queries.getMyGiftCustomer,
    queries.getDetailMyGiftCustomer,
    mutations.configGiftService,
    mutations.doAcceptPopupGift,
    mutations.doBatchAcceptPopupGift,
  ])('nothing of $key, which is personal or worth money', async (document) => {
    serve(({ operation }) => ({ body: { data: { [operation]: { id: 1 } } } }))
    expect(await send(document)).toEqual([[API, expect.objectContaining({ data: null })]])
  })
})

test('other builds log no answers', async () => {
  serve(() => ({ body: { data: { getList: { id: 1 } } } }))
  expect(await send()).toEqual([])
})
