import QRCode from 'qrcode'

/** The rows of a QR code, which can still be read with a quarter of it covered by a logo; none for too long a text. */
export function qrCodeModules(text: string): string[] {
  try {
    const { data, size } = QRCode.create(text, { errorCorrectionLevel: 'Q' }).modules
    return Array.from({ length: size }, (_, row) => data.slice(row * size, (row + 1) * size).join(''))
  } catch {
    return []
  }
}
