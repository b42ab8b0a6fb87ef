/** The bills that the customer paid through the app, and paying one that is still open. */

import type { AppNavigation } from '@/features/navigation'
import { abandon, call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { service } from '@/foundation/services'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { billKind } from '../bills'
import { payment } from '../state/detailHistoryPaymentCollectionServiceReducer'
import { billCheck, payments, resetBillCheck } from '../state/historyFinanceReducer'

/** These services give the reason of a refusal in `messageDetail`. */
const refused = ({ messageDetail }: { messageDetail?: string | null }) =>
  setCustomError(undefined, '', messageDetail ?? '')

export const getHistoryPaymentCollectionService = () =>
  call({
    document: queries.historyPaymentCollectionService,
    variables: { inputRequest: { typePayment: 'HISTORY' } },
    at: 'historyPaymentCollectionServiceResponse?',
    refused,
    events: payments,
  })

export const detailHistoryPaymentCollectionService = (saleOrderId: string | number) =>
  call({
    document: queries.detailHistoryPaymentCollectionService,
    variables: { inputRequest: { saleOrderId } },
    at: 'detailHistoryPaymentCollectionServiceResponse?',
    key: saleOrderId,
    keepsData: true,
    refused,
    events: payment,
  })

type BillRequest = {
  saleOrderID: string
  /** The kind, a `keyPayment`. */
  typePayment: string
  productID?: string
  airtimeTransactionTypeID?: string | number
  contractId?: string
}

/** Asks whether the bill is still as it was. */
export const checkBillService = ({
  saleOrderID,
  typePayment,
  productID,
  airtimeTransactionTypeID,
  contractId,
}: BillRequest) =>
  call({
    document: queries.checkBillChangeService,
    variables: {
      inputRequest: { saleOrderID, typePayment, productID, airtimeTransactionTypeID, contractId },
    },
    at: 'billChangeResponse',
    refused: ({ messageDetail }) =>
      setCustomError(undefined, '', messageDetail || 'Đã có lỗi xảy, vui lòng thử lại sau.'),
    events: billCheck,
  })

/** Called before a screen with bills opens: drops the answer to a check that still runs. */
export const resetCheckBillState = (): AppThunk => (dispatch) => {
  abandon(billCheck.start.type)
  dispatch(resetBillCheck())
}

/**
 * Checks an open bill and leads on to its payment, or says what has become of it. `goes` tells whether the payment may
 * return to a screen that is open already. Nothing happens when the customer has left the screen meanwhile.
 *
 * Gives whether nothing is left to pay: a screen that still shows the bill as open has to load it again.
 */
export const payBill =
  (
    bill: BillRequest & { totalPaid?: number },
    navigation: Pick<AppNavigation, 'push' | 'navigate' | 'isFocused'>,
    goes: 'push' | 'navigate' = 'push',
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { data, error } = await dispatch(checkBillService(bill))
    if (!navigation.isFocused()) return false
    if (error) {
      service('showFlashMessage')('bottom', { message: error.errorReason, duration: 2500, icon: 'wifi' })
      return false
    }
    if (!data) return false

    const { isBillsChange, isBillsDebtPaid, totalAmountNew, totalRemain } = data
    const { saleOrderID: saleOrderId, typePayment, totalPaid } = bill
    const { productID, airtimeTransactionTypeID } = bill
    const known = { collectionCode: bill.contractId, productID, airtimeTransactionTypeID }
    const { route, word } = billKind(typePayment)

    if (!isBillsChange && totalRemain && totalRemain > 0 && route) {
      const bankPaymentInput = { ...known, typePayment, totalAmount: totalRemain, saleOrderId, totalPaid }
      if (goes === 'push') navigation.push(route, { bankPaymentInput })
      else navigation.navigate(route, { bankPaymentInput })
    } else if (isBillsDebtPaid && totalAmountNew === 0) {
      const message = `Hóa đơn ${word} của Quý Khách đã được thanh toán, vui lòng kiểm tra lại với đối tác. Xin cảm ơn!`
      tell({ title: '', message, confirmText: 'Trở về' })
    } else if (isBillsChange && totalAmountNew && totalAmountNew > 0) {
      const message = `Số tiền cần thanh toán cho hóa đơn ${word} đã thay đổi. Quý Khách vui lòng nhấn "Tiếp tục" để xem chi tiết và thanh toán. Xin cảm ơn!`
      tell({
        title: '',
        message,
        confirmText: 'Tiếp tục',
        onConfirmPressed: () => {
          if (route)
            navigation.push(route, { detailSearchBillInput: known, checkBillProcessFromHistory: true })
        },
      })
    }
    return !totalRemain
  }
