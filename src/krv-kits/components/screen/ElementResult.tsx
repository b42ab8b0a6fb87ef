import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { deviceInfo } from '@/platform/deviceInfo'
import { TouchArea } from '../controls/TouchArea'
import { Image } from '../media/Image'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'

export type ElementResultProps = {
  isErrorIconUri?: PictureSource | null
  styleImageIcon?: StyleProp<ImageStyle>
  content?: string
  descriptionEmpty?: string
  nameButton?: string
  actionButton?: () => void
  /** The button shows only when this is false, not when it is absent. */
  hideButtonRetry?: boolean
}

/** Why there is nothing to see, and what to do about it. */
export function ElementResult({ props }: { props: ElementResultProps }) {
  return (
    <View style={styles.area}>
      {props.isErrorIconUri ? (
        <Image
          source={props.isErrorIconUri}
          resizeMode="contain"
          style={[styles.picture, props.styleImageIcon]}
        />
      ) : null}
      <MyText text={props.content} addSize={deviceInfo.os === 'ios' ? 4 : 3} style={styles.message} />
      {props.descriptionEmpty ? <MyText text={props.descriptionEmpty} style={styles.description} /> : null}
      {props.hideButtonRetry === false ? (
        <TouchArea onPress={props.actionButton} style={styles.button}>
          <MyText text={props.nameButton} typeFont="bold" />
        </TouchArea>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#ffffff' },
  picture: { width: 200, height: 200, marginTop: Mixins.scale(-100) },
  message: {
    marginTop: Mixins.verticalScale(15),
    marginHorizontal: 16,
    color: '#4B7BE5',
    lineHeight: 24,
    textAlign: 'center',
  },
  description: { marginTop: 8, marginHorizontal: 16, textAlign: 'center', lineHeight: 20 },
  button: {
    height: Mixins.scale(45),
    marginTop: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Mixins.scale(30),
    borderWidth: 1,
    borderColor: '#4B7BE5',
    borderRadius: 15,
    backgroundColor: '#ffffff',
  },
})
