import { mixinsFor } from '@/foundation/theme/mixins'
import { addAlphaToHexColor, QuorloColor, ThemeQuorlo, ThemeTms, ThemeYelfo } from '.'
import { Mixins } from './mixins'

const android = mixinsFor(
  {
    window: { width: 360, height: 780 },
    statusBarHeight: 24,
    roundToNearestPixel: (size) => Math.round(size * 3) / 3,
    os: 'android',
    hasNotch: false,
  },
  412,
)

test.each([
  ['scale', android.scale(16), 14],
  ['verticalScale', android.verticalScale(16), 15],
  ['moderateScale', android.moderateScale(16), 15],
  ['scaleSize', android.scaleSize(18), 15.728],
  ['getScaleWithWidth', android.getScaleWithWidth(100), 48.03],
])('%s counts from a frame 412 wide', (_name, value, expected) => {
  expect(value).toBeCloseTo(expected, 2)
  expect(android.scaleImage(32, 32)).toEqual({ width: 28, height: 30 })
  expect(Mixins.scaleSize(412)).toBeCloseTo(Mixins.width)
})

test.each([
  [0.5, '80'],
  [undefined, 'FF'],
  [0, 'FF'],
  [2, 'FF'],
  [-1, '00'],
  [0.02, '05'],
])('an alpha of %s appends %s', (alpha, byte) => {
  expect(addAlphaToHexColor('#102030', alpha)).toBe(`#102030${byte}`)
})

test('each theme has all its colours', () => {
  const count = (theme: object) => Object.keys(theme).length
  expect([ThemeTms, ThemeYelfo, ThemeQuorlo, QuorloColor].map(count)).toEqual([39, 18, 16, 245])
  const { default: palette, ...named } = QuorloColor
  expect(palette).toBe(ThemeQuorlo)
  const wrong = Object.entries(named).filter(
    ([, color]) => !/^(#[\da-f]{3}([\da-f]{3})?|rgba?\([\d., ]+\))$/i.test(color),
  )
  expect(wrong).toEqual([])
})
