import QRCode from 'qrcode'

/** The rows of a QR code, which can still be read with a quarter of it covered by a logo. */
export function qrCodeModules(text: string): string[] {
  const { data, size } = QRCode.create(text, { errorCorrectionLevel: 'Q' }).modules
  return Array.from({ length: size }, (_, row) => data.slice(row * size, (row + 1) * size).join(''))
}
