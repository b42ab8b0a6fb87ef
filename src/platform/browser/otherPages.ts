/**
 * A line to the other pages of this browser. Older browsers have none, and Firefox refuses it to customers who block
 * cookies.
 */
export function openLine(name: string): BroadcastChannel | undefined {
  try {
    return new BroadcastChannel(name)
  } catch {
    return undefined
  }
}
