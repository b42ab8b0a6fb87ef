/**
 * Whether an address, with or without its scheme, is this very machine. Android's emulator calls it 10.0.2.2, and phones
 * name the address that they call as the origin of a socket.
 */
export const isLocal = (address: string): boolean =>
  /^(https?:\/\/)?(localhost|127\.0\.0\.1|10\.0\.2\.2|\[::1\])(:\d+)?$/.test(address)
