/** The accounts to which a customer can transfer what an order still costs. The home slice keeps them. */
import type { BankTransferAccount } from '@/components/documents/TransferBlock'
import { carrying, event, phases } from '@/features/request/events'

const because = (error: { descriptionError: string; errorCode: number }) => ({ error })

export const paymentAccounts = {
  ...phases(
    'GET_PAYMENT_ACCOUNT_TMS',
    (listTMSPaymentAccount: BankTransferAccount[]) => ({ listTMSPaymentAccount }),
    because,
  ),
  start: event('START_GET_PAYMENT_ACCOUNT_TMS', carrying<unknown>),
}
export const bankAccounts = {
  ...phases('GET_BANK_ACCOUNT', (listBankAccount: unknown[]) => ({ listBankAccount }), because),
  start: event('START_GET_BANK_ACCOUNT', carrying<unknown>),
}
