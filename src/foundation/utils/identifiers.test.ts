import { guid, isNewerThan, makeid, needUpdateVersion, stringToUuid } from './identifiers'

test('a device always gets the same identifier', () => {
  expect(stringToUuid('abcdef0123456789')).toBe('abcdef01-3456-49ab-def0-23456789abcd')
  expect(stringToUuid('abcdef01-23456789')).toBe('abcdef01-3456-49ab-def0-23456789abcd')
  // Only its first hyphen is dropped.
  expect(stringToUuid('gh-ij-kl')).toBe('ghij-klg-ij-k-4hij-klgh-j-klghij-klg')
})

test('random identifiers have their layout', () => {
  const ids = Array.from({ length: 50 }, guid)
  for (const id of ids) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/)
  expect(new Set(ids).size).toBe(50)
  expect(makeid()).toMatch(/^[A-Za-z\d]{4}$/)
})

test.each([
  ['1.9.0', '1.10.0', true],
  ['1.10.0', '1.9.0', false],
  ['1.2', '1.2.1', true],
  ['1.2.1', '1.2', false],
  ['1.2', '1.2', false],
])('version %s against %s in the store needs an update: %s', (current, latest, expected) => {
  expect(needUpdateVersion(current, latest)).toBe(expected)
})

test('the text comparison of versions', () => {
  expect(isNewerThan('1.10', '1.9')).toBe(false)
  expect(isNewerThan('1.2.1', '1.2')).toBe(true)
  expect(isNewerThan('1.2', '1.2')).toBe(false)
})
