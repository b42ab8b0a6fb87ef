const PAUSE = 100
const LONGEST_WAIT = 5000

/**
 * Waits for a camera that is still opening. It also opens anew when the customer switches to its other side or to
 * films.
 */
export async function whenThere<Value>(read: () => Value | false | null | undefined): Promise<Value> {
  for (let waited = 0; waited < LONGEST_WAIT; waited += PAUSE) {
    const value = read()
    if (value) return value
    await new Promise((resolve) => setTimeout(resolve, PAUSE))
  }
  throw new Error('The camera has no picture.')
}
