/** What the customer decides about the account on the back-end: points, deletion, sign-in to a partner's app. */
import { ask, call, isOutcomeOpen, request, settle, unlessRefused } from '@/features/request/call'
import { leaveDeletedAccount } from '@/features/signIn/requests/signOut'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { AUTH_ERROR_CODE } from '@/foundation/constants/enum'
import { tell } from '@/foundation/overlays/tell'
import { type CustomError, STATUS_CODE_NETWORK_408, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { deletion, type PointsSetting, setting } from '../state/accountReducer'

export const FAILED = 'Đã có lỗi xảy ra với hệ thống của chúng tôi, vui lòng thử lại.'

/** Only a timeout has a text of its own. After any other failure the customer just reads that it failed. */
export const textOrFailed = ({ code, errorReason }: CustomError) =>
  code === STATUS_CODE_NETWORK_408 ? errorReason : FAILED

/** Screens read the setting unchecked, so an answer without it counts as a failure. */
function readSetting(answer: PointsSetting): PointsSetting {
  if (typeof answer.byCustomer?.configOption?.isAccepPoint !== 'boolean') throw setCustomError()
  return answer
}

const keep = (answer: PointsSetting) => [setting.store(answer), setting.stop()]

export const getAutoAcceptPt = () =>
  call({
    document: queries.getIsAutoAcceptPoint,
    at: 'getConfigData',
    read: readSetting,
    events: { start: setting.start, succeed: keep, fail: setting.stop },
  })

const telling =
  (title: string, message: string): AppThunk =>
  () =>
    tell({ title, message, confirmText: 'Đóng' })

/** `isAccepPoint`: points earned at the till are added without asking the customer. */
export const modifyAutoAcceptPt = (isAccepPoint: boolean) =>
  call({
    document: mutations.modifyAutoAcceptPoint,
    variables: { inputRequest: { isAccepPoint } },
    at: 'putConfigData',
    read: readSetting,
    key: isAccepPoint,
    landed: async (dispatch) => {
      const held = await settle(dispatch(getAutoAcceptPt()))
      return held?.byCustomer.configOption.isAccepPoint === isAccepPoint ? held : undefined
    },
    text: textOrFailed,
    events: {
      start: setting.start,
      succeed: keep,
      fail: ({ errorReason }) => [setting.stop(), telling('Đã có lỗi xảy ra', errorReason)],
    },
  })

/**
 * Also succeeds when the account is deleted already: an earlier attempt may have done it, and only its answer got lost.
 */
async function sendDeletion(): Promise<{ message?: string | null }> {
  try {
    return await ask({
      document: mutations.removeCredentialVudiver,
      uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
      at: 'removeCredentialVudiver',
      refused: ({ isError, message }) => setCustomError(undefined, isError ? REFUSED : '', message ?? ''),
      landed: true,
    })
  } catch (failure) {
    if (String((failure as CustomError).errorReason).includes(AUTH_ERROR_CODE.ACCOUNT_DELETED)) return {}
    throw failure
  }
}

/** The account is deleted only when the server says so: an answer without its record is a failure. */
export const deleteAccount = () =>
  request({
    send: sendDeletion,
    landed: () => unlessRefused(sendDeletion()),
    isBusy: (state) => state.accountReducer.deleteAccount.isLoading,
    text: ({ errorReason }) => errorReason,
    events: {
      start: deletion.start,
      succeed: ({ message }) => deletion.stop({ isSuccess: true, errorReason: message ?? '' }),
      fail: (failure) => [
        failure.error === REFUSED
          ? deletion.stop({ isSuccess: false, errorReason: failure.errorReason })
          : deletion.stop(),
        telling('Thông báo', isOutcomeOpen(failure) ? failure.errorReason : 'Đã có lỗi xảy ra'),
      ],
    },
  })
const REFUSED = 'refused'

/** Deletes all that the phone still has of the account, and shows the screens before the sign-in. */
export const promptFinishDeletion = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(deletion.stop())
  await dispatch(leaveDeletedAccount())
}

type PartnerSignIn = { authenticatorId: string; opaque: string }

/** Signs the customer in to the app of the shops for mother and child. */
export const loginPimoraService = ({ authenticatorId, opaque }: PartnerSignIn) =>
  call({
    document: mutations.authenticatorPimoraProfile,
    variables: { inputAuthenticatorPimora: { authenticatorId, opaque } },
    uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const { start: startLoading, stop: stopLoading } = setting
