import { extractHost, getHostnameFromRegex, parseUrlParamsString } from './url'

test('parameters are read as written', () => {
  expect(parseUrlParamsString('vudiver://x?a=1&b=c%20d&a=2#e=3')).toEqual({ a: '2', b: 'c%20d' })
  expect(parseUrlParamsString('no parameters')).toEqual({})
  expect([undefined, '', 5].map(parseUrlParamsString)).toEqual([null, null, null])
})

test('hosts', () => {
  expect(extractHost('https://shop.example:8080/a//b')).toBe('shop.example')
  expect([extractHost('shop.example'), extractHost()]).toEqual([undefined, undefined])
  expect(getHostnameFromRegex('HTTPS://shop.example:8080?a=1')).toBe('shop.example:8080')
  expect(getHostnameFromRegex('ftp://shop.example')).toBeNull()
})
