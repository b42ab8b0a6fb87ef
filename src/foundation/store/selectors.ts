import { createSelectorCreator, lruMemoize } from '@reduxjs/toolkit'
import { service } from '@/foundation/services'
import type { Customer } from '@/foundation/storage/records'
import { genderSerialize } from '@/foundation/utils/customer'
import { isEqual } from '@/foundation/utils/validate'

/** Many reducers rebuild equal records; selectors made with this give the same result for them. */
export const createDeepEqualSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { equalityCheck: isEqual },
  argsMemoize: lruMemoize,
})

export type AuthenticationState = { authenReducer: { isShowSplash: boolean; isSignIn: boolean } }

/** The splash is over and a customer is signed in. */
export const isAuthenApp = ({ authenReducer }: AuthenticationState): boolean =>
  !authenReducer.isShowSplash && authenReducer.isSignIn

export type CustomerState = { userReducer: { userInfo: Customer } }

/** The last two words. Names that were typed at a till may have several blanks between them. */
function shortNameOf(fullName: string): string {
  return fullName ? fullName.trim().split(/\s+/).slice(-2).join(' ') : fullName
}

const selectCustomer = createDeepEqualSelector(
  [(state: CustomerState) => state.userReducer.userInfo],
  ({ customerId, fullName, phoneNumber, gender, avatar, birthday, registerFace, status, address }) => ({
    customerId,
    fullName,
    shortName: shortNameOf(fullName),
    phoneNumber,
    gender,
    sex: genderSerialize(gender),
    avatar,
    birthday: new Date(birthday ?? 0),
    registerFace,
    status,
    address,
  }),
)

export type CustomerInformation = ReturnType<typeof selectCustomer>

/** The signed-in customer as screens show them; without an argument, as the store has them now. */
export const getCustomerInformation = (state?: CustomerState): CustomerInformation =>
  selectCustomer(state ?? (service('store').getState() as CustomerState))
