import { useEffect, useEffectEvent, useState } from 'react'
import type { BankTransferAccount } from '@/components/documents/TransferBlock'
import type { Outcome } from '@/features/request/call'
import type { SaleOrderDetail } from '../state/records'

type Accounts = BankTransferAccount[]

/**
 * The bank accounts for what an order still costs: undefined while they load, and none when there is nothing to pay or
 * they can't be loaded. They belong to one order: those of the order before never show.
 */
export function useTransferAccounts(
  /** They are asked for anew with each detail that has been loaded. */
  detail: SaleOrderDetail,
  /** Names the order and the amount; nothing when there is nothing to pay. */
  owed: string | undefined,
  load: () => Promise<Outcome<Accounts>>,
): Accounts | undefined {
  const [loaded, setLoaded] = useState<{ owed: string; accounts: Accounts }>()
  const loadAccounts = useEffectEvent(load)

  // biome-ignore lint/correctness/useExhaustiveDependencies: for each detail
  useEffect(() => {
    if (!owed) return
    let isWanted = true
    void loadAccounts().then(({ data }) => {
      if (isWanted) setLoaded({ owed, accounts: data ?? [] })
    })
    return () => {
      isWanted = false
    }
  }, [owed, detail])

  if (!owed) return []
  return loaded?.owed === owed ? loaded.accounts : undefined
}
