import { StyleSheet, View } from 'react-native'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { width } from '@/foundation/utils/device'
import { Image } from '@/krv-kits/components/media/Image'
import { MyText } from '@/krv-kits/components/text/MyText'
import { KitFrame, type KitFrameProps } from './KitFrame'
import { ProgressBar } from './ProgressBar'

type Props = KitFrameProps & {
  source?: PictureSource
  percentComplete: number
  /** Colour of the bar. */
  color?: string
  name?: string
  version: string
  versionText?: string
}

/** Shown while a module loads, if its host gives no view of its own for that. */
export const BuiltInLoadingView = ({ source, percentComplete, color, name, version, ...props }: Props) => (
  <KitFrame {...props}>
    <View style={styles.middle}>
      <Image source={source} style={styles.picture} />
      <ProgressBar share={percentComplete} color={color} style={styles.bar} />
      <MyText text={name} typeFont="bold" />
      {version ? <MyText text={`${props.versionText ?? 'Phiên bản'}: ${version}`} /> : null}
    </View>
  </KitFrame>
)

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  picture: { width: 120, height: 120 },
  bar: { width: 0.6 * width, height: 10 },
})
