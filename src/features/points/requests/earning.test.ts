import { waitFor } from '@testing-library/react'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { createAccumulatePoint, createCheckIn } from './actionEarnPoint'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const UNKNOWN = '[ERR_104] Tiến trình tích điểm lỗi chưa xác định. Vui lòng thử lại sau ít phút!'
const answer = (field: string, value: unknown) => ({ body: { data: { [field]: value } } })
const earned = (value: unknown) => answer('createAccumulatePoint', value)

async function send(thunk: ReturnType<typeof createAccumulatePoint>) {
  const app = openTestApp()
  await app.dispatch(thunk)
  return app.state().earnPointReducer
}

test.each([
  [{ status: 1, point: 150, pendingTime: 48 }, 150, 48],
  [{ status: '1' }, 0, 24],
])('accepted with %j', async (statusAccumulate, pointAdded, pendingTime) => {
  const sent = serve(() => earned({ isError: false, statusAccumulate }))
  const { earnPoint } = await send(createAccumulatePoint('', 'AB12CD', 'SO1'))
  expect(JSON.parse(sent[0].body).variables).toEqual({
    baseQRCode: '',
    identifier: 'AB12CD',
    saleOrderID: 'SO1',
    deviceName: '',
  })
  expect(earnPoint).toMatchObject({
    isCreatingPoint: false,
    isSuccessCreatePoint: true,
    pointAdded,
    pendingTime,
  })
})

const WRONG_SCAN = 'Mã QR Code không đúng!\nHãy kiểm tra và quét lại.'
const WRONG_TYPED = 'Mã xác thực không đúng!\nHãy kiểm tra và nhập lại.'
const refused = (key: string) => ({ status: 400, body: { error: 'x', error_description: key } })
const failed = (message: string) => ({ body: { data: null, errors: [{ message }] } })

test.each([
  [
    'nothing',
    earned(null),
    '[ERR_100] Lỗi quét mã tích điểm, Vui lòng thử lại!',
    '[ERR_100] Lỗi nhập mã tích điểm, Vui lòng thử lại!',
  ],
  ['an error', earned({ isError: true }), `[ERR_101] ${WRONG_SCAN}`, `[ERR_101] ${WRONG_TYPED}`],
  ['an error with a text', earned({ isError: true, messageDetail: 'Hết hạn' }), 'Hết hạn', 'Hết hạn'],
  ['no status', earned({ isError: false }), `[ERR_102] ${WRONG_SCAN}`, `[ERR_102] ${WRONG_TYPED}`],
  [
    'another status',
    earned({ statusAccumulate: { status: 2 } }),
    `[ERR_103] ${WRONG_SCAN}`,
    `[ERR_103] ${WRONG_TYPED}`,
  ],
  [
    'a known key',
    refused('auth.idenfify.code.error.expired'),
    'Mã QRcode đã hết hạn. Vui lòng kiểm tra lại.',
    'Mã xác thực đã hết hạn. Vui lòng kiểm tra lại.',
  ],
  [
    'a known key as a GraphQL error',
    failed('vudiver.product.your.order.has.been.accumulate'),
    'Mã xác thực này đã được sử dụng.',
    'Mã xác thực này đã được sử dụng.',
  ],
  ['an unknown key', refused('other'), UNKNOWN, UNKNOWN],
  ['an unknown key as a GraphQL error', failed('vudiver.product.other'), UNKNOWN, UNKNOWN],
])(
  'the service answers %s: whoever scanned and whoever typed read it in their words',
  async (_case, reply, scanned, typed) => {
    serve(() => reply)
    for (const [codes, text] of [
      [['code', ''], scanned],
      [['', 'code'], typed],
    ] as const) {
      const { earnPoint } = await send(createAccumulatePoint(...codes))
      expect(earnPoint).toMatchObject({
        isCreatingPoint: false,
        isErrorCreatePoint: true,
        errorObj: { errorReason: text },
      })
    }
  },
)

test('a second attempt shows the points of the first one, whose answer was lost', async () => {
  const app = openTestApp()
  const points = answer('getTotalPointByCustomer', { pointByCustomer: { totalPoint: 150 } })
  const used = refused('vudiver.product.your.order.has.been.accumulate')
  serve(({ operation }) => (operation === 'createAccumulatePoint' ? used : points))
  await app.dispatch(createAccumulatePoint('', 'AB12CD'))
  await waitFor(() => expect(app.state().userReducer.userInfo.point.totalPoint).toBe(150))
})

test('without a code nothing is sent', async () => {
  const sent = serve(() => earned(null))
  const { earnPoint } = await send(createAccumulatePoint())
  expect(sent).toEqual([])
  expect(earnPoint).toMatchObject({ isErrorCreatePoint: true, errorObj: { code: -1, errorReason: UNKNOWN } })
})

test.each([
  ['the server', () => failed('vudiver.product.other')],
  ['a lost connection', () => new Error('Network request failed')],
])('a check-in shows no technical words of %s either', async (_name, reply) => {
  serve(reply)
  const { earnPoint } = await send(createCheckIn('EVENT1'))
  expect(earnPoint).toMatchObject({ isErrorCreatePoint: true, errorObj: { errorReason: UNKNOWN } })
})

const NO_CHECK_IN = {
  isErrorCreatePoint: true,
  errorObj: { errorReason: '[ERR_100] Lỗi quét mã check in, Vui lòng thử lại!' },
}
test.each([
  [
    'EVENT1',
    { isError: false, messageDetail: 'Chào mừng' },
    { isSuccessCreatePoint: true, errorObj: { code: 200, errorReason: 'Chào mừng' } },
  ],
  [
    'EVENT1',
    { isError: true },
    { isErrorCreatePoint: true, errorObj: { errorReason: `[ERR_101] ${WRONG_SCAN}` } },
  ],
  ['EVENT1', null, NO_CHECK_IN],
  ['EVENT1', { isError: null, messageDetail: null }, NO_CHECK_IN],
  [
    '',
    null,
    { isErrorCreatePoint: true, errorObj: { errorReason: 'QR Code hiện tại đang rỗng, Vui lòng thử lại!' } },
  ],
])('checking in with "%s", answered %j', async (code, value, expected) => {
  serve(() => answer('vudiverEventPreOrder', value))
  const { earnPoint } = await send(createCheckIn(code))
  expect(earnPoint).toMatchObject(expected)
})
