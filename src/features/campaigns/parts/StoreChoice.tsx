import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { NewWrapperContainer } from '@/components/containers/NewWrapperContainer'
import { SelectRows } from '@/components/inputs/SelectRows'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { MyText } from '@/components/text/MyText'
import { permission } from '@/device/permission'
import {
  AREA_NAMES,
  type AreaLevel,
  AreaList,
  type ChosenAreas,
  narrow,
} from '@/features/addresses/shared/AreaList'
import { navigate } from '@/features/navigation'
import { AnimatedModal } from '@/foundation/overlays/AnimatedModal'
import { tell } from '@/foundation/overlays/tell'
import { toast } from '@/foundation/overlays/toast'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { goToSettings } from '@/foundation/utils/openSettings'
import { MapLocationEnum, type ValueOf } from '../constants'
import type { ProductId } from '../state/records'

const TITLE = 'Chọn cửa hàng để nhận quà'
const AREA_TITLE = 'Chọn khu vực thuận tiện cho bạn'

export const StoreLink = ({ onPress }: { onPress: () => void }) => (
  <TouchableDebounce
    accessibilityRole="link"
    accessibilityLabel={TITLE}
    onPress={onPress}
    style={styles.link}
  >
    <MyText text={TITLE} category="caption" style={styles.linkText} />
    <Picture name="ic_right_arrow" size={14} color={ink.action} />
  </TouchableDebounce>
)

type PickAddressPanelProps = {
  level: AreaLevel
  chosen: ChosenAreas
  onChoose: (area: Parameters<typeof narrow>[1]) => void
  onPressDismiss: () => void
}

const PickAddressPanel = ({ onPressDismiss, ...list }: PickAddressPanelProps) => (
  <AnimatedModal isVisible label={AREA_TITLE} onBackButtonPress={onPressDismiss}>
    <NewWrapperContainer
      headerTitle={AREA_TITLE}
      separate={false}
      onPressBack={() => {
        onPressDismiss()
        return true
      }}
      isSuccess
      customBaseViewStyle={styles.page}
    >
      <AreaList {...list} />
    </NewWrapperContainer>
  </AnimatedModal>
)

const LEVELS: readonly AreaLevel[] = ['province', 'district', 'ward']
const { DefaultLocation, UserSelect } = MapLocationEnum

/** What the page remembers after the sheet has closed. */
export type StoreChoice = {
  mode?: ValueOf<typeof MapLocationEnum>
  hasRequestedLocationPermissionSuccess: boolean
}

type StoreChoiceSheetProps = {
  /** The products that the stores must have in stock. */
  productIds: ProductId[]
  choice: StoreChoice
  onChange: (change: Partial<StoreChoice>) => void
  onClosed: () => void
}

/** Asks where to look for stores that hand out a gift: around the phone, or in an area that the customer chooses. */
export function StoreChoiceSheet({ productIds, choice, onChange, onClosed }: StoreChoiceSheetProps) {
  const { mode, hasRequestedLocationPermissionSuccess } = choice
  const [area, setArea] = useState<ChosenAreas>({})
  const [isWarned, setIsWarned] = useState(false)
  const [level, setLevel] = useState<AreaLevel>()
  const { gender } = useCustomer()
  const values = { province: area.provinceName, district: area.districtName, ward: area.wardName }

  async function checkLocation() {
    setIsWarned(false)
    const status = await permission.LocationStatus().catch(() => undefined)
    if (status === undefined) return
    const isGranted = status === 'granted'
    onChange({
      hasRequestedLocationPermissionSuccess: isGranted,
      ...(isGranted && { mode: DefaultLocation }),
    })
    if (isGranted) return
    tell({
      type: 'error',
      message: 'Vui lòng vào cài đặt cấp quyền ứng dụng để tiếp tục',
      confirmText: 'Mở cài đặt',
      onConfirmPressed: goToSettings,
    })
  }

  function openLevel(wanted: AreaLevel) {
    const above = LEVELS[LEVELS.indexOf(wanted) - 1]
    if (!above || values[above]) return setLevel(wanted)
    toast.show({
      type: 'remind',
      text1: `${gender} vui lòng chọn ${AREA_NAMES[above]} trước!`,
      position: 'bottom',
    })
  }

  function findStores() {
    const isAround = mode === DefaultLocation
    const { provinceID, districtID, wardID } = area
    if (!isAround) setIsWarned(true)
    if (!isAround && !provinceID) return
    navigate('MapCampaign', {
      isUseDefaultSystemLocation: isAround,
      from: 'CampaignScreen',
      productIds,
      addressSelect: isAround
        ? { provinceId: -1, districtId: -1, wardId: -1 }
        : { provinceId: provinceID ?? -1, districtId: districtID || null, wardId: wardID || null },
      hasRequestedLocationPermissionSuccess,
    })
  }

  return (
    <>
      <PickerSheet title={TITLE} onClosed={onClosed}>
        <ChoiceGroup label={TITLE}>
          <ChoiceRow
            title="Lấy vị trí hiện tại"
            note="Cho phép Zelvano truy cập định vị của thiết bị trong Cài đặt."
            isChosen={mode === DefaultLocation}
            onPress={checkLocation}
          />
          <ChoiceRow
            title={AREA_TITLE}
            note="Xem danh sách các cửa hàng Pellora quanh khu vực bạn chọn."
            isChosen={mode === UserSelect}
            onPress={() => onChange({ mode: UserSelect })}
          />
        </ChoiceGroup>
        {mode === UserSelect ? (
          <SelectRows
            rows={LEVELS.map((one) => ({
              name: AREA_NAMES[one],
              placeholder: `Chọn ${AREA_NAMES[one]}`,
              value: values[one],
              msgError:
                one === 'province' && isWarned && !values.province
                  ? `${gender} vui lòng chọn ${AREA_NAMES.province}`
                  : undefined,
              onPress: () => openLevel(one),
            }))}
          />
        ) : null}
        <VudiverButton text="Xác nhận" disabled={mode === undefined} onPress={findStores} />
      </PickerSheet>
      {level ? (
        <PickAddressPanel
          level={level}
          chosen={area}
          onChoose={(chosen) => {
            setArea(narrow(area, chosen))
            setLevel(LEVELS[LEVELS.indexOf(level) + 1])
          }}
          onPressDismiss={() => setLevel(undefined)}
        />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  link: {
    minHeight: HIT_AREA,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 4,
    // The high touch area already leaves enough space above and below.
    marginVertical: -8,
  },
  linkText: { color: ink.action, textDecorationLine: 'underline' },
  page: { backgroundColor: Colors.WHITE },
})
