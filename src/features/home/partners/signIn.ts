/** Signs the customer in to the group's app for mother and child with the account of this one. */
import { loginPimoraService } from '@/features/account/requests/settings'
import type { AppThunk } from '@/features/slices'
import { askCustomer, tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getAccessApp } from '@/foundation/storage/records'
import { formatErrorCdp } from '@/network/errorTexts'
import { openCallBackLink } from './identity'
import { type PartnerSignIn, toBase64 } from './links'

const ANSWER = 'pimora://authen/'

type Answer = { loginAuthenPimoraResponse?: object | null } | undefined

const loginPimora =
  (request: PartnerSignIn): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { data, error } = await withLoader(
      dispatch(loginPimoraService(request)),
      'Đang thực hiện đăng nhập',
    )
    const tokens = (data as Answer)?.loginAuthenPimoraResponse
    if (tokens) {
      const phone = getState().userReducer.userInfo?.phoneNumber
      await openCallBackLink(`${ANSWER}#accessAppResponse=${toBase64(JSON.stringify({ ...tokens, phone }))}`)
      return
    }
    tell({
      message: formatErrorCdp(error?.code, error?.errorReason, 'Đã có lỗi xảy ra, vui lòng thử lại'),
      confirmText: 'Quay về',
      onConfirmPressed: () => void openCallBackLink(`${ANSWER}failed`),
    })
  }

export const handlePimoraLoginURL =
  (request: PartnerSignIn): AppThunk =>
  (dispatch) => {
    if (!getAccessApp().access_token) return
    askCustomer({
      title: 'Đăng nhập ứng dụng Pimora?',
      message: 'Bạn có chắc chắn muốn đăng nhập ứng dụng Pimora?',
      confirmText: 'Đồng ý',
      cancelText: 'Từ chối',
      onConfirmPressed: () => void dispatch(loginPimora(request)),
      onCancelPressed: () => void openCallBackLink(`${ANSWER}#noop`),
    })
  }
