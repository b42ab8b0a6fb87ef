// The rules that phone and browser share.
import { bestLanguage } from './deviceInfo/language'
import { withoutBlanks } from './links/telephone'
import { paddingFor } from './map/margins'
import { scaledSize } from './photos/size'
import { readSettings } from './settings/env'
import { findCode } from './smsCode/digits'

test.each([
  ['Ma xac thuc cua ban la 123456. Co hieu luc trong 2 phut', '123456'],
  ['654321 la ma OTP', '654321'],
  ['Goi 19001234 de duoc ho tro, ma: 004400', '004400'],
  ['Don hang 1234567 da giao', undefined],
])('%s', (message, code) => expect(findCode(message)).toBe(code))

test.each([
  [['vi-VN'], 'vi'],
  [['fr-FR', 'en-GB'], 'en'],
  [['fr-FR'], undefined],
])('the first offered language of %j is %s', (tags, found) => {
  const wanted = tags.map((tag) => ({ tag, isRTL: false }))
  expect(bestLanguage(['en', 'vi', 'khm'], wanted)?.languageTag).toBe(found)
})

test.each([
  [
    { width: 720, height: 1080 },
    { width: 720, height: 540 },
  ],
  [
    { width: 720, height: 1080, mode: 'cover' as const },
    { width: 1440, height: 1080 },
  ],
  [
    { width: 4000, height: 4000, onlyScaleDown: true },
    { width: 2000, height: 1500 },
  ],
  [
    { width: 4000, height: 4000 },
    { width: 4000, height: 3000 },
  ],
])('a picture of 2000 x 1500 for %j', (box, size) =>
  expect(scaledSize({ width: 2000, height: 1500 }, box)).toEqual(size),
)

test('telephone numbers lose their blanks, other links keep theirs', () => {
  expect(withoutBlanks('tel:1900 00%2000')).toBe('tel:19000000')
  expect(withoutBlanks('https://zelvano.example/a%20b')).toBe('https://zelvano.example/a%20b')
})

test('addresses that begin with "/" lie on the host of the app, sockets too', () => {
  const { HOST, WS, PRODUCT_SERVICE } = readSettings('https://app.example')
  expect([HOST, WS, PRODUCT_SERVICE]).toEqual([
    'https://app.example/api/',
    'wss://app.example/ws/',
    'product-service',
  ])
})

test.each([
  [{ vertical: 260, horizontal: 140 }, 390, 844, { top: 260, bottom: 260, left: 136.5, right: 136.5 }],
  [{ vertical: 260, horizontal: 40 }, 320, 400, { top: 140, bottom: 140, left: 40, right: 40 }],
])('with margins of %j a map of %i x %i keeps room for what it shows', (margins, width, height, padding) =>
  expect(paddingFor(margins, { width, height })).toEqual(padding),
)
