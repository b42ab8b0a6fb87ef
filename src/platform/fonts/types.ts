/** Makes the nine faces "Inter-Thin" to "Inter-Black" known, each as a font family of that name. */
export type RegisterFonts = () => void
