/** Phones are phone-sized already. */
export const showInFrame = (): boolean => false
