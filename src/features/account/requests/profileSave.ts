/** Saves what the customer has changed in their profile. */
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { SEX } from '@/foundation/constants/enum'
import { getCustomer } from '@/foundation/storage/records'
import { STATUS_CODE_EXPRIED, STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import { start_update_userinfo, stop_update_userinfo } from '../state/userActions'
import type { UserInfo } from '../state/userReducer'
import { hasCustomerId, updateUserInfo } from './customer'

const SAVE_FAILED = 'Quá trình cập nhật thông tin bị lỗi!'
const NO_CUSTOMER = 'Customer ID khach hang bị lỗi'

export type ProfileForm = Partial<
  Pick<UserInfo, 'fullName' | 'email' | 'phoneNumber' | 'gender' | 'birthday' | 'currentProvince'>
>

type Answer = { updateCustomerInfoV2?: { isError?: boolean; message?: string } | null }

/** The record as the form changes it. A form without a birth date takes the old one away. */
function fill(form: ProfileForm): UserInfo {
  const { fullName, email, phoneNumber, gender, birthday = null, currentProvince } = form
  const given = Object.entries({ email, phoneNumber, gender, currentProvince }).filter(
    ([, value]) => value !== undefined && value !== null,
  )
  return {
    ...(getCustomer() as UserInfo),
    ...Object.fromEntries(given),
    ...(fullName !== undefined && {
      fullName: fullName
        .replace(/[\r\n]/g, '')
        .trim()
        .normalize('NFC'),
    }),
    birthday,
  }
}

const toServer = ({ fullName, email, gender, currentProvince, birthday }: UserInfo) => ({
  customerUpdate: {
    FULLNAME_EN: fullName ?? '',
    FULLNAME: fullName ?? '',
    EMAIL: email ?? '',
    GENDER: gender ?? SEX.MALE,
    RESIDENCEPROVINCEID: currentProvince ?? -1,
    BIRTHDAY: birthday ?? null,
  },
})

/** Saves the fields of the form, here and on the server. Rejects when the server has not taken them. */
export const update_info =
  (form: ProfileForm): AppThunk<Promise<Answer['updateCustomerInfoV2']>> =>
  async (dispatch) => {
    const session = currentSession()
    dispatch(start_update_userinfo())
    if (!hasCustomerId(getCustomer())) {
      dispatch(stop_update_userinfo(false, SAVE_FAILED, NO_CUSTOMER))
      throw undefined
    }
    try {
      const record = fill(form)
      const context = { uri: API_CONST.API_REQUEST_GRAPHQL_CDP }
      const { updateCustomerInfoV2: answer } = await graphqlBase<Answer>(
        'mutation',
        mutations.updateUserV2,
        { customer: toServer(record) },
        context,
      )
      if (session !== currentSession()) throw setCustomError(STATUS_CODE_EXPRIED, 'invalid_token')
      if (answer?.isError) {
        const { message = '' } = answer
        throw setCustomError(STATUS_CODE_UNKNOW, message, message)
      }
      await dispatch(updateUserInfo(record))
      return answer
    } catch (error) {
      if (session === currentSession()) dispatch(stop_update_userinfo(false, SAVE_FAILED))
      throw error
    }
  }
