/** The bank accounts to which a customer can transfer what an order still costs. */
import type { BankTransferAccount } from '@/components/documents/TransferBlock'
import { call, networkTextOr } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { getInfoUser } from '@/foundation/utils/customer'
import { type CustomError, setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { bankAccounts, paymentAccounts } from '../state/transferAccounts'

type Accounts = BankTransferAccount[]
type Answer = {
  isError?: boolean | null
  message?: string | null
  messageDetail?: string | null
  listTMSPaymentAccount?: Accounts | null
  accountReponses?: Accounts | null
}

const REFUSED = 'account_refused'

function refused({ messageDetail, message }: Answer): CustomError {
  const { gender, fullName } = getInfoUser()
  const text = messageDetail || message || `Đã có lỗi xảy ra, ${gender} ${fullName} vui lòng thử lại`
  return setCustomError(undefined, REFUSED, text)
}

function accountsIn(answer: Answer): Accounts {
  const list = answer.accountReponses ?? answer.listTMSPaymentAccount
  if (answer.isError || !list?.length) throw refused(answer)
  return list
}

const textOf = (failure: CustomError) =>
  failure.error === REFUSED ? failure.errorReason : networkTextOr()(failure)

const howToRead = { at: 'careResponseData', refused, read: accountsIn, text: textOf } as const

/** What the store hears of a call for accounts. Both calls have a slot of the same form. */
const follow = ({ reset, start, succeed, fail }: typeof paymentAccounts | typeof bankAccounts) => ({
  reset,
  start: () => start(undefined),
  succeed,
  fail: ({ errorReason, code }: CustomError) => fail({ descriptionError: errorReason, errorCode: code }),
})

type Transfer = {
  paymentAmount: number
  voucherConcern?: string | number | null
  saleOrderID?: string | null
}

/** For a visit of the home service. */
export const getPaymentAccount = ({ paymentAmount, voucherConcern, saleOrderID }: Transfer) =>
  call({
    document: queries.getPaymentAccount,
    variables: {
      inputRequest: {
        totalPaid: paymentAmount,
        crmSaleOrderID: voucherConcern,
        brandID: null,
        saleOrderID: saleOrderID || null,
      },
    },
    ...howToRead,
    events: follow(paymentAccounts),
  })

type ShopTransfer = Omit<Transfer, 'saleOrderID'> & {
  voucherConcernType?: number
  originateStoreID?: number | null
  outputTypeId?: string | null
}

/** For an order of a shop. */
export const getBankAccount =
  (transfer: ShopTransfer): AppThunk<Promise<{ data?: Accounts; error?: CustomError }>> =>
  (dispatch, getState) => {
    const { fullName, gender } = getState().userReducer.userInfo
    const { voucherConcern, voucherConcernType = 1, originateStoreID, paymentAmount, outputTypeId } = transfer
    return dispatch(
      call({
        document: queries.getBankAccount,
        variables: {
          inputRequest: {
            voucherConcern,
            voucherConcernType,
            customerName: fullName,
            originateStoreID,
            gender: gender ?? 0,
            paymentAmount,
            outputTypeId: outputTypeId ?? null,
          },
        },
        ...howToRead,
        events: follow(bankAccounts),
      }),
    )
  }
