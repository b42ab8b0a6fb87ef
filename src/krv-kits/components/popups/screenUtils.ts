import { deviceInfo } from '@/platform/deviceInfo'
import { Mixins } from '../theme/mixins'

const LONG_SIDE = 812

/** An iPhone without a home button. */
export const isIphoneX = (): boolean =>
  deviceInfo.os === 'ios' &&
  !deviceInfo.isPad &&
  !deviceInfo.isTV &&
  Math.max(Mixins.height, Mixins.width) >= LONG_SIDE

export const ifIphoneX = <Value>(value: Value, other: Value): Value => (isIphoneX() ? value : other)

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** A size that was drawn for a screen `base` wide. */
export const DynamicSize = (size: number, width?: number, base = 375): number =>
  Math.round((size * (width || Mixins.width)) / base)

const HOME_INDICATOR = 34

export const ScreenUtils = {
  isIphoneX,
  ifIphoneX,
  getPaddingBottomIphoneX: () => ifIphoneX(HOME_INDICATOR, 0),
}
