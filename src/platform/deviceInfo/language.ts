/** The first of the device's languages that is offered: by the whole tag, else by the language alone. */
export function bestLanguage(
  offered: readonly string[],
  wanted: readonly { tag: string; isRTL: boolean }[],
): { languageTag: string; isRTL: boolean } | undefined {
  const language = (tag: string) => tag.toLowerCase().split(/[-_]/)[0]
  for (const { tag, isRTL } of wanted) {
    const match =
      offered.find((one) => one.toLowerCase() === tag.toLowerCase()) ??
      offered.find((one) => language(one) === language(tag))
    if (match) return { languageTag: match, isRTL }
  }
  return undefined
}
