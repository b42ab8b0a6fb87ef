import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { BaseModal, type BaseModalProps } from '@/components/dialogs/BaseModal'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { pressedOpacity, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

export type PopupResultProps = BaseModalProps & {
  /** The name of a packaged picture, or its address. */
  nameImage?: string
  title?: string
  colorTextHeader?: string
  hideHeader?: boolean
  isFullScreen?: boolean
  styleFullScreen?: StyleProp<ViewStyle>
  /** Given with any value, the area above the sheet closes the popup in place of a button. */
  hideButtonClose?: boolean | null
  touchHideModal?: () => void
  children?: ReactNode
}

function Header({ nameImage, title, colorTextHeader }: PopupResultProps) {
  return (
    <View style={styles.header}>
      <KImage source={{ uri: nameImage }} resizeMode="contain" style={styles.picture} />
      <MyText text={title} typeFont="bold" addSize={6} style={[styles.title, { color: colorTextHeader }]} />
    </View>
  )
}

function Above({ hideButtonClose, touchHideModal, style }: PopupResultProps) {
  if (hideButtonClose != null) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Đóng"
        style={[styles.above, style]}
        onPress={() => touchHideModal?.()}
      />
    )
  }
  return (
    <View style={[styles.above, style]}>
      {touchHideModal ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Đóng"
          activeOpacity={pressedOpacity.filled}
          hitSlop={4}
          style={styles.close}
          onPress={touchHideModal}
        >
          <Picture name="ics_close" size={Mixins.scale(20)} />
        </TouchableOpacity>
      ) : null}
    </View>
  )
}

/** How something ended: a picture, a title and what the caller adds, as a sheet or on the whole screen. */
export function PopupResult(props: PopupResultProps) {
  const { hideHeader, isFullScreen, styleFullScreen, children } = props
  const { top, bottom } = useInsets()
  const content = (
    <>
      {hideHeader ? null : <Header {...props} />}
      {children}
    </>
  )
  return (
    <BaseModal {...props} label={props.label ?? props.title} style={props.style ?? styles.fill}>
      {isFullScreen ? (
        <View style={[styles.fullScreen, { paddingTop: top, paddingBottom: bottom }, styleFullScreen]}>
          {content}
        </View>
      ) : (
        <View style={styles.column}>
          <Above {...props} />
          <View style={[styles.sheet, { paddingBottom: Math.max(bottom, 16) }]}>{content}</View>
        </View>
      )}
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, margin: 0 },
  column: { flex: 1, pointerEvents: 'box-none' },
  fullScreen: { flex: 1, paddingHorizontal: 10, backgroundColor: Colors.WHITE },
  header: { alignItems: 'center' },
  picture: {
    width: Mixins.scale(80),
    height: Mixins.scale(80),
    marginTop: Mixins.scale(17),
    marginBottom: Mixins.scale(24),
  },
  title: { textAlign: 'center', lineHeight: 28, paddingHorizontal: 16 },
  above: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  close: {
    width: Mixins.scale(40),
    height: Mixins.scale(40),
    marginBottom: Mixins.scale(10),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Mixins.scale(20),
    backgroundColor: Colors.WHITE,
    ...shadow.floating,
  },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: Colors.WHITE },
})
