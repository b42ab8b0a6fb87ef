/** Of a text in the support chat. */
export const MOST_BYTES = 1000

/** The server counts bytes; a Vietnamese letter has up to three. */
export const getLengthText = (text: string): number => new TextEncoder().encode(text).length
