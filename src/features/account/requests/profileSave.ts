/** Saves what the customer has changed in their profile. */
import { type Call, call } from '@/features/call'
import { API_CONST } from '@/foundation/constants/api'
import { SEX } from '@/foundation/constants/enum'
import { getCustomer } from '@/foundation/storage/records'
import { checkErrorNetwork, IsValidateObject } from '@/foundation/utils/validate'
import { STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { mutations } from '@/network/graphql'
import { start_update_userinfo, stop_update_userinfo } from '../state/userActions'
import type { UserInfo } from '../state/userReducer'
import { hasCustomerId, keepRecord } from './customer'

const SAVE_FAILED = 'Quá trình cập nhật thông tin bị lỗi!'
const NO_CUSTOMER = 'Customer ID khach hang bị lỗi'

export type ProfileForm = Partial<
  Pick<UserInfo, 'fullName' | 'email' | 'phoneNumber' | 'gender' | 'birthday' | 'currentProvince'>
>

/** The record as the form changes it. Only the birth date can be taken away, with null. */
function fill({ fullName, birthday, ...others }: ProfileForm): UserInfo {
  const { email, phoneNumber, gender, currentProvince } = others
  const given = Object.entries({ email, phoneNumber, gender, currentProvince }).filter(([, value]) =>
    IsValidateObject(value),
  )
  return {
    ...(getCustomer() as UserInfo),
    ...Object.fromEntries(given),
    // Some keyboards send letters and their accents apart.
    ...(fullName !== undefined && {
      fullName: fullName
        .replace(/[\r\n]/g, '')
        .trim()
        .normalize('NFC'),
    }),
    ...(birthday !== undefined && { birthday }),
  }
}

const toServer = ({ fullName, email, gender, currentProvince, birthday }: UserInfo) => ({
  customerUpdate: {
    FULLNAME_EN: fullName ?? '',
    FULLNAME: fullName ?? '',
    EMAIL: email ?? '',
    GENDER: gender ?? SEX.MALE,
    RESIDENCEPROVINCEID: currentProvince ?? -1,
    // 0 is a date: 1 January 1970.
    BIRTHDAY: birthday === '' ? null : (birthday ?? null),
  },
})

type Answer = { isError?: boolean; message?: string }

/** Saves the fields of the form, on the server and then here. What the form lacks stays as it is. */
export const update_info =
  (form: ProfileForm): Call<Answer> =>
  async (dispatch) => {
    if (!hasCustomerId(getCustomer())) {
      dispatch(stop_update_userinfo(false, SAVE_FAILED, NO_CUSTOMER))
      return { error: setCustomError(STATUS_CODE_UNKNOW, NO_CUSTOMER, SAVE_FAILED) }
    }
    return dispatch(
      call({
        document: mutations.updateUserV2,
        variables: { customer: toServer(fill(form)) },
        uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
        at: 'updateCustomerInfoV2',
        refused: ({ message }) => setCustomError(STATUS_CODE_UNKNOW, message ?? '', message ?? ''),
        events: {
          start: start_update_userinfo,
          succeed: (_answer: Answer) => keepRecord(() => fill(form)),
          fail: (failure) =>
            stop_update_userinfo(false, checkErrorNetwork(failure) ? failure.errorReason : SAVE_FAILED),
        },
      }),
    )
  }
