/** The animation library, for modules that move things with the finger. */
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated'

export { Animated }
export const AnimatedProps = { Extrapolate: Extrapolation, interpolate, useAnimatedStyle, useDerivedValue }
