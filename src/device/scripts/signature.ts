import { ed25519 } from '@noble/curves/ed25519.js'
import { settings } from '@/platform/settings'

const bytesOf = (base64: string) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0))

/** The name is signed with the text, so that no signed script can stand in for another one. */
export const signedText = (container: string, id: string, text: string): Uint8Array =>
  new TextEncoder().encode(`${container}/${id}\n${text}`)

/** Whether the group has published this text as this script. */
export function isSigned(container: string, id: string, text: string, signature: string): boolean {
  try {
    return ed25519.verify(
      bytesOf(signature),
      signedText(container, id, text),
      bytesOf(settings.MODULE_PUBLIC_KEY),
    )
  } catch {
    // No signature at all, or none that can be read.
    return false
  }
}
