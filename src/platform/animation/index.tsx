import LottieView, { type AnimationObject } from 'lottie-react-native'
import { View } from 'react-native'
import type { AnimationProps, PrepareAnimations } from './types'

const FILL = { width: '100%', height: '100%' } as const

export function AnimationView({ source, style, loop = true, onFinish }: AnimationProps) {
  return (
    <View style={[FILL, style]} accessible={false} importantForAccessibility="no-hide-descendants">
      <LottieView
        source={source as AnimationObject}
        style={FILL}
        autoPlay
        loop={loop}
        onAnimationFinish={(isCancelled) => {
          if (!isCancelled) onFinish?.()
        }}
      />
    </View>
  )
}

export const prepareAnimations: PrepareAnimations = () => {}
