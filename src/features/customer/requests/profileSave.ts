/** Saves what the customer has changed in their profile. */
import { ask, type Call, call, request } from '@/features/request/call'
import type { AppDispatch, RootState } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { SEX } from '@/foundation/constants/enum'
import { getAccessApp, getCustomer, setCustomer } from '@/foundation/storage/records'
import { checkErrorNetwork, IsValidateObject } from '@/foundation/utils/validate'
import { type CustomError, STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { formatBirthday, readBirthday } from '../birthday'
import { compareArrayProducts, compareArrayTimes, productId } from '../offers'
import {
  getNumberUpdateProfile,
  start_update_userinfo,
  stop_update_userinfo,
  storeSelectedOfferProducts,
  storeSelectedOfferTimes,
} from '../state/userActions'
import type { ProfileChanges, ShipAddress, UserInfo } from '../state/userReducer'
import { askAddresses, isSamePlace, toServerAddress } from './addresses'
import { type Fields, hasCustomerId, keepRecord, loadCustomer, merge } from './customer'
import {
  getOfferProductsV2,
  getOfferTimesV2,
  updateAllNotificationTimeCustomer,
  updateAllProductGroupCustomer,
} from './offerPreferences'

const SAVE_FAILED = 'Quá trình cập nhật thông tin bị lỗi!'
const NO_CUSTOMER = 'Customer ID khach hang bị lỗi'

export type ProfileForm = Partial<
  Pick<UserInfo, 'fullName' | 'email' | 'phoneNumber' | 'gender' | 'birthday' | 'currentProvince'>
>

/** Names have one line. Some keyboards send letters and their accents apart. */
const tidy = (name: string) =>
  name
    .replace(/[\r\n]/g, '')
    .trim()
    .normalize('NFC')

/**
 * The stored record with the fields of the form in it. Null deletes the birth date; other fields it leaves as they are.
 */
function fill({ fullName, birthday, ...others }: ProfileForm): UserInfo {
  const { email, phoneNumber, gender, currentProvince } = others
  const given = Object.entries({ email, phoneNumber, gender, currentProvince }).filter(([, value]) =>
    IsValidateObject(value),
  )
  return {
    ...(getCustomer() as UserInfo),
    ...Object.fromEntries(given),
    ...(fullName !== undefined && { fullName: tidy(fullName) }),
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
    BIRTHDAY: birthday ?? null,
  },
})

/** For comparing records: the server may write the same birth date in another way than the form. */
function textOfRecord(record: UserInfo): string {
  const time = readBirthday(record.birthday)
  return JSON.stringify(toServer({ ...record, birthday: time === undefined ? null : formatBirthday(time) }))
}

/**
 * Which offers and contact times were ticked and unticked since they were loaded, in the server's format. A list
 * without changes is left out.
 */
function preferences(state: RootState['userReducer']) {
  const groups = compareArrayProducts({
    before: state.initSelectedOfferProducts,
    after: state.selectedOfferProducts,
  })
  const times = compareArrayTimes({ before: state.initSelectedOfferTimes, after: state.selectedOfferTimes })
  const insertsGroups = groups.added.length > 0
  const insertsTimes = times.added.length > 0
  return {
    ...((insertsGroups || groups.removed.length > 0) && {
      ProductGroupInfo: {
        listProductGroupUpdate: groups.removed.map(({ ccmProductGroupCustomerResponse: saved }) => ({
          productGroupCustomerId: saved?.productGroupCustomerID ?? null,
          pdGroupOthersCustomerId: saved?.pdGroupOthersCustomerID ?? null,
        })),
        ProductGroupInsert: insertsGroups
          ? {
              lstProductGroupsId: groups.added.map((group) => ({
                productGroupId: productId(group) ?? -1,
                productGroupOthers: group.productGroupOthers ?? null,
              })),
            }
          : {},
      },
    }),
    ...((insertsTimes || times.removed.length > 0) && {
      timeNotificationInfo: {
        listNotificationTimeUpdate: times.removed.map(({ notifiTimeCustomerID }) => ({
          notificationTimeCustomerId: notifiTimeCustomerID ?? null,
        })),
        notificationTimeInsert: insertsTimes
          ? {
              lstNotificationTime: times.added.map(({ notificationTimeID }) => ({
                notificationTimeId: notificationTimeID ?? -1,
              })),
            }
          : {},
      },
    }),
  }
}

type Answer = { isError?: boolean; message?: string }

const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

const updating = {
  start: start_update_userinfo,
  fail: (failure: CustomError) =>
    stop_update_userinfo(false, checkErrorNetwork(failure) ? failure.errorReason : SAVE_FAILED),
}

/**
 * Whether the server's record has become what the form says. It doesn't show whether offer preferences have arrived:
 * when they were the only change, it counts as failed, and the customer sends it again.
 */
function landed(form: ProfileForm) {
  const [before, wanted] = [getCustomer() as UserInfo, fill(form)].map(textOfRecord)
  return async (dispatch: AppDispatch): Promise<object | undefined> => {
    if (!(await dispatch(loadCustomer()))) throw setCustomError()
    return before !== wanted && textOfRecord(getCustomer() as UserInfo) === wanted ? {} : undefined
  }
}

const failWithoutCustomer = (): Call<never> => async (dispatch) => {
  dispatch(stop_update_userinfo(false, SAVE_FAILED, NO_CUSTOMER))
  return { error: setCustomError(STATUS_CODE_UNKNOW, NO_CUSTOMER, SAVE_FAILED) }
}

