import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { createAccumulatePoint } from '@/features/points/requests/earning'
import { earning } from '@/features/points/state/earnPointReducer'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ENUM_TAB_EARNPOINT } from '@/foundation/constants/enum'
import { askCustomer, tellFirmly } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { sleep } from '@/foundation/utils/timers'
import { useBusy } from '@/foundation/utils/useBusy'
import { codeOfReason, TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { riskAtLeft } from '../parts/alertChoice'
import { GreenBagCard, isLinked } from '../parts/GreenBagCard'
import { getGreenBags, unlinkGreenBag } from '../requests/greenBags'
import type { GreenBag } from '../state/greenBagReducers'

/** In ms. */
const PULLED_FOR = 1000

/** The customer's reusable bags of the grocery chain. */
export function GreenBags({ navigation }: ScreenProps<'GreenBagsPLR'>) {
  const dispatch = useAppDispatch()
  const { data, isLoading, unlinking } = useAppSelector((state) => state.greenBagReducers)
  const relinking = useBusy()
  const { gender } = useCustomer()
  const bags = data.lstItemEsgByCustomer ?? []
  const isChanging = unlinking || relinking.isBusy

  const load = () => dispatch(getGreenBags())
  /** The indicator turns long enough to be seen, and keeps customers from pulling at once again. */
  const reload = async () => (await Promise.all([load(), sleep(PULLED_FOR)]))[0]
  // A bag may have been scanned on the screen that was opened from here.
  useOnFocus(navigation, () => void (isChanging || load()))

  /** A bag is linked by its code, as if it were scanned. */
  async function relink(itemCode: string): Promise<void> {
    const { data: earned, error } = await dispatch(createAccumulatePoint(itemCode))
    // Clears the outcome in the state: the screen for earning points would show it once more.
    dispatch(earning.stop({ isSuccess: false, point: 0, pendingTime: 0, errorObj: { errorReason: '' } }))
    if (error)
      tellFirmly({ type: 'warning', message: error.errorReason, confirmText: 'Đóng', onlyConfirm: false })
    if (!earned) return
    tellFirmly({ type: 'success', message: 'Liên kết lại túi LUVEN thành công!' })
    await load()
  }

  function confirmChange(bag: GreenBag): void {
    const act = isLinked(bag) ? 'huỷ liên kết' : 'liên kết lại'
    askCustomer({
      type: 'warning',
      customMessage: () => (
        <MyText category="regular.callout" style={styles.question}>
          <MyText text={`${gender} có muốn ${act} với`} category="regular.callout" />
          <MyText text={` Túi LUVEN có ID: ${bag.itemCode} `} category="bold.callout" />
          <MyText text="không?" category="regular.callout" />
        </MyText>
      ),
      showButtonClose: false,
      closeOnTouchOutside: false,
      cancelText: 'Có',
      confirmText: 'Không',
      ...riskAtLeft,
      onConfirmPressed: () => {},
      onCancelPressed: () => {
        if (isLinked(bag)) void dispatch(unlinkGreenBag(bag.itemCode))
        else relinking.run(() => relink(bag.itemCode))
      },
    })
  }

  const reason = data.errReason ?? ''
  const state = {
    isLoading: isChanging || (isLoading && bags.length === 0),
    isSuccess: !data.isError,
    isError: data.isError === true,
    errorCode: codeOfReason(reason),
    messageError: reason || TXT_ERROR_SYSTEM(gender),
    actionRetry: reload,
  }
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Quản lý túi LUVEN"
      separate={false}
      onPressBack={() => navigation.goBack()}
      headerRightComponentCustom={() => (
        <TouchableDebounce
          accessibilityLabel="Quét mã túi"
          onPress={() => navigation.navigate('EarnPoints', { initTab: ENUM_TAB_EARNPOINT.SCAN_CODE })}
          style={styles.scan}
        >
          <Picture name="ic_menu_qrcode" size={24} color={ink.plain} />
        </TouchableDebounce>
      )}
    >
      <ListPage
        {...state}
        messageLoading="Đang lấy thông tin liên kết túi LUVEN"
        messageEmpty={`${gender} chưa có liên kết túi LUVEN`}
        data={isChanging || data.isError ? [] : bags}
        keyExtractor={({ itemCode }) => itemCode}
        ListHeaderComponent={bags.length > 0 && !isChanging && !data.isError ? Heading : undefined}
        renderItem={({ item }) => <GreenBagCard bag={item} onPress={() => confirmChange(item)} />}
      />
    </WrapperContainerBase>
  )
}

const Heading = () => <SectionTitle title="Pellora" />

const styles = StyleSheet.create({
  scan: { width: HIT_AREA, height: HIT_AREA, alignItems: 'center', justifyContent: 'center' },
  question: { color: ink.plain, lineHeight: 23 },
})
