import { useState } from 'react'
import { View } from 'react-native'
import { type Kit, Page, type PageProps, Sample } from './Sample'

const STORES = [
  { id: 1, store: { name: 'Zelvano Nguyễn Huệ' } },
  { id: 2, store: { name: 'Zelvano Trần Quang Khải' } },
  { id: 3, store: { name: 'Zelvano Cầu Giấy' } },
]

type WindowName = 'modal' | 'sheet' | 'stores'

type Navigator = {
  navigate(request: object): void
  present(request: object): void
  show(request: object): void
  showBottom(request: object): void
}

type StepProps = { params: { kit: Kit; step: number }; navigator: Navigator }

/** A screen of the kit's own stack. It opens further ones by its `navigator`. */
function Step({ params: { kit, step }, navigator }: StepProps) {
  const [answer, setAnswer] = useState('')
  const next = { screen: Step, params: { kit, step: step + 1 }, options: { title: `Bước ${step + 1}` } }
  const ask = {
    screen: kit.Popup.Alert,
    params: {
      title: 'Huỷ lịch hẹn?',
      body: 'Anh/Chị có thể đặt lại lịch khác bất cứ lúc nào.',
      buttons: [
        { title: 'Huỷ lịch', onPress: () => setAnswer('Đã huỷ lịch') },
        { title: 'Để sau', onPress: () => setAnswer('Vẫn giữ lịch') },
      ],
    },
  }
  const choose = {
    screen: kit.Popup.Action,
    params: {
      title: 'Chia sẻ quà',
      buttons: [
        { title: 'Đóng' },
        { title: 'Gửi tin nhắn', onPress: () => setAnswer('Gửi tin nhắn') },
        { title: 'Sao chép mã', subTitle: 'ZLV-2026', onPress: () => setAnswer('Sao chép mã') },
      ],
    },
  }
  return (
    <View style={{ gap: 12, padding: 16 }}>
      <kit.XButton title="navigate" onPress={() => navigator.navigate(next)} />
      <kit.XButton title="present" onPress={() => navigator.present(next)} />
      <kit.XButton title="show, Popup.Alert" onPress={() => navigator.show(ask)} />
      <kit.XButton title="showBottom, Popup.Action" onPress={() => navigator.showBottom(choose)} />
      <kit.XButton title="show: params null" onPress={() => navigator.show({ ...ask, params: null })} />
      <kit.MyText text={answer} />
    </View>
  )
}

function Stack({ kit }: { kit: Kit }) {
  const [isOpen, setIsOpen] = useState(false)
  if (!isOpen)
    return <kit.XButton title="Mở" onPress={() => setIsOpen(true)} buttonStyle={{ marginHorizontal: 16 }} />
  return (
    <View style={{ height: 400 }}>
      <kit.Navigation screen={Step} params={{ kit, step: 1 }} options={{ title: 'Bước 1' }} />
    </View>
  )
}

/** What lies over a screen, and the kit's own stack of screens and dialogs. */
export function Windows({ kit }: PageProps) {
  const [open, setOpen] = useState<WindowName>()
  const close = () => setOpen(undefined)
  const mark = (name: string) => () => <kit.Image source={name} style={{ width: 20, height: 20 }} />
  return (
    <Page>
      <Sample kit={kit} name="BaseModal">
        <kit.XButton title="Mở" onPress={() => setOpen('modal')} />
        <kit.BaseModal
          isVisible={open === 'modal'}
          animationIn="zoomIn"
          animationOut="zoomOut"
          onBackdropPress={close}
          onBackButtonPress={close}
          style={{ padding: 32 }}
        >
          <View style={{ gap: 16, padding: 24, borderRadius: 16, backgroundColor: '#ffffff' }}>
            <kit.MyText text="Cảm ơn Anh/Chị đã góp ý" typeFont="semiBold" addSize={4} />
            <kit.XButton title="Đóng" onPress={close} />
          </View>
        </kit.BaseModal>
      </Sample>
      <Sample kit={kit} name="BottomSheet">
        <kit.XButton title="Mở" onPress={() => setOpen('sheet')} />
        <kit.BottomSheet isVisible={open === 'sheet'} onClose={close} title="Cách dùng phiếu mua hàng">
          <kit.MyText
            text="Đưa mã cho thu ngân trước khi thanh toán. Mỗi hoá đơn dùng một phiếu."
            style={{ lineHeight: 22 }}
          />
          <kit.XButton title="Đã hiểu" onPress={close} />
        </kit.BottomSheet>
      </Sample>
      <Sample kit={kit} name="ModalAddStore">
        <kit.XButton title="Mở" onPress={() => setOpen('stores')} />
        <kit.ModalAddStore
          listData={STORES}
          stringKey="id"
          stringValue="store.name"
          isVisibleModal={open === 'stores'}
          isMultiChoose
          title="Cửa hàng yêu thích"
          placeholder="Tìm cửa hàng"
          colorChoose="#0057BE"
          onPressDismiss={close}
          onChangeSearchText={() => {}}
          handleSaveItem={close}
          componentClose={() => (
            <kit.TouchableDebounce aria-label="Đóng" size={20} onPress={close}>
              {mark('ic_close')()}
            </kit.TouchableDebounce>
          )}
          componentChoosen={mark('ic_checked')}
          componentUnChoosen={mark('ic_plus_add')}
        />
      </Sample>
      <Sample kit={kit} name="Navigation, Popup" isWide>
        <Stack kit={kit} />
      </Sample>
    </Page>
  )
}
