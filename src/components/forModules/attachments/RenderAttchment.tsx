import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ImagesViewerLocal } from '@/components/media/viewers'
import { MyText } from '@/components/text/MyText'
import { type PickedMedia, pickMultiple } from '@/device/media/pickers'
import { permission } from '@/device/permission'
import { toast } from '@/foundation/overlays/toast'
import { Picture } from '@/foundation/pictures/Picture'
import { service } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ground, ink } from '@/foundation/theme/roles'
import { goToSettings } from '@/foundation/utils/openSettings'
import { AttchmentItem, TILE } from './AttchmentItem'

const MOST = { video: 1, image: 5 }
const AT_ONCE = MOST.video + MOST.image

const isWithinLimits = (files: readonly PickedMedia[]) =>
  (['video', 'image'] as const).every(
    (kind) => files.filter(({ mime }) => mime?.startsWith(kind)).length <= MOST[kind],
  )

function explainRefusal(): void {
  const showModal = service('showModal')
  const hide = () => showModal({ show: false })
  showModal({
    show: true,
    title: 'Thông báo',
    content: 'Vui lòng vào cài đặt cấp quyền truy cập thư viện ảnh.',
    closeOnBackdropPress: false,
    cancelText: 'Bỏ qua',
    onCancel: hide,
    onClose: hide,
    confirmText: 'OK',
    onConfirm: () => {
      hide()
      goToSettings()
    },
  })
}

type Props = {
  /** The form's files, in their order. */
  listImage?: PickedMedia[]
  setListImage?: (files: PickedMedia[]) => void
}

/** Where a form takes up to five photos and a video from the phone's library. */
export function RenderAttchment({ listImage = [], setListImage }: Props) {
  const [preview, setPreview] = useState({ isOpen: false, position: 0 })

  async function add() {
    try {
      await permission.checkPermissionGallery()
    } catch {
      explainRefusal()
      return
    }
    // A customer who cancels stays where they were.
    const picked = await pickMultiple({ mediaType: 'any', maxFiles: AT_ONCE }).catch(() => undefined)
    if (!picked) return
    const files = [...picked, ...listImage]
    if (isWithinLimits(files)) setListImage?.(files)
    else {
      const text1 = 'Quá giới hạn. Chỉ chọn tối đa 1 video và 5 ảnh.'
      toast.show({ type: 'error', text1, visibilityTime: 3000 })
    }
  }

  return (
    <View style={styles.area}>
      <View style={styles.caption}>
        <MyText text="*" category="regular.caption.1" style={styles.star} />
        <MyText text="Tối đa 5 ảnh, 1 video" category="regular.caption.1" style={styles.hint} />
      </View>
      <FlatList
        horizontal
        nestedScrollEnabled
        data={listImage}
        keyExtractor={(_, index) => String(index)}
        ListHeaderComponent={
          <TouchableDebounce onPress={add} style={styles.add}>
            <Picture name="ic_picture" size={24} color={ink.plain} />
            <MyText text="Thêm ảnh/video" category="overline" style={styles.label} />
          </TouchableDebounce>
        }
        renderItem={({ item, index }) => (
          <AttchmentItem
            type={item.mime}
            url={item.path}
            isRemove
            onRemove={() => setListImage?.(listImage.filter((_, position) => position !== index))}
            onShowModalMedia={() => setPreview({ isOpen: true, position: index })}
          />
        )}
      />
      <ImagesViewerLocal
        isPlain
        visible={preview.isOpen}
        onRequestClose={() => setPreview({ ...preview, isOpen: false })}
        imageUrls={listImage}
        activePreviewItemIdx={preview.position}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { width: '100%', height: 140 },
  caption: { flexDirection: 'row', gap: 4, marginBottom: 12 },
  star: { color: Colors.SEMANTIC_RED },
  hint: { color: ink.quiet },
  add: {
    width: TILE,
    height: TILE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginRight: Mixins.scale(8),
    borderRadius: Mixins.scale(8),
    backgroundColor: ground.sunken,
  },
  label: { fontSize: 11, lineHeight: 14, textAlign: 'center', color: ink.plain },
})
