/** What the home tab asks for, and the identity confirmation of partner apps. */

import { ask, call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { dayNumber } from '@/foundation/utils/dates/instant'
import { getDeviceName, getUniqueId, getVersion } from '@/foundation/utils/device'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { appSetting, type Banner, banners, type TopBanner, topBanners } from '../state/homeEvents'

const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

type Listed<Banner> = { bannerResponses?: Banner[] | null }

function bannersIn<Banner>(answer?: Listed<Banner> | null): Banner[] {
  if (!answer) throw setCustomError()
  return answer.bannerResponses ?? []
}

// The home tab itself draws the banners that `useBanners` keeps on the phone. These go to the store, for feature modules.

export const getBannerCMS = (provinceID = 3) =>
  call({
    document: queries.getBannerCMS,
    variables: { provinceID },
    read: bannersIn<Banner>,
    events: banners,
  })

export const getBannerTopMainCMS = (provinceID = 3) =>
  call({
    document: queries.getBannerTopCMS,
    variables: { provinceID },
    read: bannersIn<TopBanner>,
    events: topBanners,
  })

const LAST_UPDATE = CONST_STORAGE.LAST_TIME_UPDATE_APP_SETTING

/** Tells the customer-data service once a day which phone and version the customer uses. */
export const updateAppSetting = (): AppThunk<Promise<void>> => async (dispatch) => {
  const last = Number(storage.getItem(LAST_UPDATE) ?? 0)
  if (dayNumber(new Date(last)) === dayNumber(new Date())) return
  const [deviceID, deviceName] = await Promise.all([getUniqueId(), getDeviceName()])
  const { data } = await dispatch(
    call({
      document: mutations.updateSettingApp,
      variables: {
        deviceVersion: constants.APPNAME_CALLCENTER,
        deviceID,
        deviceName,
        appVersion: getVersion(),
        language: 'VN',
      },
      read: (answer?: object | null) => {
        if (!answer) throw setCustomError(undefined, 'Lỗi', 'Không có dữ liệu từ response')
        return answer
      },
      uri,
      events: {
        start: appSetting.start,
        succeed: () => appSetting.stop(),
        fail: ({ errorReason }) => appSetting.stop({ isSucess: false, msgError: errorReason || 'Lỗi' }),
      },
    }),
  )
  if (data) storage.setItem(LAST_UPDATE, Date.now())
}

/** Keeps the service's caches warm. */
export const initCachedData = (): AppThunk<Promise<0 | 1>> => async (dispatch) => {
  const { error } = await dispatch(call({ document: queries.initCached }))
  return error ? 0 : 1
}

type IdentityRequest = { id: string; appID: string; isMobile: boolean; partneID: string; crmOrderID: string }
const noRequest = { id: '', appID: '', isMobile: false, partneID: '', crmOrderID: '' }

/** Rejects when the call fails. */
export const getInfoAuthenticatorByID =
  (request: Partial<IdentityRequest>): AppThunk<Promise<object>> =>
  () =>
    ask({
      document: queries.getInfoAuthenticatorByID,
      variables: { ...noRequest, ...request },
      uri,
      read: (authenticatorGetInfoByID?: object | null) => ({ authenticatorGetInfoByID }),
    })

type Confirmation = {
  isVerified: boolean
  notifyID: string
  opaque: string
  code: string
  callbackfail: string
}
const noConfirmation = { isVerified: false, notifyID: '', opaque: '', code: '', callbackfail: '' }

/** Called when no answer came: gives the link back, if the back-end has the request as confirmed. */
type Landed = AppThunk<Promise<string | undefined>>

export const verifyByOpaque =
  (
    confirmation: Partial<Confirmation>,
    landed?: Landed,
  ): AppThunk<Promise<{ authenticateVerifySuccess: boolean; callbackUrl: string }>> =>
  async (dispatch) => {
    // The document doesn't declare `opaque`; it is sent all the same.
    const { callbackfail, ...variables } = { ...noConfirmation, ...confirmation }
    const { data } = await dispatch(
      call({
        document: mutations.authenticateVerifyByOpaque,
        variables,
        key: variables.notifyID,
        landed: landed && ((dispatch) => dispatch(landed)),
        at: 'authenticateVerifyByOpaque',
        read: (found: { callbackUrl?: string | null }) => found.callbackUrl ?? '',
        uri,
      }),
    )
    return { authenticateVerifySuccess: data !== undefined, callbackUrl: data || callbackfail }
  }

export const verifyByImeiFromApp =
  (
    { id = '', imei = '' },
    landed?: Landed,
  ): AppThunk<Promise<{ authenticateVerifySuccess: boolean; urlSchema: string }>> =>
  async (dispatch) => {
    const { data } = await dispatch(
      call({
        document: mutations.authenticatorAppVerify,
        variables: { id, imei },
        key: id,
        landed: landed && ((dispatch) => dispatch(landed)),
        at: 'authenticatorAppVerify',
        read: (found: { urlSchema?: string | null }) => found.urlSchema ?? '',
        uri,
      }),
    )
    return { authenticateVerifySuccess: data !== undefined, urlSchema: data ?? '' }
  }
