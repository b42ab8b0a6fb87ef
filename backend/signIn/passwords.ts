import { Refusal } from '../feature'
import { memory } from '../memory'
import type { Customer, World } from '../world'

const WRONG_TRIES = 5
/** In ms after the last wrong password; until then the right one is refused, too. */
const PAUSE = 5 * 60_000

/** A new password begins with new tries. */
const triesOf = memory((_: Customer) => ({ password: '', wrong: 0, latest: 0 }))

/** Refuses a wrong password, and any password after too many wrong ones: nobody may try until one fits. */
export function checkPassword(world: World, customer: Customer, password: string): void {
  const tries = triesOf(customer)
  if (tries.password !== customer.password || world.now() - tries.latest >= PAUSE)
    Object.assign(tries, { password: customer.password, wrong: 0 })
  if (tries.wrong >= WRONG_TRIES) throw new Refusal('Too many wrong passwords.', 429)
  if (password === customer.password) {
    tries.wrong = 0
    return
  }
  Object.assign(tries, { wrong: tries.wrong + 1, latest: world.now() })
  throw new Refusal('cdp.profile.oauth.password.error.not_matched')
}
