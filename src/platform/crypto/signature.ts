import { ed25519 } from '@noble/curves/ed25519.js'
import { settings } from '../settings'

const bytesOf = (base64: string) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0))

/** Whether the signature proves that the group has published this text. */
export function isPublished(text: string, signature: string): boolean {
  try {
    const bytes = new TextEncoder().encode(text)
    return ed25519.verify(bytesOf(signature), bytes, bytesOf(settings.MODULE_PUBLIC_KEY))
  } catch {
    // No signature at all, or none that can be read.
    return false
  }
}
