/** Creates and changes the password of the account. */
import type { DocumentNode } from 'graphql'
import { biometry } from '@/device/biometry'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { STATUS_CODE_EXPRIED, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import { textOfFailure } from '../failures'
import { codeAction } from '../state/codeReducer'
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

/** Sends a new password. When the customer has signed out meanwhile, the answer must change nothing for the next. */
async function send<Answer>(document: DocumentNode, variables: object): Promise<Answer> {
  const session = currentSession()
  const answer = await graphqlBase<Answer>('mutation', document, variables, context)
  if (session !== currentSession()) throw setCustomError(STATUS_CODE_EXPRIED, 'invalid_token')
  return answer
}

type Actions = { start: string; stop: string }

/** Lets the screens follow a change in the slice. */
const followed =
  ({ start, stop }: Actions, failed: string, change: () => Promise<void>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession()
    dispatch({ type: start })
    const end = await change().then(
      () => ({ isSuccess: true, msgError: '' }),
      (error) => ({ isSuccess: false, msgError: textOfFailure(error, failed) }),
    )
    if (session === currentSession()) dispatch({ type: stop, ...end })
  }

const CREATION = { start: codeAction.START_CREATE_CODE, stop: codeAction.STOP_CREATE_CODE }
const CHANGE = { start: codeAction.START_CHANGE_CODE, stop: codeAction.STOP_CHANGE_CODE }

export const create_code = (code: string, isKeptForBiometry = false) =>
  followed(CREATION, CREATION_FAILED, async () => {
    const { createPassword } = await send<{ createPassword?: string | null }>(mutations.createCode, { code })
    if (createPassword === undefined || createPassword === null) {
      throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, 'Dữ liệu api trả về lỗi', CREATION_FAILED)
    }
    saveTokens({ credential_stage: createPassword })
    if (isKeptForBiometry) await keepForBiometry(code)
  })

export const change_code = (code: string, oldCode: string) =>
  followed(CHANGE, CHANGE_FAILED, async () => {
    await send(mutations.changeCode, { code, oldCode })
    if (await biometry.hasSensitiveCode(getAccessApp().key ?? '')) await keepForBiometry(code)
  })
