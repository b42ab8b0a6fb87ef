import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import type { AlertOptions } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { Typography } from '@/foundation/theme/typography'
import { MyAlert, type MyAlertProps, SYNCING } from './MyAlert'

export type CustomAlertProps = AlertOptions & Pick<MyAlertProps, 'onDismiss'>

type AlertPicture = Pick<MyAlertProps, 'imageUri' | 'imageWidth' | 'imageHeight'>

function pictureOf({ type, iconObject, imageWidth = 26, imageHeight = 26 }: AlertOptions): AlertPicture {
  if (type === 'success') return { imageUri: 'ic_success' }
  if (type === 'error') return { imageUri: 'ic_error' }
  if (type === 'syncing') return { imageUri: SYNCING, imageWidth: 60, imageHeight: 60 }
  if (!iconObject) return { imageUri: 'ic_warning', imageWidth, imageHeight }
  return { imageUri: iconObject.imageUri, imageWidth: iconObject.width, imageHeight: iconObject.height }
}

function AlertText({ title = 'Thông báo', message, customMessage }: AlertOptions) {
  const draw = typeof customMessage === 'function' ? customMessage : message
  return (
    <View style={styles.text}>
      {title ? <MyText text={title} category="bold.body" style={styles.title} /> : null}
      {typeof draw === 'function' ? draw() : null}
      {typeof draw === 'string' && draw ? (
        <MyText text={draw} category="regular.callout" style={[styles.message, !!title && styles.below]} />
      ) : null}
    </View>
  )
}

/** The app's standard alert. */
export const CustomAlert = memo(function CustomAlert(options: CustomAlertProps) {
  if (!options.show) return null
  const { title, message, customMessage, confirmText = 'OK', cancelText = 'Bỏ qua', ...rest } = options
  return (
    <MyAlert
      {...rest}
      {...pictureOf(options)}
      label={title || 'Thông báo'}
      confirmText={confirmText}
      cancelText={cancelText}
      showButtonClose={options.showButtonClose ?? true}
      closeOnTouchOutside={options.closeOnTouchOutside ?? false}
      renderText={<AlertText title={title} message={message} customMessage={customMessage} />}
      textContainerStyle={[styles.textContainer, options.textContainerStyle]}
      confirmButtonTextStyle={options.confirmButtonTextStyle ?? styles.confirmText}
    />
  )
})

const styles = StyleSheet.create({
  textContainer: { marginTop: Mixins.verticalScale(8) },
  text: { width: '100%' },
  title: { color: Colors.NEUTRALS_200, textAlign: 'left', lineHeight: 24 },
  // Room for the accents of two lines.
  message: { ...Typography.REGULAR_CALLOUT, color: Colors.NEUTRALS_400, textAlign: 'left', lineHeight: 23 },
  below: { marginTop: 4 },
  confirmText: { color: Colors.YELLOW_50 },
})
