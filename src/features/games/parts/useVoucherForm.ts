import { useEffect, useRef, useState } from 'react'
import { readBirthday } from '@/features/customer/birthday'
import { productId, timeId } from '@/features/customer/offers'
import { getProvince } from '@/features/customer/requests/areas'
import {
  getOfferProducts,
  getOfferTimesV2,
  getSelectedOfferProducts,
  getSelectedOfferTimes,
  resetSelectedOfferProducts,
} from '@/features/customer/requests/offerPreferences'
import { update_info_christmas } from '@/features/customer/requests/profileSave'
import type { ProfileSheet } from '@/features/customer/shared/ProfileSheets'
import type { AppThunk } from '@/features/slices'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import {
  getCRMAndERPCheckingService,
  updateSaleOrderAndProcessCurrentChallengesService,
} from '../requests/christmasEvent'
import type { GameRoutes } from '../routes'
import { CHRISTMAS_CAMPAIGN_STATUS, wheelKeyOf } from '../season'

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

/** What the customer tells of themselves for a voucher, and how it is claimed. */
export function useVoucherForm(voucher: GameRoutes['ProfileCollectData']) {
  const { campaignId = 0, discountValue } = voucher ?? {}
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.userReducer)
  const provinces = useAppSelector((state) => state.addressReducer.provinceState.data)
  const cartID = wheelKeyOf(user.userInfo) ?? ''
  /** Only the fields that the customer has changed. So a record that loads meanwhile can't overwrite them. */
  const [edits, setEdits] = useState<{ birthday?: number; currentProvince?: number }>({})
  const hasFailed = useRef(false)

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
  /** Developers may also send a form with gaps. */
  const isForDevelopers = constants.HAS_TESTER_TOOLS && constants.ISDEV

  /** Asks again for a list that couldn't be loaded when the screen opened. */
  function loadMissing(name: ProfileSheet): void {
    const hasProducts = user.offerProducts.length > 0 && user.selectedOfferProducts
    const hasTimes = user.offerTimes.length > 0 && user.selectedOfferTimes
    if (name === 'province' && provinces.length === 0) void dispatch(getProvince())
    if (name === 'products' && !hasProducts) void dispatch(loadProducts())
    if (name === 'times' && !hasTimes) void dispatch(loadTimes())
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

  /** Whether the voucher is the customer's now. If not, they are told why. */
  async function claim(): Promise<boolean> {
    const { gender } = getInfoUser()
    if (!Number.isFinite(Number(discountValue))) {
      tell({ message: 'Tham số không hợp lệ', onlyConfirm: true })
      return false
    }
    const { error } = await withLoader(send(), 'Đang cập nhật')
    hasFailed.current = error !== undefined
    if (error) {
      const reason = error.errorReason || TXT_ERROR_SYSTEM(gender)
      tell({ message: reason.includes('BIRTHDAY') ? `${reason} ${birthday}` : reason, onlyConfirm: true })
    }
    return !error
  }

  return {
    birthday,
    province,
    products,
    times,
    canClaim: isComplete || isForDevelopers,
    edit: (change: typeof edits) => setEdits({ ...edits, ...change }),
    loadMissing,
    claim,
  }
}
