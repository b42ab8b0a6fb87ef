import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useMemo, useSyncExternalStore } from 'react'

/** All campaign screens load into the same slots of the store. The owner is the screen whose data they hold now. */
const owners = new Map<'detail' | 'ranking', object>()
const listeners = new Set<() => void>()

function setOwner(slots: 'detail' | 'ranking', owner?: object): void {
  if (owner) owners.set(slots, owner)
  else owners.delete(slots)
  for (const listener of [...listeners]) listener()
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

type OwnSlots = {
  campaignId: number
  /** False while the screen doesn't need the slots. */
  isWanted?: boolean
  load: () => void
  /** Empties the slots for the next screen. */
  reset?: () => void
}

/**
 * Loads the shared slots for the screen that the customer looks at, also when they return from another campaign. Draw
 * the slots only while `isOwner` is true: otherwise they hold another campaign, or soon will. After waiting for
 * something, ask `ownsNow()` before loading more: the customer may have left the screen meanwhile.
 */
export function useOwnSlots(
  slots: 'detail' | 'ranking',
  { campaignId, isWanted = true, load, reset }: OwnSlots,
) {
  const own = useMemo(() => ({ campaignId }), [campaignId])
  const isOwner = useSyncExternalStore(subscribe, () => owners.get(slots) === own)
  const isFocused = useIsFocused()

  const take = useEffectEvent(() => {
    setOwner(slots, own)
    load()
  })
  useEffect(() => {
    if (isWanted && isFocused && !isOwner) take()
  }, [isWanted, isFocused, isOwner])

  const leave = useEffectEvent((left: object) => {
    if (owners.get(slots) !== left) return
    reset?.()
    setOwner(slots)
  })
  useEffect(() => (isWanted ? () => leave(own) : undefined), [isWanted, own])

  return { isOwner, ownsNow: () => owners.get(slots) === own }
}
