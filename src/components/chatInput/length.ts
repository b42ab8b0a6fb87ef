/** The longest text that the support chat takes. */
export const MOST_BYTES = 1000

/** The server counts bytes; a Vietnamese letter has up to three. */
export const getLengthText = (text: string): number => new TextEncoder().encode(text).length
