import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import type { GalleryExample } from '@/components/gallery/types'
import { themeImages } from '@/foundation/theme/images'
import { GiftUnitPopup } from './GiftUnitPopup'
import { PopupGetGift } from './PopupGetGift'
import { PopupSpecialWowGift } from './PopupSpecialWowGift'

const navigation = { navigate: () => {} }
const program = {
  listAttributes: [
    { attributeCode: 'POPUP_TITLE', value: 'Chúc mừng sinh nhật!' },
    { attributeCode: 'POPUP_DESCRIPTION', value: 'Có một món quà dành cho bạn.' },
    { attributeCode: 'BUTTON_LABEL', value: 'Mở quà' },
  ],
}

const POPUPS = ['Quà dành riêng', 'Thiệp sinh nhật', 'Thiệp chưa tải được', 'Bong bóng quà'] as const

function Popups() {
  const [open, setOpen] = useState<(typeof POPUPS)[number]>()
  const close = () => setOpen(undefined)
  return (
    <View style={{ gap: 8 }}>
      {POPUPS.map((name) => (
        <Button key={name} onPress={() => setOpen(name)}>
          {name}
        </Button>
      ))}
      <PopupSpecialWowGift
        isVisible={open === POPUPS[0]}
        count={3}
        onCloseModal={close}
        navigation={navigation}
      />
      <GiftUnitPopup isVisible={open === POPUPS[1]} program={program} onPress={close} onClose={close} />
      <GiftUnitPopup
        isVisible={open === POPUPS[2]}
        dataPopupGift={{ fetching: false, error: true }}
        onPress={close}
        onClose={close}
      />
      {open === POPUPS[3] ? (
        <PopupGetGift
          appIcon={themeImages.IMAGE_HOME_GIFT.uri}
          rewardProgramId={1}
          onClose={close}
          navigation={navigation}
        />
      ) : null}
    </View>
  )
}

export default [{ name: 'Popups of gifts', Example: Popups }] satisfies GalleryExample[]
