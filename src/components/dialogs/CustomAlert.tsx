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

const picture = (imageUri?: string, imageWidth = 20, imageHeight = imageWidth): AlertPicture => ({
  imageUri,
  imageWidth,
  imageHeight,
})

function pictureOf({ type, iconObject, imageWidth, imageHeight }: AlertOptions): AlertPicture {
  if (type === 'success') return picture('ic_success')
  if (type === 'error') return picture('ic_error')
  if (type === 'syncing') return picture(SYNCING, 60)
  if (iconObject) return picture(iconObject.imageUri, iconObject.width, iconObject.height ?? 20)
  return picture('ic_warning', imageWidth ?? 26, imageHeight ?? 26)
}

function AlertText({ title, titleColor, message, customMessage }: AlertOptions) {
  const draw = typeof customMessage === 'function' ? customMessage : message
  return (
    <View style={styles.text}>
      {title ? (
        <MyText
          text={title}
          category="bold.body"
          style={[styles.title, !!titleColor && { color: titleColor }]}
        />
      ) : null}
      {typeof draw === 'function' ? <View style={!!title && styles.below}>{draw()}</View> : null}
      {typeof draw === 'string' && draw ? (
        <MyText text={draw} category="regular.callout" style={[styles.message, !!title && styles.below]} />
      ) : null}
    </View>
  )
}

/** The app's standard alert. Feature modules also give null for what they leave to the defaults. */
export const CustomAlert = memo(function CustomAlert(options: CustomAlertProps) {
  if (!options.show) return null
  const { message, customMessage, ...rest } = options
  const title = options.title ?? 'Thông báo'
  return (
    <MyAlert
      {...rest}
      {...pictureOf(options)}
      label={title || 'Thông báo'}
      confirmText={options.confirmText ?? 'OK'}
      cancelText={options.cancelText ?? 'Bỏ qua'}
      showButtonClose={options.showButtonClose ?? true}
      closeOnTouchOutside={options.closeOnTouchOutside ?? false}
      renderText={<AlertText {...options} title={title} />}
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
