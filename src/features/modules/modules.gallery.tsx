import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import type { GalleryExample } from '@/components/gallery/types'
import { action_update_userinfo } from '@/features/customer/state/userActions'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import type { PointHistoryEntry } from '@/features/points/state/spentPointReducer'
import { useAppDispatch } from '@/features/store'
import {
  ItemPoint,
  ModalAddress,
  ModalCreateNewAddress,
  ModalInitUser,
  ModuleErrorView,
  ModuleLoadingView,
} from './components'

const HOME: ShipAddress = {
  shipAddressId: '1',
  shipAddress: '128 Trần Quang Khải',
  wardName: 'Phường Tân Định',
  districtName: 'Quận 1',
  provinceName: 'TP. Hồ Chí Minh',
  isDefault: 1,
}
const ADDRESSES = [HOME, { ...HOME, shipAddressId: '2', shipAddress: '5 Hai Bà Trưng', isDefault: 0 }]

type OpenerProps = {
  text: string
  /** The customer's addresses. The example brings them, since nobody is signed in on the gallery page. */
  address?: ShipAddress[]
  children: (isOpen: boolean, close: () => void) => ReactNode
}

function Opener({ text, address = [], children }: OpenerProps) {
  const dispatch = useAppDispatch()
  const [isOpen, setOpen] = useState(false)
  function open() {
    dispatch(action_update_userinfo({ address }))
    setOpen(true)
  }
  return (
    <>
      <VudiverButton type="secondary" text={text} onPress={open} />
      {children(isOpen, () => setOpen(false))}
    </>
  )
}

const nothing = () => {}
const ENTRY: PointHistoryEntry = {
  partnerID: 1,
  partnerName: 'Norbavia',
  pointInformation: '',
  pointInformationID: 1,
  pointInformationCode: '',
  pointType: 'Tích điểm',
  pointTypeID: 1,
  point: '1.250',
  stringPoints: '',
  thumnailBranch: '',
  createDate: '09:12 - 21/12/2026',
  monthOfYear: '12/2026',
  voucherconcern: '',
}
const addresses = (visible: boolean, close: () => void) => (
  <ModalAddress
    visible={visible}
    onBackButtonPress={close}
    onModalHide={close}
    changeAddress={nothing}
    createNewAddress={nothing}
  />
)

export default [
  {
    name: 'ModalAddress',
    Example: () => (
      <View style={{ gap: 12 }}>
        <Opener text="Hai địa chỉ" address={ADDRESSES}>
          {addresses}
        </Opener>
        <Opener text="Chưa có địa chỉ">{addresses}</Opener>
      </View>
    ),
  },
  {
    name: 'ModalCreateNewAddress',
    Example: () => (
      <Opener text="Địa chỉ mới">
        {(visible, close) => (
          <ModalCreateNewAddress
            visible={visible}
            onBackButtonPress={close}
            onModalHide={close}
            changeAddress={nothing}
          />
        )}
      </Opener>
    ),
  },
  {
    name: 'ModalInitUser',
    Example: () => (
      <Opener text="Tải thông tin">
        {(isVisible, close) => <ModalInitUser isVisible={isVisible} onPressDimiss={close} />}
      </Opener>
    ),
  },
  {
    name: 'ModuleLoadingView',
    isWide: true,
    Example: () => (
      <View style={{ height: 600 }}>
        <ModuleLoadingView title="Đang tải Quà của tôi" percentComplete={0.6} version="1.0.0" />
      </View>
    ),
  },
  {
    name: 'ModuleErrorView',
    isWide: true,
    Example: () => (
      <View style={{ height: 600 }}>
        <ModuleErrorView reload={nothing} />
      </View>
    ),
  },
  { name: 'ItemPoint', Example: () => <ItemPoint item={ENTRY} isFirstItem /> },
] satisfies GalleryExample[]
