/**
 * Partner apps and web sites ask the customer to confirm who they are, by a link or by a notification. What the customer
 * answers goes to the back-end and to whoever asked.
 */

import type { AppThunk } from '@/features/slices'
import { LoggerWSError, LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { askCustomer, tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { service } from '@/foundation/services'
import { openOutside } from '@/foundation/utils/links'
import { _isVietnamesePhoneNumber } from '@/foundation/utils/phone'
import { sleep } from '@/foundation/utils/timers'
import { getHostnameFromRegex } from '@/foundation/utils/url'
import { getInfoAuthenticatorByID, verifyByImeiFromApp, verifyByOpaque } from '../requests/homeCalls'
import { calExpireTime, type DeepLinkVerifyToken, generateCallbackWithSchema, otherPhoneLink } from './links'

type AuthenticatorInfo = {
  id: string
  verified?: boolean | null
  username?: string | null
  expireTime?: number | string | null
  deltaTime?: number | string | null
  opaque?: string | null
  urlSchema?: string | null
  opts?: object | null
  callbackUrl?: string | null
  imei?: string | null
  data?: {
    source?: string | null
    extradescription?: string | null
    callbackurlfail?: string | null
  } | null
}

const NOT_OPENED = 'Xin lỗi anh/chị ứng dụng hiện tại không hỗ trợ URL điều hướng muốn mở'

/** In ms. The popup that was answered closes first. */
const OPENS_AFTER = 250

export async function openCallBackLink(link: string): Promise<void> {
  if (!link) return
  await sleep(OPENS_AFTER)
  if (!(await openOutside(link))) tell({ message: NOT_OPENED, onlyConfirm: true })
}

const tellAndReturn = (message: string, link: string) =>
  tell({ message, confirmText: 'Quay về', onConfirmPressed: () => void openCallBackLink(link) })

/** What the back-end knows of the request. */
const load =
  (request: DeepLinkVerifyToken): AppThunk<Promise<AuthenticatorInfo>> =>
  async (dispatch) => {
    const { id = '', appId = '', ismobile = false, partnerId = '', crmOrderId = '' } = request
    const variables = { id, appID: appId, isMobile: ismobile, partneID: partnerId, crmOrderID: crmOrderId }
    const answer = await dispatch(getInfoAuthenticatorByID(variables))
    const { authenticatorGetInfoByID: info } = answer as { authenticatorGetInfoByID?: AuthenticatorInfo }
    if (!info) throw new Error('The request is unknown.')
    return { ...info, id: info.id || id }
  }

/** Goes on with `next` when the request is known. After a failure the customer may try again. */
const lookUp =
  (request: DeepLinkVerifyToken, next: (info: AuthenticatorInfo) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      next(await withLoader(dispatch(load(request)), 'Đang tải thông tin danh tính'))
    } catch (error) {
      LoggerWSError('getInfoAuthenticatorByID', reasonOf(error))
      askCustomer({
        type: 'error',
        message: 'Lỗi khi lấy thông tin để xác thực',
        confirmText: 'Thử lại',
        onConfirmPressed: () => void dispatch(lookUp(request, next)),
      })
    }
  }

/**
 * For a confirmation whose answer got lost: gives the link back to whoever asked, if the back-end has the confirmation.
 */
const linkIfConfirmed =
  (
    request: DeepLinkVerifyToken,
    linkOf: (info: AuthenticatorInfo) => string | null | undefined,
  ): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    const info = await dispatch(load(request))
    return info.verified ? (linkOf(info) ?? '') : undefined
  }

/** The question to the customer. Each answer gives the link that leads back to the app or web site that has asked. */
type Form = {
  /** Followed by the name of the app or web site. */
  subTitle: string
  onConfirm(code: string): Promise<string>
  onSkip(): Promise<string>
  /** The link back when the customer hasn't answered in time. */
  timeOutLink: string
  open(link: string): unknown
  /**
   * The tags of the three ways back in the remote log. It is told whether there was a link, and never the link itself.
   */
  steps: { confirm: string; skip: string; timeOut: string }
}

/** The question of an app. The answer goes to it with the link that opens it again. */
const formOfApp =
  (info: AuthenticatorInfo, request: DeepLinkVerifyToken): AppThunk<Form> =>
  (dispatch) => {
    const { id, imei, urlSchema, opaque, opts } = info
    const answer = (schema: string | null | undefined, isVerify: boolean, isTimeOut?: true) =>
      schema
        ? generateCallbackWithSchema(schema, {
            isVerify,
            ...(isTimeOut && { isTimeOut }),
            opaque: opaque ?? '',
            opts: opts ?? {},
          })
        : ''
    return {
      subTitle: 'Bạn đang muốn xác thực tài khoản từ ứng dụng ',
      onConfirm: async () => {
        const landed = linkIfConfirmed(request, (known) => known.urlSchema)
        const confirmed = await withLoader(dispatch(verifyByImeiFromApp({ id, imei: imei ?? '' }, landed)))
        return confirmed.authenticateVerifySuccess ? answer(confirmed.urlSchema, true) : ''
      },
      onSkip: async () => answer(urlSchema, false),
      timeOutLink: answer(urlSchema, false, true),
      // If the app is gone meanwhile, the customer needn't hear of it.
      open: (link) => link && openOutside(link),
      steps: { confirm: 'MOBILE_URL', skip: 'MOBILE_SKIP_URL', timeOut: 'MOBILE_TIMEOUT_URL' },
    }
  }

