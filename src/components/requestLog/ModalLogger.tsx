import { useState, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { requestLog } from '@/network/requestLog'
import { RequestDetails } from './RequestDetails'
import { RequestList } from './RequestList'

const TITLE = 'XEM LOG API TRÊN APP'

type ModalLoggerProps = { visible?: boolean; onPressCloseLogger?: () => void }

/** Shows testers what the app has asked its back-end, and what came back. Live builds leave the log out. */
export function ModalLogger({ visible, onPressCloseLogger }: ModalLoggerProps) {
  const requests = useSyncExternalStore(requestLog.subscribe, requestLog.read, requestLog.read)
  const [openedId, setOpenedId] = useState<number>()
  const insets = useInsets()
  if (constants.ISLIVE) return null

  const opened = requests.find(({ id }) => id === openedId)
  const closeDetails = () => setOpenedId(undefined)
  return (
    <BaseModal
      visible={visible}
      label={TITLE}
      animationIn="zoomInDown"
      animationInTiming={600}
      animationOut="zoomOutUp"
      animationOutTiming={600}
      backdropOpacity={0.5}
      backdropTransitionInTiming={200}
      backdropTransitionOutTiming={200}
      hideModalContentWhileAnimating
      onBackButtonPress={opened ? closeDetails : onPressCloseLogger}
      onModalHide={closeDetails}
      style={styles.modal}
    >
      <View style={styles.page}>
        <View style={[styles.band, { paddingTop: insets.top }]}>
          <MyText text={TITLE} category="h5" style={styles.title} />
        </View>
        <View style={styles.log}>
          <View style={styles.log} aria-hidden={opened !== undefined}>
            <RequestList requests={requests} onOpen={setOpenedId} />
          </View>
          {/* Lies over the list, which keeps its place that way. */}
          {opened && <RequestDetails request={opened} onClose={closeDetails} />}
        </View>
        <Button onPress={onPressCloseLogger} style={[styles.close, { marginBottom: insets.bottom }]}>
          ĐÓNG
        </Button>
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  modal: { justifyContent: 'flex-end' },
  page: { flex: 1, backgroundColor: Colors.PRIMARY },
  band: { minHeight: 80, justifyContent: 'center' },
  title: { textAlign: 'center', color: Colors.NEUTRALS_100 },
  log: { flex: 1, backgroundColor: Colors.WHITE },
  close: { borderRadius: 0 },
})
