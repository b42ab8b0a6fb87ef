import { readInvoiceCode } from './invoiceCode'

test.each([
  ['', 'A', 'A'],
  ['AB', 'AB_9đỜ', 'AB_9đỜ'],
  ['AB', 'ABÝ', 'ABÝ'],
  ['AB', 'ABý', 'AB'],
  ['AB', 'AB-', 'AB'],
  ['ABCDE', 'ABCDEFG', 'ABCDE'],
  ['', ' DIEM01\n', 'DIEM01'],
  ['A', '', ''],
])('"%s" becomes "%s": the field holds "%s"', (current, entered, expected) => {
  expect(readInvoiceCode(current, entered)).toBe(expected)
})
