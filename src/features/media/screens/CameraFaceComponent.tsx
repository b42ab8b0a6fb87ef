import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ModalImagePicker } from '@/components/media/ModalImagePicker'
import { useAllowedCamera } from '@/components/media/useAllowedCamera'
import { MyText } from '@/components/text/MyText'
import { permission } from '@/device/permission'
import type { ScreenProps } from '@/features/navigation'
import { tell } from '@/foundation/overlays/tell'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { goToSettings } from '@/foundation/utils/openSettings'
import { CameraFrame, CaptureButton, ControlRow, RoundButton } from '../parts/CameraFrame'
import { type Resized, useFaceCapture } from '../parts/useFaceCapture'

const describe = ({ path, width, height }: Resized) => ({
  filename: path.split('/').pop(),
  path,
  width,
  height,
  type: 'image',
})

/** A picture of the customer, taken now or chosen from the album. */
export function CameraFaceComponent(props: ScreenProps<'CameraFace'>) {
  const { frame, capture, deliver, leave, isBusy } = useFaceCapture(props, describe)
  const { bottom } = useInsets()
  const { isAllowed } = useAllowedCamera(leave)
  const [isAlbumOpen, setAlbumOpen] = useState(false)

  async function openAlbum() {
    try {
      await permission.checkPermissionGallery()
      await permission.checkPermissionWriteStorage()
      setAlbumOpen(true)
    } catch {
      tell({
        message: 'Vui lòng vào cài đặt cấp quyền thư viện ảnh',
        onConfirmPressed: () => {
          leave()
          goToSettings()
        },
      })
    }
  }

  if (!isAllowed) return <View style={styles.page} />
  return (
    <View style={styles.page}>
      <CameraFrame {...frame}>
        <View style={[styles.bottom, { bottom: bottom + 32 }]}>
          <ControlRow
            capture={<CaptureButton label="Chụp ảnh" isDisabled={isBusy} onPress={capture} />}
            right={
              <RoundButton label="Ảnh" onPress={openAlbum}>
                <MyText text="Ảnh" typeFont="bold" style={styles.label} />
              </RoundButton>
            }
          />
        </View>
      </CameraFrame>
      <ModalImagePicker
        visible={isAlbumOpen}
        onRequestClose={() => setAlbumOpen(false)}
        onSelect={({ path, width, height }) => deliver({ path, width, height })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.BLACK },
  bottom: { position: 'absolute', left: 0, right: 0 },
  label: { color: Colors.WHITE },
})
