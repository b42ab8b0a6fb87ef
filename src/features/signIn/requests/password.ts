/** Creates and changes the password of the account. */
import { biometry } from '@/device/biometry'
import { saveTokens } from '@/features/customer/requests/tokens'
import { ask, request, unlessRefused } from '@/features/request/call'
import { API_CONST } from '@/foundation/constants/api'
import { toast } from '@/foundation/overlays/toast'
import { getAccessApp } from '@/foundation/storage/records'
import type { CustomError } from '@/network/errors'
import { mutations } from '@/network/graphql'
import { creation, replacement } from '../state/codeReducer'
import { keyText } from './keyText'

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
    toast.show({ type: 'copy', text1: 'Đăng nhập với sinh trắc học đang tắt.' })
  }
}

const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

const told = ({ start, stop }: typeof creation | typeof replacement) => ({
  start,
  succeed: () => stop(),
  fail: ({ errorReason }: CustomError) => stop(false, errorReason),
})

/**
 * Called after a lost answer, to find out whether the account has this password by now. The server changes a password
 * only for who knows the old one, so this one is changed into itself. Undefined when the account has another.
 */
function stageWith(code: string): Promise<string | undefined> {
  const variables = { code, oldCode: code }
  const read = (stage?: string | null) => stage ?? ''
  return unlessRefused(ask({ document: mutations.changeCode, variables, uri, read, landed: true }))
}

export function create_code(code: string, isKeptForBiometry = false) {
  async function keep(credential_stage: string) {
    saveTokens({ credential_stage })
    if (isKeptForBiometry) await keepForBiometry(code)
    return true
  }
  const question = { document: mutations.createCode, variables: { code }, uri } as const
  return request({
    send: async (checkAwaited) =>
      keep(await ask({ ...question, at: 'createPassword', read: String }, checkAwaited)),
    key: code,
    landed: async () => {
      const stage = await stageWith(code)
      return stage ? keep(stage) : undefined
    },
    text: keyText(CREATION_FAILED),
    events: told(creation),
  })
}

export function change_code(code: string, oldCode: string) {
  async function keep() {
    if (await biometry.hasSensitiveCode(getAccessApp().key ?? '')) await keepForBiometry(code)
    return true
  }
  const landed = async () => ((await stageWith(code)) === undefined ? undefined : keep())
  return request({
    async send(checkAwaited) {
      // The service says nothing in particular when it has changed a password, so any answer will do.
      await ask({ document: mutations.changeCode, variables: { code, oldCode }, uri }, checkAwaited)
      return keep()
    },
    key: code,
    landed,
    text: keyText(CHANGE_FAILED),
    events: told(replacement),
  })
}
