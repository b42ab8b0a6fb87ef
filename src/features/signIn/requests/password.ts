/** Creates and changes the password of the account. */
import type { DocumentNode } from 'graphql'
import { biometry } from '@/device/biometry'
import { request } from '@/features/call'
import { API_CONST } from '@/foundation/constants/api'
import { service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { codeAction } from '../state/codeReducer'
import { keyText } from './keyText'
import { saveTokens } from './tokens'

const CREATION_FAILED = 'Tạo mật khẩu không thành công, vui lòng thử lại!'
const CHANGE_FAILED = 'Đổi mật khẩu không thành công, vui lòng thử lại!'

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

const sendPassword = <Answer>(document: DocumentNode, variables: object): Promise<Answer> =>
  graphqlBase<Answer>('mutation', document, variables, { uri: API_CONST.API_REQUEST_GRAPHQL_CDP })

const phases = (start: string, stop: string) => ({
  start: () => ({ type: start }),
  succeed: () => ({ type: stop, isSuccess: true, msgError: '' }),
  fail: ({ errorReason }: { errorReason: string }) => ({
    type: stop,
    isSuccess: false,
    msgError: errorReason,
  }),
})

export const create_code = (code: string, isKeptForBiometry = false) =>
  request({
    async send(checkAwaited) {
      type Answer = { createPassword?: string | null }
      const { createPassword } = await sendPassword<Answer>(mutations.createCode, { code })
      checkAwaited()
      if (createPassword === undefined || createPassword === null) {
        throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, 'Dữ liệu api trả về lỗi')
      }
      saveTokens({ credential_stage: createPassword })
      if (isKeptForBiometry) await keepForBiometry(code)
      return true
    },
    text: keyText(CREATION_FAILED),
    events: phases(codeAction.START_CREATE_CODE, codeAction.STOP_CREATE_CODE),
  })

export const change_code = (code: string, oldCode: string) =>
  request({
    async send(checkAwaited) {
      await sendPassword(mutations.changeCode, { code, oldCode })
      checkAwaited()
      if (await biometry.hasSensitiveCode(getAccessApp().key ?? '')) await keepForBiometry(code)
      return true
    },
    text: keyText(CHANGE_FAILED),
    events: phases(codeAction.START_CHANGE_CODE, codeAction.STOP_CHANGE_CODE),
  })
