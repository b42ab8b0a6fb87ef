import type { CustomError } from '@/network/errors'
import { formatErrorCdp } from '@/network/errorTexts'

/** The customer's text for a failure. Only calls to the back-end fail with both a code and a reason. */
export function textOfFailure(failure: unknown, fallback: string, format = formatErrorCdp): string {
  const { code, errorReason } = (failure ?? {}) as Partial<CustomError>
  const isKnown = code !== undefined && code !== null && errorReason !== undefined && errorReason !== null
  return isKnown ? format(code, errorReason, fallback) : fallback
}
