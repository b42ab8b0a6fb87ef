import { convertNumberToPointString, docso, formatDisplayPoint, formatMoney } from './number'

test.each([
  [0, 'không'],
  [10, ' mười'],
  [11, ' mười một'],
  [15, ' mười năm'],
  [21, ' hai mươi mốt'],
  [25, ' hai mươi lăm'],
  [105, ' một trăm lẻ năm'],
  [1005, ' một nghìn không trăm lẻ năm'],
  [1_000_000, ' một triệu'],
  [2_001_000, ' hai triệu không trăm lẻ một nghìn'],
  [1_000_000_005, ' một tỷ không trăm lẻ năm'],
  [1_200_000_000, ' một tỷ hai trăm triệu'],
  [-1, ''],
  [Number.NaN, ''],
])('%d in words', (value, words) => {
  expect(docso(value)).toBe(words)
})

test.each<[unknown, string]>([
  [1500, 'Một nghìn năm trăm điểm'],
  ['1.500', 'Một nghìn năm trăm điểm'],
  [0, 'Không điểm'],
  [-1, ''],
  ['', ''],
  ['abc', ''],
  [null, ''],
])('%j as points in words', (value, words) => {
  expect(convertNumberToPointString(value)).toBe(words)
})

test('money', () => {
  expect([0, 1_000_000, -1500, 999.5, 'abc'].map((amount) => formatMoney(amount))).toEqual([
    ...['0₫', '1.000.000₫', '-1.500₫', '1.000₫', '0₫'],
  ])
  expect(formatMoney(7654.5, 2, ',', '.')).toBe('7.654,50₫')
  expect(formatMoney(1, 1000)).toBeUndefined()
})

test('points and prices', () => {
  expect(formatDisplayPoint(1500, '')).toBe('1.500')
  expect(formatDisplayPoint('2000')).toBe('2.000₫')
  expect(formatDisplayPoint(null)).toBe('')
})
