/** Milliseconds. */
const APPEARS_AFTER = 200
export const VANISHES_AFTER = 70
const CREATED_SHOWN_HIDES_AFTER = 1500
const SHOWN_LATER_HIDES_AFTER = 3000

/** "opening" waits unseen, so that the keyboard can go first; "closing" is still on the screen. */
export type LayerPhase = 'hidden' | 'opening' | 'shown' | 'closing'

type Listeners = {
  onPhase(phase: LayerPhase): void
  /** The layer has gone, and its owner has not asked for it again meanwhile. */
  onDismiss(): void
  /** The layer has appeared or disappeared. */
  onSettled(isShown: boolean): void
}

/** Decides when a layer is on the screen: its owner shows and hides it, a tap outside or its own time ends it. */
export function layerTiming({ onPhase, onDismiss, onSettled }: Listeners) {
  let phase: LayerPhase = 'hidden'
  let isWanted = false
  let isNew = true
  /** One timer is enough: no phase waits for two things. */
  let timer: ReturnType<typeof setTimeout> | undefined

  function enter(next: LayerPhase, wait?: number, then?: () => void): void {
    clearTimeout(timer)
    timer = then && setTimeout(then, wait)
    if (next === phase) return
    phase = next
    onPhase(phase)
  }

  function show(hidesAfter?: number): void {
    enter('shown', hidesAfter, hidesAfter === undefined ? undefined : () => hide())
    onSettled(true)
  }

  /**
   * A layer that its owner hides comes back if the owner wants it again before it has gone. One that the customer has
   * dismissed doesn't.
   */
  function hide(isByOwner = false): void {
    enter('closing', VANISHES_AFTER, () => {
      const isOverruled = isByOwner && isWanted
      enter('hidden')
      if (!isOverruled) onDismiss()
      onSettled(false)
      if (isOverruled) show()
    })
  }

  return {
    /** Takes what the owner wants, at each of its drawings. */
    update(isShown: boolean, autoHide = false): void {
      isWanted = isShown
      const isFirst = isNew
      isNew = false
      if (isShown && phase === 'hidden') {
        if (!isFirst) show(autoHide ? SHOWN_LATER_HIDES_AFTER : undefined)
        else enter('opening', APPEARS_AFTER, () => show(autoHide ? CREATED_SHOWN_HIDES_AFTER : undefined))
      }
      if (!isShown && phase === 'shown') hide(true)
      if (!isShown && phase === 'opening') {
        enter('hidden')
        onSettled(false)
      }
    },
    /** A tap outside. */
    dismiss(): void {
      if (phase === 'shown') hide()
    },
    stop: () => clearTimeout(timer),
  }
}
