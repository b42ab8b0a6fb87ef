import { deviceInfo } from '@/platform/deviceInfo'
import { screen } from '@/platform/screen'
import type { Size } from '@/platform/screen/types'

/** The frame for which the app's screens are drawn. */
const DESIGN_WIDTH = 375
const DESIGN_HEIGHT = 812
/** Notch, status bar and home indicator of an iPhone without a home button. */
const IOS_INSET = 78

type Device = {
  window: Size
  statusBarHeight: number
  roundToNearestPixel(size: number): number
  os: 'android' | 'ios' | 'web'
  hasNotch: boolean
}

/** The sizes are read once: a later rotation does not change them. */
export function mixinsFor(
  { window, statusBarHeight, roundToNearestPixel, os, hasNotch }: Device,
  designWidth = DESIGN_WIDTH,
) {
  const { width, height } = window
  const statusInset = width > height ? 0 : os === 'ios' ? IOS_INSET : statusBarHeight
  const hasInset = os === 'android' || (os === 'ios' && hasNotch)
  const usableHeight = Math.max(width, height) - (hasInset ? statusInset : 0)

  const scaleSize = (size: number) => (width / designWidth) * size
  const scale = (size: number) => roundToNearestPixel(scaleSize(size))
  const scaleHeight = (size: number) => (usableHeight / DESIGN_HEIGHT) * size

  return {
    width,
    height,
    scaleSize,
    scale,
    verticalScale: (size: number) => roundToNearestPixel(scaleHeight(size)),
    moderateScale: (size: number, factor = 0.5) => size + (scale(size) - size) * factor,
    scaleFont: (size: number) => size,
    getFontsByScreenHeight: (size: number, designHeight = DESIGN_HEIGHT) =>
      Math.round((size * usableHeight) / designHeight),
    /** By half the window height, its name notwithstanding. */
    getScaleWithWidth: (size: number) => (size * height) / DESIGN_HEIGHT / 2,

    /** With `isHeightFromWidth` the width stays unset: the picture finds it itself. */
    scaleImage(
      imageWidth: number,
      imageHeight: number,
      isFullWidth = false,
      isHeightFromWidth = false,
    ): { width?: number; height: number } {
      if (isFullWidth) return { width: Math.round(width), height: Math.round(scaleHeight(imageHeight)) }
      if (isHeightFromWidth) return { height: Math.round(scaleSize(imageWidth)) }
      return { width: Math.round(scaleSize(imageWidth)), height: Math.round(scaleHeight(imageHeight)) }
    },

    margin: (top: number, right = top, bottom = top, left = right) => ({
      marginTop: top,
      marginRight: right,
      marginBottom: bottom,
      marginLeft: left,
    }),
    padding: (top: number, right = top, bottom = top, left = right) => ({
      paddingTop: top,
      paddingRight: right,
      paddingBottom: bottom,
      paddingLeft: left,
    }),

    generateBoxShadowStyle(
      offsetWidth = 2,
      offsetHeight = 2,
      shadowColor?: string,
      shadowOpacity = 0.2,
      shadowRadius?: number | null,
      elevation?: number,
      androidShadowColor?: string,
    ) {
      if (os === 'android') return { elevation, shadowColor: androidShadowColor }
      if (os !== 'ios') return undefined
      return {
        shadowColor,
        shadowOffset: { width: offsetWidth, height: offsetHeight },
        shadowOpacity,
        shadowRadius: shadowRadius ?? 8,
      }
    },
  }
}

export const device: Device = {
  window: screen.window,
  statusBarHeight: screen.statusBarHeight,
  roundToNearestPixel: (size) => screen.roundToNearestPixel(size),
  os: deviceInfo.os,
  hasNotch: deviceInfo.hasNotch,
}

export const Mixins = mixinsFor(device)
