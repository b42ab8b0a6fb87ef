/** Whether an address, with or without its scheme, is this very machine. */
export const isLocal = (address: string): boolean =>
  /^(https?:\/\/)?(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(address)
