import { nextTick, sleep } from './timing'

/**
 * Lets `maxRequests` operations start at once. The bucket does not refill with time: an operation
 * that finds it empty starts the refill and waits for it.
 */
export class TokenBucketRateLimiter {
  count = 0
  resetTimeout: ReturnType<typeof setTimeout> | undefined

  constructor(
    readonly maxRequests: number,
    readonly maxRequestWindowMS: number,
  ) {}

  reset(): void {
    this.count = 0
    this.resetTimeout = undefined
  }

  scheduleReset(): void {
    this.resetTimeout ??= setTimeout(() => this.reset(), this.maxRequestWindowMS)
  }

  async acquireToken<Result>(operation: () => Result | Promise<Result>): Promise<Result> {
    while (this.count === this.maxRequests) {
      await nextTick()
      this.scheduleReset()
      await sleep(this.maxRequestWindowMS)
    }
    // Taken before the first wait, so operations that start together never share a token.
    this.count += 1
    await nextTick()
    return operation()
  }
}
