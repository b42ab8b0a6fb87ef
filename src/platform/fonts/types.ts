/**
 * Makes the nine faces "Inter-Thin" to "Inter-Black" known, each as a font family of that name, and
 * "Inter-Semibold", the component kit's spelling. Ends when the faces of the first screen can be drawn, so that
 * its text does not move afterwards; it never fails.
 */
export type RegisterFonts = () => Promise<void>

/** The family of the narrow letters "RobotoCondensed-Regular": the system's own, or Inter where it has none. */
export type NarrowFamily = string
