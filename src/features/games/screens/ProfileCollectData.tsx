import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperContainerTitle } from '@/components/containers/WrapperContainerTitle'
import { SelectField } from '@/components/inputs/SelectField'
import { formatBirthday, readBirthday } from '@/features/account/birthday'
import { formatOfferTime, productId, timeId } from '@/features/account/offers'
import {
  getOfferProducts,
  getOfferTimesV2,
  getSelectedOfferProducts,
  getSelectedOfferTimes,
  resetSelectedOfferProducts,
} from '@/features/account/requests/offerPreferences'
import { update_info_christmas } from '@/features/account/requests/profileSave'
import { type ProfileSheet, ProfileSheets, useProfileSheets } from '@/features/account/shared/ProfileSheets'
import { getProvince } from '@/features/addresses/requests/areas'
import type { ScreenProps } from '@/features/navigation'
import type { AppThunk } from '@/features/slices'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import { useBusy } from '@/foundation/utils/useBusy'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { ChristmasButton } from '../parts/ChristmasButton'
import { Congratulation } from '../parts/Congratulation'
import {
  getCRMAndERPCheckingService,
  updateSaleOrderAndProcessCurrentChallengesService,
} from '../requests/christmasEvent'
import { CHRISTMAS_CAMPAIGN_STATUS, wheelKeyOf } from '../season'
import { CHRISTMAS_TYPE_POPUP, ChristmasPopup } from '../shared/ChristmasPopup'

const loadProducts = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(getOfferProducts())
  await dispatch(getSelectedOfferProducts())
}
/**
 * Both answers hold the customer's choice. Only the second names its category and brand, which it takes to remove it.
 */
const loadTimes = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(getOfferTimesV2())
  await dispatch(getSelectedOfferTimes())
}

/** The form that customers fill in to get the voucher that they have won at the seasonal wheel. */
export function ProfileCollectData({ navigation, route }: ScreenProps<'ProfileCollectData'>) {
  const { campaignId = 0, discountValue } = route.params ?? {}
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.userReducer)
  const provinces = useAppSelector((state) => state.addressReducer.provinceState.data)
  const cartID = wheelKeyOf(user.userInfo) ?? ''
  /** Only the fields that the customer has changed. So a record that loads meanwhile can't overwrite them. */
  const [edits, setEdits] = useState<{ birthday?: number; currentProvince?: number }>({})
  const [isDone, setDone] = useState(false)
  const hasFailed = useRef(false)
  const sheets = useProfileSheets()
  const { isBusy, run } = useBusy()
  const { gender } = getInfoUser()

  useEffect(() => {
    void dispatch(getProvince())
    void dispatch(loadProducts())
    void dispatch(loadTimes())
    return () => {
      dispatch(resetSelectedOfferProducts())
    }
  }, [dispatch])

  const birthday = edits.birthday ?? readBirthday(user.userInfo.birthday)
  const currentProvince = edits.currentProvince ?? user.userInfo.currentProvince
  const province = provinces.find(({ provinceID }) => provinceID === currentProvince)
  const products = (user.selectedOfferProducts ?? []).flatMap((choice) =>
    user.offerProducts.filter((product) => productId(product) === productId(choice)),
  )
  const times = (user.selectedOfferTimes ?? []).flatMap((choice) =>
    user.offerTimes.filter((time) => timeId(time) === timeId(choice)),
  )
  const isComplete = !!birthday && !!province && products.length > 0 && times.length > 0

  function open(name: ProfileSheet): void {
    if (name === 'province' && provinces.length === 0) void dispatch(getProvince())
    if (name === 'products' && !(user.offerProducts.length > 0 && user.selectedOfferProducts))
      void dispatch(loadProducts())
    if (name === 'times' && !(user.offerTimes.length > 0 && user.selectedOfferTimes))
      void dispatch(loadTimes())
    sheets.open(name)
  }

  /** Whether an earlier try has arrived after all. */
  async function hasArrived(): Promise<boolean> {
    if (!hasFailed.current) return false
    const { data } = await dispatch(getCRMAndERPCheckingService(campaignId, cartID))
    return data?.statusId === CHRISTMAS_CAMPAIGN_STATUS.HAS_COMPLETED_AND_CLAIM
  }
  const send = async () => {
    if (await hasArrived()) return {}
    return dispatch(
      update_info_christmas({
        form: { birthday, currentProvince },
        saveProfile: Object.keys(edits).length > 0,
        claim: () =>
          updateSaleOrderAndProcessCurrentChallengesService(
            {
              inputRequest: null,
              campaignId,
              listAttributes: [{ discountValue: discountValue ?? '', isFilledUserInfo: true }],
            },
            cartID,
          ),
      }),
    )
  }
  async function save(): Promise<void> {
    if (!Number.isFinite(Number(discountValue))) {
      tell({ message: 'Tham số không hợp lệ', onlyConfirm: true })
      return
    }
    const { error } = await withLoader(send(), 'Đang cập nhật')
    hasFailed.current = error !== undefined
    if (error) {
      const reason = error.errorReason || TXT_ERROR_SYSTEM(gender)
      tell({ message: reason.includes('BIRTHDAY') ? `${reason} ${birthday}` : reason, onlyConfirm: true })
      return
    }
    setDone(true)
    void askForReview()
  }

  return (
    <WrapperContainerTitle
      navigation={navigation}
      nameTitle="Thông tin cá nhân"
      separate={false}
      onPressBack={() => navigation.goBack()}
      bottom={
        isComplete ? (
          <ChristmasButton
            text="Cập nhật"
            isLoading={isBusy}
            onPress={() => run(save)}
            containerStyle={styles.send}
          />
        ) : (
          <VudiverButton text="Cập nhật" type="gray" disabled containerStyle={styles.send} />
        )
      }
    >
      <Congratulation voucherValue={discountValue} />
      <View style={styles.form}>
        <SelectField
          title="Ngày sinh"
          isRequired
          value={birthday ? formatBirthday(birthday) : ''}
          placeholder="Nhập ngày sinh"
          icon="ic_calendar"
          onPress={() => open('birthday')}
        />
        <SelectField
          title="Tỉnh/Thành sinh sống"
          isRequired
          value={province?.provinceName}
          placeholder="Chọn tỉnh thành"
          onPress={() => open('province')}
        />
        <SelectField
          title={`Nhóm sản phẩm ${gender.toLowerCase()} thường quan tâm`}
          isRequired
          value={products.map(({ interestedProduct }) => interestedProduct).join(', ')}
          placeholder="Chọn nhóm sản phẩm"
          onPress={() => open('products')}
        />
        <SelectField
          title={`${gender} muốn nhận thông tin vào thời gian nào?`}
          isRequired
          value={times.map(formatOfferTime).join(', ')}
          placeholder="Chọn thời gian"
          onPress={() => open('times')}
        />
      </View>
      <ProfileSheets
        {...sheets}
        texts={{ ownProducts: 'Nhập nhóm sản phẩm khác', noProvinces: 'Đã có lỗi xảy ra' }}
        asksAtOnce
        birthday={birthday}
        onEdit={(change) => setEdits({ ...edits, ...change })}
      />
      <ChristmasPopup
        modalPopupType={CHRISTMAS_TYPE_POPUP.POPUP_NOTIFY_RESULT}
        isVisible={isDone}
        voucherValue={discountValue}
        onPressButton={() => {
          setDone(false)
          navigation.navigate('Home')
        }}
      />
    </WrapperContainerTitle>
  )
}

const styles = StyleSheet.create({
  send: { minHeight: 56 },
  form: { gap: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
})
