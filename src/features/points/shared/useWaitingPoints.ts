import { useState } from 'react'
import { useAppSelector } from '@/features/store'
import type { PendingPointEntry } from '../requests/pendingPoints'

const NOTHING: readonly PendingPointEntry[] = []

/**
 * The purchases whose points wait for the customer. The last ones stay while they are loaded anew, and when that fails.
 * `isKnown` is false until the first load has ended; `forget` drops the list until the next one has come.
 */
export function useWaitingPoints() {
  const { data, isSuccess, isError } = useAppSelector((state) => state.homeReducer.listEarnPoint)
  const [known, setKnown] = useState<readonly PendingPointEntry[]>()
  if (isSuccess && data !== known) setKnown(data as PendingPointEntry[])
  if (isError && !known) setKnown(NOTHING)
  return { list: known ?? NOTHING, isKnown: known !== undefined, forget: () => setKnown(undefined) }
}
