import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { BaseModal, type BaseModalProps } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import type { NotifyListItem } from '../state/records'

type PopupViewDetailNotifyProps = Omit<BaseModalProps, 'children'> & {
  notifyContent: Pick<NotifyListItem, 'content'>
  touchHideModal: () => void
  onUnderstoodPress: () => void
}

/** The whole text of a notification. */
export const PopupViewDetailNotify = (props: PopupViewDetailNotifyProps) => {
  const { notifyContent, touchHideModal, onUnderstoodPress, ...modal } = props
  return (
    <BaseModal
      animationInTiming={450}
      animationOutTiming={450}
      backdropOpacity={0.36}
      onBackdropPress={touchHideModal}
      onBackButtonPress={touchHideModal}
      label="Thông báo"
      {...modal}
    >
      <Pressable accessible={false} style={styles.card}>
        <ScrollView style={styles.scroller}>
          <MyText text={notifyContent.content} category="body.2" selectable style={styles.text} />
        </ScrollView>
        <VudiverButton text="ĐÃ HIỂU" onPress={onUnderstoodPress} containerStyle={styles.button} />
      </Pressable>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: 16,
    width: constants.width - 96,
    maxHeight: '80%',
    padding: 16,
    borderRadius: radius.large,
    backgroundColor: ground.card,
  },
  scroller: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  text: { color: ink.plain, lineHeight: 20 },
  button: { width: 130 },
})
