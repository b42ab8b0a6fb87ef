import { memory } from './memory'
import type { World } from './world'

/** Answers that a scenario has set in place of the next real one, by phone number and root field. */
const stagedOf = memory((_: World) => new Map<string, () => unknown>())

export function stageAnswer(world: World, phone: string, field: string, answer: () => unknown): void {
  stagedOf(world).set(`${phone} ${field}`, answer)
}

/** Each answer is given only once. */
export function takeStaged(world: World, phone: string, field: string): (() => unknown) | undefined {
  const key = `${phone} ${field}`
  const answer = stagedOf(world).get(key)
  stagedOf(world).delete(key)
  return answer
}
