/** The codes of top-up cards and keys that an order holds. They are worth money: shown on request, and kept nowhere. */

import { call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import type { CodeCard } from '../state/records'
import { codes } from '../state/trackOrderReducer'

/** Lines for codes that the customer has not asked to see. */
export const handleDataCodeCard = (serialNumbers: string[]): CodeCard[] =>
  serialNumbers.map((serialNumber) => ({ serialNumber, transactionIMEI: '', expiryDate: '', isShow: false }))

/** Changes the lines of the order that is open now. */
const updateCards =
  (change: (card: CodeCard) => CodeCard): AppThunk =>
  (dispatch, getState) => {
    dispatch(codes.store(getState().trackOrderReducer.listCodeCard.map(change)))
  }

type CodeRequest = {
  inputRequest: { saleOrderDetailId?: string | null; saleOrderId?: string | null; serialNumber: string }
}
type Sold = { listGetOutTrans: { [Field in keyof Omit<CodeCard, 'isShow'>]?: string | null }[] }

/** Fetches the code of one card and shows it. */
export const getCodeCard = (variables: CodeRequest) =>
  call({
    document: queries.getCodeCard,
    variables,
    at: 'getOusTrans',
    read: ({ listGetOutTrans }: Sold): CodeCard => {
      const sold = listGetOutTrans?.at(-1)
      const transactionIMEI = (sold?.transactionIMEI ?? '').trim().replaceAll('-', '')
      if (!transactionIMEI) throw setCustomError()
      const { serialNumber, expiryDate } = sold ?? {}
      return {
        serialNumber: serialNumber ?? '',
        transactionIMEI,
        expiryDate: expiryDate ?? '',
        isShow: true,
      }
    },
    text: () => 'Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau.',
    events: {
      succeed: (found) => updateCards((card) => (card.serialNumber === found.serialNumber ? found : card)),
    },
  })

/** Shows known codes or hides them; without `toggle` they are hidden. */
export const updateDataCodeCard = (serialNumbers: string[], toggle: boolean) =>
  updateCards((card) =>
    serialNumbers.includes(card.serialNumber) ? { ...card, isShow: toggle && !card.isShow } : card,
  )