/** The question of a web site. The back-end tells it the answer, and gives the page to go back to. */
const formOfWebSite =
  (info: AuthenticatorInfo, request: DeepLinkVerifyToken): AppThunk<Form> =>
  (dispatch) => {
    const callbackfail = info.data?.callbackurlfail ?? ''
    const send = async (isVerified: boolean, code: string, text?: string) => {
      const answer = { isVerified, code, opaque: info.opaque ?? '', notifyID: info.id, callbackfail }
      const landed = isVerified ? linkIfConfirmed(request, (known) => known.callbackUrl) : undefined
      const { callbackUrl } = await withLoader(dispatch(verifyByOpaque(answer, landed)), text)
      return callbackUrl
    }
    return {
      subTitle: 'Bạn đang muốn xác thực tài khoản từ website ',
      onConfirm: (code) => send(true, code, 'Hệ thống đang xác nhận danh tính'),
      onSkip: () => send(false, ''),
      timeOutLink: callbackfail,
      open: openCallBackLink,
      steps: { confirm: 'WEB_URL', skip: 'WEB_URL_SKIP', timeOut: 'WEB_URL_TIMEOUT' },
    }
  }

const EXPIRED = 'Thời gian xác nhận danh tính đã hết. Vui lòng bấm "Quay về" để xác nhận lại.'

const openConfirmation =
  (info: AuthenticatorInfo, request: DeepLinkVerifyToken, isFromApp: boolean): AppThunk =>
  (dispatch) => {
    const form = dispatch(isFromApp ? formOfApp(info, request) : formOfWebSite(info, request))
    const expireTime = calExpireTime(info)
    LoggerWSInfo('DATA_TIME', expireTime)
    if (expireTime <= 0 || info.verified) {
      LoggerWSInfo('DATA_INFO_EXPIRED')
      tellAndReturn(EXPIRED, form.timeOutLink)
      return
    }
    const contentFrom = info.data?.source || getHostnameFromRegex(info.callbackUrl) || ''
    const finish = async (step: keyof Form['steps'], work: Promise<string> | string) => {
      const link = await work
      LoggerWSInfo(form.steps[step], link !== '')
      form.open(link)
    }
    service('showNotify')({
      visible: true,
      title: 'Xác nhận bảo mật',
      subTitle: form.subTitle + contentFrom,
      contentFrom,
      contentCode: [],
      extradescription: info.data?.extradescription ?? '',
      expireTime,
      onPressConfirm: (code) => void finish('confirm', form.onConfirm(code)),
      onPressSkip: () => void finish('skip', form.onSkip()),
      onTimeOutVerify: () => void finish('timeOut', form.timeOutLink),
    })
  }

/**
 * Tells the customer which phone number has to be signed in, and leads back to whoever asked. Without a link back
 * nothing is told.
 */
function tellOtherPhone(phone = '', link?: string | null): void {
  if (!link) return
  // Anybody can write a link. Only a phone number is taken from it, as other words would look like the app's own.
  const number = _isVietnamesePhoneNumber(phone) ? ` ${phone}` : ''
  tellAndReturn(`Cần đăng nhập số điện thoại${number} trên app "Zelvano" để xác nhận sử dụng điểm`, link)
}

/** Asks the customer, when the request is about the account that is signed in. */
export const handleDataDeeplink =
  (request: DeepLinkVerifyToken, isFromApp = false): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(
      lookUp(request, (info) => {
        const phone = getState().userReducer.userInfo?.phoneNumber ?? ''
        const { username } = info
        // Anybody can write a link that names this customer; only the back-end knows whom the request is about.
        const isOther = !!username && _isVietnamesePhoneNumber(username) && username !== phone
        if (!isOther) dispatch(openConfirmation(info, request, isFromApp))
        else tellOtherPhone(username, isFromApp ? otherPhoneLink(request.appId) : info.data?.callbackurlfail)
      }),
    )

/** For a request that came as a link, and so names the phone number that it is about. */
export const answerToken =
  (token: DeepLinkVerifyToken): AppThunk =>
  (dispatch, getState) => {
    const { principal, ismobile = false, appId } = token
    if (principal === getState().userReducer.userInfo?.phoneNumber) {
      void dispatch(handleDataDeeplink(token, ismobile))
    } else if (ismobile) {
      tellOtherPhone(principal, otherPhoneLink(appId))
    } else {
      void dispatch(lookUp(token, ({ data }) => tellOtherPhone(principal, data?.callbackurlfail)))
    }
  }
