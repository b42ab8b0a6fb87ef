import Animated, { cubicBezier as libraryCurve } from 'react-native-reanimated'
import type { MotionView as Contract, CubicBezier } from './types'

export const MotionView = Animated.View as unknown as Contract

export const cubicBezier: CubicBezier = libraryCurve
