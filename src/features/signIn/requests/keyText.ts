import type { CustomError } from '@/network/errors'
import { formatErrorCdp } from '@/network/errorTexts'

/** The `text` of a request whose server names its refusals by keys; a key without a text gets `otherwise`. */
export const keyText =
  (otherwise: string, format = formatErrorCdp) =>
  ({ code, errorReason }: CustomError): string =>
    format(code, errorReason, otherwise)
