import { useState } from 'react'
import { useAppSelector } from '@/features/store'
import type { PendingPointEntry } from '../requests/pendingPoints'

const NOTHING: readonly PendingPointEntry[] = []

/**
 * The purchases whose points wait for the customer. The last ones stay while they are loaded anew, and when that fails.
 * `forget` drops the list until the next one has come.
 */
export function useWaitingPoints() {
  const { data, isSuccess } = useAppSelector((state) => state.homeReducer.listEarnPoint)
  const [list, setList] = useState(NOTHING)
  if (isSuccess && data !== list) setList(data as PendingPointEntry[])
  return { list, forget: () => setList(NOTHING) }
}
