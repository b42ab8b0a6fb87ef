import * as records from './records'

test('elements with the same key become one with the sum of their quantities', () => {
  const list = [
    { sku: 'a', name: 'Táo', quantity: 2 },
    { sku: 'b', name: 'Bơ', quantity: 1 },
    { sku: 'a', name: 'Táo đỏ', quantity: 3 },
  ]
  expect(records.groupElementArray(list, 'sku')).toEqual([
    { sku: 'a', name: 'Táo', quantity: 5, isTotal: 5 },
    { sku: 'b', name: 'Bơ', quantity: 1, isTotal: 1 },
  ])
  expect(list[0].quantity).toBe(2)
})

test('lists are cut, flattened and reordered', () => {
  expect(records.listToMatrix([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]])
  expect(records.flatten([1, [2, [3, [4]]]])).toEqual([1, 2, 3, 4])
  const list = ['a', 'b', 'c']
  records.move(list, 0, 2)
  expect(list).toEqual(['b', 'c', 'a'])
})

test('missing values have their stand-ins', () => {
  expect(records.validateObject({ a: 0 }, 'a', 1)).toBe(0)
  expect(records.validateObject({ a: null }, 'a', 1)).toBe(1)
  expect(records.validateObject(null, 'a')).toBe('')
  expect(records.getClientID([{ id: 7 }])).toBe(7)
  expect([[], [-1], undefined].map(records.getClientID)).toEqual([-1, -1, -1])
  expect(records.cloneArray(undefined)).toBeUndefined()
})
