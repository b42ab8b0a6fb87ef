import { theme } from '.'
import { mixinsFor } from './mixins'

const { Colors, Typography } = theme

test('the table of colours is complete and holds only colours', () => {
  expect(Object.keys(Colors)).toHaveLength(375)
  const isColor = /^(#[0-9A-F]{6}|rgba\(\d{1,3}, \d{1,3}, \d{1,3}, (0|0\.\d+)\))$/
  for (const value of Object.values(Colors).flatMap((entry) =>
    typeof entry === 'string' ? [entry] : Object.values(entry),
  ))
    expect(value).toMatch(isColor)
})

test('colours keep their values where the name suggests another', () => {
  expect(Colors).toMatchObject({
    YELLOW_FCCB2C: 'rgba(254, 201, 5, 0.8)',
    YELLOW_252: '#FCCB2C',
    COLOR_28A745: '#28A746',
    GAINSBORO_05: 'rgba(221, 221, 221, 0.2)',
    TRANSPARENT: 'rgba(0, 0, 0, 0)',
    GRAY191: '#E5E5E5',
  })
  expect(Colors.BLUE_GRADIENT_847_C).toHaveLength(17)
  expect(Colors.BLUE_GRADIENT_847_C.slice(0, 3)).toEqual(Colors.BLUE_GRADIENT_847)
  expect(Colors.GRAY_GADIENT).toHaveLength(14)
  expect(Colors.GRAY_GADIENT.slice(8)).toEqual(Colors.GRAY_GADIENT.slice(2, 8))
})

const device = (
  width: number,
  height: number,
  density: number,
  os: 'android' | 'ios' | 'web',
  { hasNotch = false, statusBarHeight = 0 } = {},
) =>
  mixinsFor({
    window: { width, height },
    statusBarHeight,
    roundToNearestPixel: (size) => Math.round(size * density) / density,
    os,
    hasNotch,
  })

const notched = device(375, 812, 3, 'ios', { hasNotch: true, statusBarHeight: 47 })
const large = device(414, 896, 2, 'ios', { hasNotch: true })
const android = device(360, 800, 3, 'android', { statusBarHeight: 24 })

test.each([
  ['notched: scale', notched.scale(16), 16],
  ['notched: vertical', notched.verticalScale(100), 90.333],
  ['notched: font by height', notched.getFontsByScreenHeight(16), 14],
  ['notched: half the height', notched.getScaleWithWidth(10), 5],
  ['large: unrounded', large.scaleSize(16), 17.664],
  ['large: scale', large.scale(16), 17.5],
  ['large: moderate', large.moderateScale(16), 16.75],
  ['large: vertical', large.verticalScale(100), 100.5],
  ['home button: vertical', device(375, 667, 2, 'ios').verticalScale(100), 82],
  ['android: scale', android.scale(10), 9.667],
  ['android: vertical', android.verticalScale(100), 95.667],
  ['on its side: vertical', device(812, 375, 3, 'ios', { hasNotch: true }).verticalScale(100), 100],
])('%s', (_name, value, expected) => {
  expect(value).toBeCloseTo(expected, 3)
})

test('pictures scale by both sides, by the window width, or by their width alone', () => {
  expect(notched.scaleImage(24, 20)).toEqual({ width: 24, height: 18 })
  expect(notched.scaleImage(24, 20, true)).toEqual({ width: 375, height: 18 })
  expect(notched.scaleImage(24, 20, false, true)).toEqual({ height: 24 })
})

test('sides that are left out take their values from the others, as in CSS', () => {
  const sides = (...given: [number, number?, number?, number?]) => Object.values(notched.margin(...given))
  expect([sides(8), sides(8, 4), sides(8, 4, 2)]).toEqual([
    [8, 8, 8, 8],
    [8, 4, 8, 4],
    [8, 4, 2, 4],
  ])
})

test('each platform gets the shadow that it understands', () => {
  const shadow = (mixins: typeof notched) =>
    mixins.generateBoxShadowStyle(undefined, 3, 'red', 0.25, null, 21, 'blue')
  expect(shadow(notched)).toEqual({
    shadowColor: 'red',
    shadowOffset: { width: 2, height: 3 },
    shadowOpacity: 0.25,
    shadowRadius: 8,
  })
  expect(shadow(android)).toEqual({ elevation: 21, shadowColor: 'blue' })
  expect(shadow(device(375, 812, 1, 'web'))).toBeUndefined()
})

test('text styles', () => {
  expect(Typography.H1).toEqual({
    fontSize: 93,
    fontFamily: 'Inter-Light',
    lineHeight: 113,
    letterSpacing: -2,
  })
  expect(Typography.BODY_2).toEqual({ fontSize: 14, fontFamily: 'Inter-Regular', lineHeight: 17 })
  expect(Typography.calLineHeight()).toBe(17)
})
