import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { BaseModal } from './BaseModal'
import { PopupHeaderImage } from './PopupHeaderImage'

type PopupRejectPointProps = {
  visible?: boolean
  title?: string
  content?: string
  onCancelPress?: () => void
  onConfirmPress?: () => void
  /** The fields in which the customer may give a reason. */
  children?: ReactNode
}

/** Asks why the customer turns points down. It stays until its owner hides it. */
export function PopupRejectPoint(props: PopupRejectPointProps) {
  const { visible, title = 'Thông báo', content, onCancelPress, onConfirmPress, children } = props
  const { top } = useInsets()
  return (
    <BaseModal
      isVisible={visible}
      animationIn="fadeIn"
      animationOut="fadeOut"
      backdropOpacity={0.5}
      label={title}
      style={[styles.area, { paddingTop: top + 20 }]}
    >
      <View style={styles.card}>
        <PopupHeaderImage uri="ic_warning" containerStyle={styles.picture} />
        <MyText text={title} category="subtitle.1" style={styles.title} />
        <MyText text={content} category="body.2" selectable style={styles.content} />
        {children}
        <ButtonRow>
          <VudiverButton text="BỎ QUA" type="gray" onPress={onCancelPress} />
          <VudiverButton text="GỬI" onPress={onConfirmPress} textStyle={styles.send} />
        </ButtonRow>
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, margin: 0, justifyContent: 'flex-start', paddingHorizontal: SCREEN_MARGIN },
  card: {
    width: '100%',
    gap: 12,
    padding: 16,
    borderRadius: radius.large,
    backgroundColor: Colors.SECONDARY_YELLOW_100,
    ...shadow.floating,
  },
  picture: { marginBottom: 0 },
  title: { color: ink.strong, fontWeight: '600', lineHeight: 24 },
  content: { color: ink.plain, lineHeight: 20 },
  send: { color: Colors.SECONDARY_BLUE_400 },
})
