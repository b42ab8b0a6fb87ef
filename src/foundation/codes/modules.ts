/** Codes as the modules they consist of: "1" is dark, "0" is light. How they look is for the components. */
import { CODE128 } from 'jsbarcode/bin/barcodes/CODE128'
import QRCode from 'qrcode'

/** Code 128 in one row; nothing for a text that it can't hold. */
export function barcodeModules(text: string): string | undefined {
  if (!text) return undefined
  const encoder = new CODE128(text, {})
  return encoder.valid() ? encoder.encode().data : undefined
}

/** The rows of a QR code, which can still be read with a quarter of it covered by a logo. */
export function qrCodeModules(text: string): string[] {
  const { data, size } = QRCode.create(text, { errorCorrectionLevel: 'Q' }).modules
  return Array.from({ length: size }, (_, row) => data.slice(row * size, (row + 1) * size).join(''))
}

/** One SVG path for all dark modules, each one unit wide and high. Neighbours are joined: seams would be seen. */
export const modulePath = (rows: readonly string[]): string =>
  rows
    .flatMap((row, y) =>
      Array.from(
        row.matchAll(/1+/g),
        ({ 0: run, index }) => `M${index} ${y}h${run.length}v1h-${run.length}z`,
      ),
    )
    .join('')

/**
 * The size of a module that fills `room` as far as whole pixels of the screen allow: only then are all bars equally
 * sharp. Where that would cost too much of the size, soft edges are the lesser evil, unless there is nothing but edges.
 */
export function moduleSize(room: number, count: number, pixelRatio: number): number {
  const pixels = (room * pixelRatio) / count
  const whole = Math.floor(pixels + 1e-6)
  const isWorthIt = whole > pixels * 0.85 || (pixels > 1 && pixels < 2)
  return (isWorthIt ? whole : pixels) / pixelRatio
}
