import { useEffect, useRef } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { radius } from '@/foundation/theme/shape'
import { getFileNameImageToUpload } from '@/foundation/utils/picture'
import { CameraRollPicker } from './CameraRollPicker'

/** In ms. The sheet has gone by then. */
const DELAY = 250

export type SelectedImage = { path: string; width: number; height: number; index: number; filename: string }

type Props = { visible?: boolean; onRequestClose: () => void; onSelect: (image: SelectedImage) => void }

/** One photo out of the phone's albums. */
export function ModalImagePicker({ visible, onRequestClose, onSelect }: Props) {
  const newest = useRef(onSelect)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    newest.current = onSelect
  })

  return (
    <BaseModal
      isVisible={visible}
      label="Chọn ảnh"
      backdropOpacity={0.5}
      onBackdropPress={onRequestClose}
      onBackButtonPress={onRequestClose}
    >
      <Pressable accessibilityLabel="Đóng" onPress={onRequestClose} style={styles.top}>
        <View style={styles.handle} />
      </Pressable>
      <View style={styles.sheet}>
        <CameraRollPicker
          onChange={([image]) => {
            onRequestClose()
            clearTimeout(timer.current)
            // Runs even when the owner has removed the sheet by then: the photo has been chosen.
            timer.current = setTimeout(() => {
              const { uri: path, width, height } = image
              newest.current({ path, width, height, index: 0, filename: getFileNameImageToUpload() })
            }, DELAY)
          }}
        />
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  top: {
    height: Mixins.scale(200),
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 10,
  },
  handle: { width: 50, height: 5, borderRadius: 50, backgroundColor: Colors.WHITE_05 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: Colors.WHITE_SMOKE,
  },
})
