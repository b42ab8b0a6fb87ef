import { useEffect, useEffectEvent, useState } from 'react'
import type { Outcome } from '@/features/call'
import type { BankTransferAccount } from '@/features/cleaning/requests/paymentAccounts'

type Accounts = BankTransferAccount[]

/**
 * The accounts for what an order still costs: nothing while they load, none when there is nothing to pay or they can't
 * be had. They belong to one order: those of the order before never show.
 */
export function useTransferAccounts(
  /** Names the order and the amount; nothing when there is nothing to pay. */
  owed: string | undefined,
  load: () => Promise<Outcome<Accounts>>,
): Accounts | undefined {
  const [loaded, setLoaded] = useState<{ owed: string; accounts: Accounts }>()
  const ask = useEffectEvent(load)

  useEffect(() => {
    if (!owed) return
    let isWanted = true
    void ask().then(({ data }) => {
      if (isWanted) setLoaded({ owed, accounts: data ?? [] })
    })
    return () => {
      isWanted = false
    }
  }, [owed])

  if (!owed) return []
  return loaded?.owed === owed ? loaded.accounts : undefined
}
