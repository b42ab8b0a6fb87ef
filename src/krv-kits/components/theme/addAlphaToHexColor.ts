/** "#102030" and 0.5 give "#10203080". An alpha of 0 counts as none given. */
export function addAlphaToHexColor(color: string, alpha?: number): string {
  const share = Math.min(1, Math.max(0, alpha || 1))
  const byte = Math.round(share * 255).toString(16)
  return color + byte.toUpperCase().padStart(2, '0')
}
