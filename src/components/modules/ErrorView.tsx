import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { readable } from '@/foundation/theme/roles'
import { XButton } from '@/krv-kits/components/controls/XButton'
import { Image } from '@/krv-kits/components/media/Image'
import { MyText } from '@/krv-kits/components/text/MyText'
import { HostMixins } from '@/krv-kits/components/theme/mixins'
import { AnimationView } from '@/platform/animation'
import { reachability } from '@/platform/reachability'
import { KitFrame, type KitFrameProps } from './KitFrame'

type ErrorViewProps = KitFrameProps & {
  reloadModule: () => void
  /** A picture, or a Lottie document. */
  iconError?: PictureSource | object
  /** Not shown: what failed is in the log. */
  errorInfo?: string
  infoModule?: object
}

const isAnimation = (icon: ErrorViewProps['iconError']): icon is object =>
  typeof icon === 'object' && 'assets' in icon

/** Shown when a module has failed, if its host gives no view of its own for that. */
export function ErrorView({ reloadModule, iconError, ...frame }: ErrorViewProps) {
  const [isConnected, setIsConnected] = useState(false)
  const check = useCallback(() => {
    reachability.fetch().then(
      (state) => setIsConnected(state.isConnected === true),
      () => setIsConnected(false),
    )
  }, [])
  useEffect(check, [check])

  return (
    <KitFrame {...frame}>
      <View style={styles.middle}>
        {isAnimation(iconError) ? (
          <AnimationView source={iconError} style={styles.picture} />
        ) : (
          <Image source={iconError as PictureSource} style={styles.picture} />
        )}
        <MyText
          text={
            isConnected ? 'Đã xảy ra lỗi. Vui lòng thử lại sau' : 'Lỗi kết nối mạng. Vui lòng kiểm tra lại'
          }
          style={styles.message}
        />
        <XButton
          title="Thử lại"
          onPress={() => {
            check()
            reloadModule()
          }}
        />
      </View>
    </KitFrame>
  )
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  picture: HostMixins.scaleImage(296, 296),
  message: { color: readable(Colors.SEMANTIC_RED), textAlign: 'center' },
})
