/** Creates and changes the password of the account. */
import { biometry } from '@/device/biometry'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import { textOfFailure } from './failures'
import { codeAction } from './state/codeReducer'
import { saveTokens } from './tokens'

const CREATION_FAILED = 'Tạo mật khẩu không thành công, vui lòng thử lại!'
const CHANGE_FAILED = 'Đổi mật khẩu không thành công, vui lòng thử lại!'

const context = { uri: API_CONST.API_REQUEST_GRAPHQL_CDP }

/**
 * The server has the new password by now, so the outcome stands. A customer who refuses the prompt signs in
 * without biometrics from now on: the old password would only be refused.
 */
async function keepForBiometry(password: string): Promise<void> {
  try {
    await biometry.saveSensitiveCode(password)
  } catch {
    await biometry.deleteSensitiveCode().catch(() => {})
    service('toast').show({ type: 'copy', text1: 'Đăng nhập với sinh trắc học đang tắt.' })
  }
}

export const create_code =
  (code: string, isKeptForBiometry = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession()
    dispatch({ type: codeAction.START_CREATE_CODE })
    try {
      type Answer = { createPassword?: string }
      const { createPassword } = await graphqlBase<Answer>(
        'mutation',
        mutations.createCode,
        { code },
        context,
      )
      // After a sign-out, the next customer would get the stage and the password.
      if (session !== currentSession()) return
      if (createPassword === undefined || createPassword === null) {
        throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, 'Dữ liệu api trả về lỗi', CREATION_FAILED)
      }
      saveTokens({ credential_stage: createPassword })
      if (isKeptForBiometry) await keepForBiometry(code)
      dispatch({ type: codeAction.STOP_CREATE_CODE, isSuccess: true, msgError: '' })
    } catch (error) {
      if (session !== currentSession()) return
      const msgError = textOfFailure(error, CREATION_FAILED)
      dispatch({ type: codeAction.STOP_CREATE_CODE, isSuccess: false, msgError })
    }
  }

export const change_code =
  (code: string, oldCode: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession()
    dispatch({ type: codeAction.START_CHANGE_CODE })
    try {
      await graphqlBase('mutation', mutations.changeCode, { code, oldCode }, context)
      if (session !== currentSession()) return
      if (await biometry.hasSensitiveCode(getAccessApp().key ?? '')) await keepForBiometry(code)
      dispatch({ type: codeAction.STOP_CHANGE_CODE, isSuccess: true, msgError: '' })
    } catch (error) {
      if (session !== currentSession()) return
      const msgError = textOfFailure(error, CHANGE_FAILED)
      dispatch({ type: codeAction.STOP_CHANGE_CODE, isSuccess: false, msgError })
    }
  }
