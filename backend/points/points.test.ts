/** @jest-environment node */
import { createCipheriv, pbkdf2Sync } from 'node:crypto'
import { totp } from '@/krv-sdk/metric/totp'
import { call, type Phone, signIn, startPhone } from '../testing'

const PHONE = '0901234567'
const BALANCE =
  'query getTotalPointByCustomer { getTotalPointByCustomer { pointByCustomer { usablePoint pendingPoint } } }'

const balanceOf = async (phone: Phone) =>
  (await call(phone, BALANCE)).data.getTotalPointByCustomer.pointByCustomer

async function sell(phone: Phone, scanned: string) {
  const answer = await phone.server.inject({
    method: 'POST',
    url: '/dev/till',
    payload: { scanned, amount: 250_000 },
  })
  return answer.statusCode
}

let phone: Phone
beforeEach(async () => {
  phone = startPhone()
  await signIn(phone)
})

test('the till takes an identifier for a minute, as barcode, as QR code and typed; the balance rises', async () => {
  const { createIdentity } = (await call(phone, 'mutation { createIdentity { identifier datas expired } }'))
    .data
  const { identifier, datas, expired } = createIdentity
  expect(expired).toBe(60_000)
  for (const shown of [`STOTP:${PHONE}:${identifier}`, `${PHONE} ${identifier}`, datas])
    expect(await sell(phone, shown)).toBe(200)
  expect((await balanceOf(phone)).usablePoint).toBe(1_234_567 + 3 * 2500)

  phone.clock.now += 60_000
  for (const shown of [`STOTP:${PHONE}:${identifier}`, datas]) expect(await sell(phone, shown)).toBe(404)
})

test('the till takes the codes that the app makes without a connection, until their time is over', async () => {
  const { now } = phone.clock
  const code = `STOTP:${PHONE}:${totp({ key: phone.deviceToken, time: now, digits: 4, period: 60 })}`
  const { VALUE_SALT, INIT_VECTOR } = phone.server.world.settings
  const qrCodeWith = (secret: string) => {
    const key = pbkdf2Sync(secret, VALUE_SALT, 65_536, 32, 'sha1')
    const cipher = createCipheriv('aes-256-cbc', key, Buffer.from(INIT_VECTOR, 'hex'))
    const text =
      cipher.update(`IDENTITY_EXPIRED:${now + 60_000}:${PHONE}`, 'utf8', 'base64') + cipher.final('base64')
    return Buffer.from(`SELF,${PHONE},${text}`).toString('base64')
  }
  expect(await sell(phone, code)).toBe(200)
  expect(await sell(phone, qrCodeWith(phone.deviceToken))).toBe(200)
  expect(await sell(phone, qrCodeWith('another phone'))).toBe(404)

  phone.clock.now += 120_000
  expect(await sell(phone, code)).toBe(404)
  expect(await sell(phone, qrCodeWith(phone.deviceToken))).toBe(404)
})

test('a customer who wants to be asked gets the points only after accepting them, and only once', async () => {
  await call(phone, 'mutation { putConfigData(inputRequest: { isAccepPoint: false }) { isError } }')
  const { pendingPoint } = await balanceOf(phone)
  const { identifier } = (await call(phone, 'mutation { createIdentity { identifier } }')).data.createIdentity
  await sell(phone, `${PHONE} ${identifier}`)
  expect(await balanceOf(phone)).toEqual({ usablePoint: 1_234_567, pendingPoint: pendingPoint + 2500 })

  const list = `query ($size: Int!) { getListNotifyByCustomer(pageNumber: 0, pageSize: $size, lastID: -1) {
    dataNotifyByCustomer { listDataNotify { id dataExtraJson { entryKey } } } } }`
  const [notice] = (await call(phone, list, { size: 1 })).data.getListNotifyByCustomer.dataNotifyByCustomer
    .listDataNotify
  const accept = `mutation ($key: String!, $id: Int!) { doAccessPoint(entryKey: $key, idNotify: $id) {
    applyPointReponse { status } } }`
  const variables = { key: notice.dataExtraJson.entryKey, id: notice.id }
  const statusOf = async () =>
    (await call(phone, accept, variables)).data.doAccessPoint.applyPointReponse.status
  expect(await statusOf()).toBe('KRV001')
  expect(await statusOf()).not.toBe('KRV001')
  expect(await balanceOf(phone)).toEqual({ usablePoint: 1_234_567 + 2500, pendingPoint })
})

test.each([
  ['DUNG01', 'vudiver.product.your.order.has.been.accumulate'],
  ['HETHAN', 'auth.idenfify.code.error.expired'],
  ['KHAC01', 'auth.idenfify.code.error.notmatched'],
  ['XXXXXX', 'auth.idenfify.code.error.notfound'],
  ['QUET01', 'error.accumulate.point.by.identifierCode'],
])('the invoice code %s earns nothing', async (identifier, reason) => {
  const earn = `mutation ($identifier: String!) { createAccumulatePoint(baseQRCode: "", identifier: $identifier,
    saleOrderID: "", deviceName: "") { statusAccumulate { status point } } }`
  expect((await call(phone, earn, { identifier })).error_description).toBe(reason)
  expect(
    (await call(phone, earn, { identifier: 'DIEM01' })).data.createAccumulatePoint.statusAccumulate,
  ).toEqual({
    status: 1,
    point: 15_000,
  })
  expect((await balanceOf(phone)).usablePoint).toBe(1_234_567 + 15_000)
})
