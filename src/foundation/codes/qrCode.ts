import QRCode from 'qrcode'

/**
 * The rows of a QR code, which can still be read with a logo over a quarter of its width. None for too long a text.
 */
export function qrCodeModules(text: string): string[] {
  try {
    let code = QRCode.create(text, { errorCorrectionLevel: 'Q' })
    // The smallest code has too few modules to do without those under the logo.
    if (code.version === 1) code = QRCode.create(text, { errorCorrectionLevel: 'H', version: 2 })
    const { data, size } = code.modules
    return Array.from({ length: size }, (_, row) => data.slice(row * size, (row + 1) * size).join(''))
  } catch {
    return []
  }
}
