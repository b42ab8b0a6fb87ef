/** Reward programmes: their gifts, their stock and who has claimed, and the popups addressed to one customer. */
import { asRequest, carrying, change, event, phases, sliceReducer, typesOf } from '@/features/request/events'
import { requestSlot } from '@/features/request/requestSlot'

export type RewardProgramAttribute = {
  rewardAttributeId: number
  rewardProgramId: number
  attributeCode: string
  attributeId: number
  /** A date is a count of milliseconds. */
  value: string
  createdUser: string
  createdDate: string
}

/** How much was granted, and how much of it is taken. */
type Amount = { totalValue: number; redeemValue: number }

export type RewardProgramLimit = {
  rewardProgramId: number
  reason: string
  reasonCode: string
  /** Without a programme in its key, a unit counts what this customer may claim. */
  rewardUnits: { rewardUnitId: number; key: { rewardProgramID: number | null }; value: Amount }[]
}

export type RewardIssueResult = {
  rewardProgramId: number
  voucherConcern: string
  rewardRecordId: number
  rewardUnits: { unitName: string; quantity: number; totalRedeem: number; totalQuantity: number }[]
}

export type RewardEntry = { nameUser: string; customerPhone: string; receiveDate: string; userInfo: string }
export type Pagination = { totalSize: number; pageSize: number; pageIndex: number; totalPages: number }
export type RewardEntries = { listRewardEntry?: RewardEntry[] | null; pagination?: Pagination }

export type CustomerRewardProgram = {
  rewardProgramId: number
  appIcon: string
  /** A limit may come without its amounts. */
  limitValues: { value: Amount | null }[]
}

export type RewardUnitDescription = {
  rewardProgramId: number
  rewardUnitId: number
  listAttribute: {
    unitGiftImage: string
    unitGiftName: string
    unitGiftQuantity: number
    unitGiftDescription: string
    productCode: string
    unitType: string
  }
}

export type PopupProgram = {
  popupId: number
  popupProgramId: number
  popupCustomerId: number
  listAttributes: { attributeCode: string; value: string; valueType: 'string' | 'integer' | 'boolean' }[]
}

const slotOf = <Data>() => requestSlot<Data | undefined>(undefined)

const rewardProgramState = {
  getAttributeByRewardProgram: {
    ...slotOf<RewardProgramAttribute[]>(),
    /** The server's code of the failure, or a record: not for customers. */
    errorReason: '' as string | object,
    message: '' as string | undefined,
  },
  getRewardProgramLimit: slotOf<RewardProgramLimit[]>(),
  getRewardIssueGiftByRewardProgram: slotOf<RewardIssueResult>(),
  getReportRuzIder: { ...requestSlot<RewardEntry[]>([]), pagination: undefined as Pagination | undefined },
  getListRewardProgramByCustomer: slotOf<CustomerRewardProgram[]>(),
  GetRewardUnitDescription: slotOf<RewardUnitDescription[]>(),
  dataPopupGift: slotOf<PopupProgram[]>(),
}

export const attributes = {
  ...phases('GET_ATTRIBUTE_REWARD_PROGRAM', carrying<RewardProgramAttribute[]>),
  fail: event(
    'ERROR_GET_ATTRIBUTE_REWARD_PROGRAM',
    (error: string | { code: number; errorReason: string }, message?: string) => ({ error, message }),
  ),
}
export const limits = phases('GET_REWARD_PROGRAM_LIMIT', carrying<RewardProgramLimit[]>)
export const claim = phases('GET_REWARD_ISSUE_GIFT_REWARD_PROGRAM', carrying<RewardIssueResult | undefined>)
export const recipients = phases('GET_REPORT_SAM_ZONE', carrying<RewardEntries>)
export const programs = phases('GET_LIST_REWARD_PROGRAM_CUSTOMER', carrying<CustomerRewardProgram[]>)
export const units = {
  start: event('START_GET_UNIT_REWARD_PROGRAM'),
  succeed: event('SUCCESS_GET_SUGGEST_VERIFY_PROGRAM', (data?: RewardUnitDescription[]) => ({ data })),
  fail: event('ERROR_GET_UNIT_REWARD_PROGRAM', () => ({ data: [] })),
}
export const popups = {
  start: event('START_GET_POPUP_PROGRAM_BY_CUSTOMER'),
  end: event('GET_POPUP_PROGRAM_BY_CUSTOMER', (data: PopupProgram[], success: boolean) => ({
    data,
    success,
    error: !success,
  })),
}

export const actionRewardProgram = typesOf(attributes, limits, claim, recipients, programs, units, popups)

export const rewardProgramReducer = sliceReducer(rewardProgramState, (on, slot) => {
  slot((state) => state.getRewardProgramLimit).follows(limits, asRequest)
  slot((state) => state.getRewardIssueGiftByRewardProgram).follows(claim, asRequest)
  slot((state) => state.getListRewardProgramByCustomer).follows(programs, asRequest)
  slot((state) => state.getAttributeByRewardProgram).follows(attributes, {
    ...asRequest,
    fail: (it, { error, message }) => {
      const errorCode = typeof error === 'string' ? undefined : error.code
      change(it, {
        fetching: false,
        success: false,
        error: true,
        errorReason: error,
        errorCode,
        message,
      })
    },
  })
  slot((state) => state.getReportRuzIder).follows(recipients, {
    ...asRequest,
    succeed: (it, { data: { listRewardEntry, pagination } }) => {
      change(it, { fetching: false, success: !!listRewardEntry, error: !listRewardEntry })
      if (listRewardEntry) change(it, { data: [...it.data, ...listRewardEntry], pagination })
    },
  })
  on(units.start, (state) => {
    state.GetRewardUnitDescription = { ...slotOf(), fetching: true }
  })
  on(units.succeed, (state, { data }) => {
    state.GetRewardUnitDescription = { ...slotOf(), success: true, data }
  })
  on(units.fail, ({ GetRewardUnitDescription: it }, { data }) => {
    change(it, { data, fetching: false, success: false, error: true })
  })
  on(popups.start, (state) => change(state.dataPopupGift, { fetching: true }))
  on(popups.end, ({ dataPopupGift: it }, { data, success, error }) => {
    change(it, { data, success, error, fetching: false })
  })
})
