import { type ReactNode, useState } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CloseButtonNew } from '@/components/buttons/CloseButton'
import { PasswordInput as PasswordField } from '@/components/inputs/PasswordInput'
import { KImage } from '@/components/media/KImage'
import { animations } from '@/foundation/animations'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { height, MODAL_MAX_STANDARD_WIDTH, width } from '@/foundation/utils/device'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'
import { AnimationView } from '@/platform/animation'
import { AlertButtons, type AlertButtonsProps } from './AlertButtons'
import { BaseAnimatedView, type BaseAnimatedViewProps } from './BaseAnimatedView'

const HEADER_HEIGHT = 32

/** Plays the animation of an update in place of a picture. */
export const SYNCING = 'lottie_syncing'

export type MyAlertProps = BaseAnimatedViewProps &
  AlertButtonsProps & {
    showImage?: boolean
    /** The name of a packaged picture, or `SYNCING`. */
    imageUri?: string
    imageWidth?: number
    /** Also the height of the row that holds picture and close button. */
    imageHeight?: number | null
    /** The address of a picture to load instead. */
    imageAsset?: string
    showButtonClose?: boolean
    onClosePressed?: () => void
    renderText?: ReactNode
    textContainerStyle?: StyleProp<ViewStyle>
    imageContainerStyle?: StyleProp<ViewStyle>
    /** Replaces everything but the buttons. */
    renderCustom?: (() => ReactNode) | null
    PasswordInput?: boolean
    /** Receives the typed password, and keeps it when the alert closes. */
    passwordRef?: { current: string }
  }

function AlertPicture({ imageUri = 'ic_state_information', imageAsset, ...props }: MyAlertProps) {
  const size = { width: props.imageWidth ?? 20, height: props.imageHeight ?? 20 }
  if (!imageUri) return null
  if (imageUri === SYNCING) return <AnimationView source={animations.update} style={styles.syncing} />
  if (imageAsset) return <KImage source={{ uri: imageAsset }} style={size} resizeMode="contain" />
  return <Picture source={imageUri} style={size} />
}

function AlertHeader(props: MyAlertProps) {
  const { showButtonClose, onClosePressed, imageHeight = 20, imageAsset } = props
  const showImage = props.showImage ?? true
  if (!showImage && !showButtonClose) return null
  return (
    <View style={[styles.header, { minHeight: imageHeight ?? HEADER_HEIGHT }]}>
      <View style={[styles.half, imageAsset ? styles.centred : undefined, props.imageContainerStyle]}>
        {showImage ? <AlertPicture {...props} /> : null}
      </View>
      <View style={[styles.half, styles.right]}>
        {showButtonClose ? <CloseButtonNew onClosePressed={onClosePressed} /> : null}
      </View>
    </View>
  )
}

/** An alert card: a picture, a text, perhaps a password field, and one or two buttons. */
export function MyAlert(props: MyAlertProps) {
  const { show = false, renderText, renderCustom, passwordRef, showButtonClose, onClosePressed } = props
  const [password, setPassword] = useState('')

  // At once: emptied later, the field would lose what the customer has begun to type.
  useDidUpdateEffect(() => setPassword(''), [show])

  return (
    <BaseAnimatedView
      {...props}
      closeOnTouchOutside={props.closeOnTouchOutside === undefined ? true : props.closeOnTouchOutside}
      overlayStyle={props.overlayStyle ?? styles.overlay}
      contentContainerStyle={props.contentContainerStyle ?? styles.box}
      // The back key closes the alert only where a press on its cross, or beside it, would do so too.
      onBackKey={props.onBackKey ?? (showButtonClose ? onClosePressed : undefined)}
    >
      <View style={styles.card}>
        {renderCustom ? (
          renderCustom()
        ) : (
          <>
            <AlertHeader {...props} />
            {renderText ? (
              <ScrollView style={styles.text} alwaysBounceVertical={false}>
                <View style={props.textContainerStyle}>{renderText}</View>
              </ScrollView>
            ) : null}
            {props.PasswordInput === true ? (
              <PasswordField
                isRequired
                isShowPass
                autoFocus
                returnKeyType="done"
                titleStyle={styles.passwordTitle}
                value={password}
                onChangeText={(text: string) => {
                  setPassword(text)
                  if (passwordRef) passwordRef.current = text
                }}
              />
            ) : null}
          </>
        )}
        <AlertButtons {...props} />
      </View>
    </BaseAnimatedView>
  )
}

const styles = StyleSheet.create({
  overlay: { backgroundColor: Colors.BLACK5 },
  box: { backgroundColor: Colors.TRANSPARENT },
  card: {
    width: Math.min(width - 32, MODAL_MAX_STANDARD_WIDTH),
    padding: 24,
    borderRadius: 20,
    backgroundColor: Colors.WHITE,
  },
  header: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  half: { width: '50%', alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  right: { alignItems: 'flex-end' },
  passwordTitle: { marginTop: 16 },
  syncing: { width: 60, height: 60 },
  // The buttons stay on the screen under the longest message.
  text: { flexGrow: 0, maxHeight: height * 0.5 },
})
