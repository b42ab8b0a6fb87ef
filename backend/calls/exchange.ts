/** Connects two ends of a call: each hears of the other's sound, and where it can be reached. */
export type Description = { type: 'offer' | 'answer'; sdp: string }

/** A customer's phone, or the page that plays the call centre. */
export type End = {
  ring(call: Call, offer: Description): void
  accept(answer: Description): void
  /** Where the other end can be reached. */
  trickle(candidate: unknown): void
  hangUp(reason: string): void
  /** The other end has moved to another network, and says anew where its sound comes from. */
  renew?(offer: Description): void
  /** The other end has pressed a key. */
  press?(key: string): void
}

export type Call = {
  /** Takes in the end that is called, and lets it ring. */
  reach(end: End): void
  accept(answer: Description): void
  trickle(from: End, candidate: unknown): void
  renew(from: End, offer: Description): void
  press(from: End, key: string): void
  /** One end hangs up, or nobody answers: the others hear why. */
  hangUp(reason: string, from?: End): void
}

/** `onEnd` is called once, when the call is over. */
export function createCall(caller: End, offer: Description, onEnd = () => {}): Call {
  const early: unknown[] = []
  let called: End | undefined
  let isOver = false
  /** The end whose offer is answered next. */
  let asking = caller
  const otherOf = (from: End) => (from === caller ? called : caller)
  const call: Call = {
    reach(end) {
      if (called || isOver) return
      called = end
      end.ring(call, offer)
      for (const candidate of early.splice(0)) end.trickle(candidate)
    },
    accept: (answer) => asking.accept(answer),
    trickle(from, candidate) {
      const other = otherOf(from)
      if (other) other.trickle(candidate)
      else early.push(candidate)
    },
    renew(from, offer) {
      asking = from
      otherOf(from)?.renew?.(offer)
    },
    press: (from, key) => otherOf(from)?.press?.(key),
    hangUp(reason, from) {
      if (isOver) return
      isOver = true
      for (const end of [caller, called]) if (end !== from) end?.hangUp(reason)
      onEnd()
    },
  }
  return call
}
