import { StyleSheet, View } from 'react-native'
import { BaseModal, type BaseModalProps } from '@/components/dialogs/BaseModal'

/** An empty panel on a light backdrop. Feature modules open it to keep touches from the screen. */
export function PopUpModal(props: BaseModalProps) {
  return (
    <BaseModal backdropOpacity={0.2} {...props}>
      <View style={styles.content} />
    </BaseModal>
  )
}

const styles = StyleSheet.create({ content: { flex: 1 } })
