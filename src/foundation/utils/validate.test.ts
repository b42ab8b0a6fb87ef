import * as v from './validate'

class Customer {}

test.each<[name: string, value: unknown, holds: string[]]>([
  ['absent', undefined, ['IsEmptyString', 'IsEmptyObject', 'isEmpty']],
  ['an empty text', '', ['isString', 'IsEmptyString', 'IsEmptyObject', 'isEmpty']],
  ['a number', 5, ['isNumber', 'IsEmptyString', 'IsEmptyObject', 'isEmpty']],
  ['NaN', Number.NaN, ['isInstanced', 'IsEmptyString', 'IsEmptyObject', 'isEmpty']],
  ['an empty list', [], ['isArray', 'IsEmptyArray', 'IsEmptyString', 'IsEmptyObject', 'isEmpty']],
  ['an empty record', {}, ['isObject', 'isEmptyObject', 'IsEmptyString', 'IsEmptyObject', 'isEmpty']],
  ['a record', { a: 1 }, ['isObject', 'IsEmptyString']],
  ['a date', new Date(), ['isInstanced', 'IsEmptyString', 'IsEmptyObject', 'isEmpty']],
  ['an instance', new Customer(), ['isInstanced', 'IsEmptyString', 'IsEmptyObject', 'isEmpty']],
])('%s is of the right kinds', (_, value, holds) => {
  const { isObject, isArray, isString, isNumber, isInstanced } = v
  const { IsEmptyString, IsEmptyArray, IsEmptyObject, isEmptyObject, isEmpty } = v
  const checks = {
    ...{ isObject, isArray, isString, isNumber, isInstanced },
    ...{ IsEmptyString, IsEmptyArray, IsEmptyObject, isEmptyObject, isEmpty },
  }
  const found = Object.entries(checks).filter(([, check]) => check(value))
  expect(found.map(([name]) => name).sort()).toEqual([...holds].sort())
})

test('a property counts only when it is the record’s own and set', () => {
  expect(v.hasProperty({ a: 0 }, 'a')).toBe(true)
  expect(v.hasProperty({ a: null }, 'a')).toBe(false)
  expect(v.hasProperty({}, 'toString')).toBe(false)
  expect(v.hasProperty(null, 'a')).toBe(false)
})

test('deep equality ignores the order of keys, JSON equality does not', () => {
  const a = { list: [1, { at: new Date(5) }], name: 'An' }
  const b = { name: 'An', list: [1, { at: new Date(5) }] }
  expect([v.isEqual(a, b), v.compareObj(a, b)]).toEqual([true, false])
  expect(v.isEqual(a, { ...b, list: [1, { at: new Date(6) }] })).toBe(false)
  expect(v.isEqual({ a: undefined }, { b: undefined })).toBe(false)
  expect(v.isEqual([], {})).toBe(false)
})

test('JSON counts only when it holds something', () => {
  expect(['{"a":1}', '[]', 'null', '0', '""', 'abc', ''].map(v.isJSON)).toEqual([
    ...[true, true],
    ...[false, false, false, false, false],
  ])
})

test('only failures on the way to the server are network failures', () => {
  expect([1400, 1408, 500, undefined].map((code) => v.checkErrorNetwork({ code }))).toEqual([
    true,
    true,
    false,
    false,
  ])
})
