import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { radius, shadow } from '@/foundation/theme/shape'
import { width } from '@/foundation/utils/device'
import { AnimationView } from '@/platform/animation'
import { BaseAnimatedView } from './BaseAnimatedView'

export type BlockUIProps = {
  show?: boolean
  textLoading?: string
  callBackActionFinish?: (isShown: boolean) => void
}

/** The loader that keeps every touch and the back key from the app. */
export function BlockUI({ show, textLoading, callBackActionFinish }: BlockUIProps) {
  // The text is cleared together with `show`; without the last one the box would shrink while it fades.
  const [lastText, setLastText] = useState(textLoading)
  if (show && lastText !== textLoading) setLastText(textLoading)
  const text = show ? textLoading : lastText
  return (
    <BaseAnimatedView
      show={show}
      label={text || 'Đang tải'}
      callBackActionFinish={callBackActionFinish}
      overlayStyle={styles.overlay}
      contentContainerStyle={styles.box}
    >
      <AnimationView source={animations.loading} style={styles.animation} />
      {text ? (
        // A field below may keep the focus. Then only this tells a screen reader of the loader.
        <View role="status" accessibilityLiveRegion="polite">
          <MyText text={text} addSize={2} style={styles.text} />
        </View>
      ) : null}
    </BaseAnimatedView>
  )
}

const styles = StyleSheet.create({
  overlay: { backgroundColor: Colors.BLACK_05 },
  box: {
    maxWidth: width - 32,
    padding: Mixins.scale(15),
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
    ...shadow.floating,
  },
  animation: { width: 48, height: 48 },
  text: { marginTop: 8, textAlign: 'center', lineHeight: 23 },
})
