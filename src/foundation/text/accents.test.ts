import { deviceInfo } from '@/platform/deviceInfo'
import { withRoomForAccents } from './accents'

test('a text that is cut off shows both accents of capital letters, and stands where it stood', () => {
  const title = { fontSize: 19, lineHeight: 23, marginVertical: 4 }
  const roomy = { ...title, marginTop: 1, paddingTop: 3 }
  expect(withRoomForAccents(title, 1)).toEqual(roomy)
  expect(withRoomForAccents(title)).toBe(title)
  jest.replaceProperty(deviceInfo, 'os', 'android')
  expect(withRoomForAccents(title)).toEqual(roomy)
  for (const enough of [{ lineHeight: 30 }, { paddingVertical: 3 }]) {
    const style = { ...title, ...enough }
    expect(withRoomForAccents(style)).toBe(style)
  }
})
