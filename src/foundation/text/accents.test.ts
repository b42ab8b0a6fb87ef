import { withRoomForAccents } from './accents'

test('a text that is cut off shows both accents of capital letters, and stands where it stood', () => {
  const title = { fontSize: 19, lineHeight: 23, marginVertical: 4 }
  expect(withRoomForAccents(title, 1)).toEqual({ ...title, marginTop: 1, paddingTop: 3 })
  expect(withRoomForAccents(title)).toBe(title)
  const roomy = { fontSize: 14, lineHeight: 21 }
  expect(withRoomForAccents(roomy, 2)).toBe(roomy)
})
