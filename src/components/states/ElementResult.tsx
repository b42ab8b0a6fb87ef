import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { Button } from '@/components/buttons/Button'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'

export type ElementResultProps = {
  /** The name of a packaged picture. */
  nameImage?: PictureName
  styleImageIcon?: StyleProp<ImageStyle>
  content?: string
  styleTitle?: StyleProp<TextStyle>
  descriptionEmpty?: string
  nameButton?: string
  actionButton?: () => void
  hideButtonRetry?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/** How something ended, or why there is nothing: picture, title, description and what to do next. */
export function ElementResult({ props }: { props: ElementResultProps }) {
  const { nameImage, content, descriptionEmpty, nameButton, actionButton } = props
  // In low windows the button would lie out of reach.
  const size = Math.min(200, 0.3 * useWindowDimensions().height)
  return (
    <View style={props.containerStyle}>
      <Picture
        name={nameImage}
        resizeMode="contain"
        style={[styles.picture, { width: size, height: size }, props.styleImageIcon]}
      />
      <MyText
        text={content}
        category="bold.title.3"
        numberOfLines={2}
        style={[styles.title, props.styleTitle]}
      />
      {descriptionEmpty ? (
        <MyText text={descriptionEmpty} category="body.2" numberOfLines={3} style={styles.description} />
      ) : null}
      {props.hideButtonRetry ? null : (
        <Button style={styles.button} activeOpacity={pressedOpacity.filled} onPress={actionButton}>
          <MyText text={nameButton} category="bold.body" style={styles.label} />
        </Button>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  title: {
    marginTop: 8,
    marginHorizontal: SCREEN_MARGIN,
    color: Colors.NEUTRALS_100,
    lineHeight: 28,
    textAlign: 'center',
  },
  description: {
    marginTop: 8,
    marginHorizontal: 2 * SCREEN_MARGIN,
    color: Colors.NEUTRALS_GRAY_8,
    lineHeight: 20,
    textAlign: 'center',
  },
  button: {
    alignSelf: 'center',
    width: constants.width - 2 * SCREEN_MARGIN,
    height: 56,
    marginTop: 40,
    borderRadius: radius.large,
    backgroundColor: Colors.PRIMARY,
  },
  label: { color: Colors.YELLOW_50 },
})