/**
 * Saves the fields of the form and the ticked preferences, on the server and then here. What the form lacks stays as
 * it is.
 */
export const update_info =
  (form: ProfileForm): Call<Answer> =>
  async (dispatch, getState) => {
    if (!hasCustomerId(getCustomer())) return dispatch(failWithoutCustomer())
    const { selectedOfferProducts, selectedOfferTimes } = getState().userReducer
    const changed = preferences(getState().userReducer)
    const customer = { ...toServer(fill(form)), ...changed }
    const outcome = await dispatch(
      call({
        document: mutations.updateUserV2,
        variables: { customer },
        uri,
        key: JSON.stringify(customer),
        landed: landed(form),
        at: 'updateCustomerInfoV2',
        refused: ({ message }) => setCustomError(STATUS_CODE_UNKNOW, message ?? '', message ?? ''),
        events: {
          ...updating,
          // Only the lists that were sent: the others may have been loaded anew meanwhile.
          succeed: (_answer: Answer) => [
            ...(changed.ProductGroupInfo ? [storeSelectedOfferProducts(selectedOfferProducts)] : []),
            ...(changed.timeNotificationInfo ? [storeSelectedOfferTimes(selectedOfferTimes)] : []),
            keepRecord(() => fill(form)),
          ],
        },
      }),
    )
    // Loads the ids that the server has given to the new choices. Unticking one later needs its id.
    if (outcome.data) {
      await Promise.all([
        changed.ProductGroupInfo && dispatch(getOfferProductsV2()),
        changed.timeNotificationInfo && dispatch(getOfferTimesV2()),
      ])
    }
    return outcome
  }

type ShortForm = Pick<ProfileForm, 'birthday' | 'currentProvince'>

const updateBirthdayAndProvince =
  (form: ShortForm): Call<unknown> =>
  (dispatch) => {
    if (!hasCustomerId(getCustomer())) return dispatch(failWithoutCustomer())
    const { BIRTHDAY, RESIDENCEPROVINCEID } = toServer(fill(form)).customerUpdate
    return dispatch(
      call({
        document: mutations.updateUser,
        variables: { customer: { RESIDENCEPROVINCEID, BIRTHDAY } },
        uri,
        at: 'updateCustomerInfo',
        key: JSON.stringify(form),
        landed: landed(form),
        events: { ...updating, succeed: () => keepRecord(() => fill(form)) },
      }),
    )
  }

type SeasonalForm = {
  form: ShortForm
  /** Whether the customer has changed the birth date or the province. */
  saveProfile: boolean
  /** Claims the reward that the game gives for filling in the form. */
  claim: () => Call<unknown>
}

/** Saves the form of the seasonal game, step by step; the first failure ends it. */
export const update_info_christmas =
  ({ form, saveProfile, claim }: SeasonalForm): Call<unknown> =>
  async (dispatch) => {
    const saved = saveProfile ? await dispatch(updateBirthdayAndProvince(form)) : { data: null }
    for (const step of [updateAllNotificationTimeCustomer, updateAllProductGroupCustomer, claim]) {
      if (saved.data === undefined) return saved
      const { data, error } = await dispatch(step())
      if (data === undefined) return { error }
    }
    return saved
  }

/**
 * Loads how often the customer has changed each field, because some can be changed only a few times. When it fails, the
 * known numbers stay.
 */
export const getQuantityUpdateProfile = () =>
  call({
    document: queries.getQuantityUpdateProfile,
    uri,
    read: (answer?: { attributeUpdateProfile?: ProfileChanges[] | null } | null) =>
      answer?.attributeUpdateProfile ?? [],
    events: { succeed: (changes: ProfileChanges[]) => getNumberUpdateProfile(changes) },
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/**
 * The server makes a new address of each one without an id. So it doesn't get those again that it has from an earlier
 * save, which may have failed later on, or whose answer got lost.
 */
async function withoutKnown(addresses: ShipAddress[]): Promise<ShipAddress[]> {
  if (addresses.every(({ shipAddressId }) => shipAddressId)) return addresses
  const known = await askAddresses()
  return addresses.filter(
    (address) => address.shipAddressId || !known.some((one) => isSamePlace(one, address)),
  )
}

/** Changes the record on the phone at once, and then the addresses, name, gender and e-mail on the server. */
export const update_userInfo_byAction =
  ({ fullName, ...fields }: Fields): Call<unknown> =>
  (dispatch) => {
    const given = { ...fields, fullName: fullName && tidy(fullName) }
    const record = merge(given)
    void setCustomer({ update: record })
    const addresses = (record.address ?? []).filter(({ shipAddressId }) => IsValidateObject(shipAddressId))
    const { fullName: name, gender: GENDER, email: EMAIL } = record
    return dispatch(
      request({
        async send(checkAwaited) {
          const { access_token, deviceToken } = getAccessApp()
          if (!access_token || !deviceToken) throw setCustomError()
          const shipAddress = (await withoutKnown(addresses)).map(toServerAddress)
          checkAwaited()
          if (shipAddress.length > 0) {
            await ask({ document: mutations.updateAddress, variables: { shipAddress }, uri })
            checkAwaited()
          }
          const customer = { FULLNAME: name, FULLNAME_EN: name, GENDER, EMAIL }
          return ask({
            document: mutations.updateUser,
            variables: { customer },
            uri,
            at: 'updateCustomerInfo',
          })
        },
        // Whoever presses twice gets the outcome of the first save.
        isBusy: () => true,
        key: JSON.stringify(record),
        events: { ...updating, succeed: () => keepRecord(() => merge(given)) },
      }),
    )
  }
