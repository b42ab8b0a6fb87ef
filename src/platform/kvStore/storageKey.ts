/**
 * The key of all that the app stores on a phone: 32 letters. It is missing while the key-value store is closed, and when
 * the phone gives no key. Then nothing may be written to the disk.
 */
export const storageKey: { value?: string } = {}
