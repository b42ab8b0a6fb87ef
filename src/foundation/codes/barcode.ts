import { CODE128 } from 'jsbarcode/bin/barcodes/CODE128'

/** Code 128 in one row; nothing for a text that it can't hold. */
export function barcodeModules(text: string): string | undefined {
  if (!text) return undefined
  const encoder = new CODE128(text, {})
  return encoder.valid() ? encoder.encode().data : undefined
}
