import { setCustomError } from '@/network/errors'
import { countWords, failureOf, linkOf } from './reviewRules'

test.each([
  ['22', '11, 22', 'a,b', 'b'],
  ['11', '11,22', 'a', 'a'],
  ['22', '11,22', 'a', undefined],
  ['33', '11,22', 'a,b', undefined],
  ['11', '11,22', undefined, undefined],
])('the link of product %s among %j and %j is %j', (id, ids, links, link) => {
  expect(linkOf(id, ids, links)).toBe(link)
})

test.each([
  ['', 0],
  ['  \n', 0],
  ['Tốt', 1],
  [' Âm  trong,\nđeo êm ', 4],
])('%j has %i words', (text, count) => {
  expect(countWords(text)).toBe(count)
})

test.each([
  [-1, 'Timeout exceeded', 'Kết nối tạm gián đoạn. Vui lòng thử lại!', true],
  [1408, 'x', 'Kết nối tạm gián đoạn. Vui lòng thử lại!', true],
  [1009, 'x', 'Lỗi Upload hình', true],
  [-2, 'x', 'Đánh giá của bạn trùng thông tin với đánh giá trước đó. Vui lòng sửa lại hoặc bỏ qua!', false],
  [1400, 'Vui lòng kiểm tra mạng', 'Vui lòng kiểm tra mạng', false],
])(
  'a failure with the code %i says so, and can be sent again as it is: %4$s',
  (code, reason, text, canResend) => {
    expect(failureOf(setCustomError(code, reason, reason))).toMatchObject({ text, canResend })
  },
)
