/**
 * What the app's page may load and do. Text of strangers that gets into the page can do no more, either. A feature that
 * needs more gets its source here, with the reason beside it.
 */
const SOURCES: Record<string, string[]> = {
  'default-src': ["'self'"],
  // Decoders of codes and documents are WebAssembly. Feature modules run from object addresses: only the app's own code
  // can make such an address, and it makes them of scripts whose signature holds.
  'script-src': ["'self'", "'wasm-unsafe-eval'", 'blob:'],
  // Components write their styles into the page.
  'style-src': ["'self'", "'unsafe-inline'"],
  // Banners lie with many hosts; photos just taken have object addresses.
  'img-src': ["'self'", 'data:', 'blob:', 'https:'],
  'connect-src': ["'self'", 'data:', 'blob:'],
  'media-src': ["'self'", 'blob:'],
  'worker-src': ["'self'", 'blob:'],
  // Offers and surveys are pages of partners; on wide windows the app itself runs in a frame.
  // Telephone numbers and addresses in them open other apps; a refused one would leave the frame blank.
  'frame-src': ["'self'", 'https:', 'http:', 'tel:', 'mailto:', 'sms:'],
  'object-src': ["'none'"],
  'base-uri': ["'none'"],
  'form-action': ["'none'"],
  'frame-ancestors': ["'self'"],
}

/** Settings that name what the page fetches data and films from. */
const SERVICES = /^EXPO_PUBLIC_.*(HOST|MICRO|WS|MAP|GATEWAY|OUTBOUND|TIME_URL|REACHABILITY_URL)$/

/** `'self'` covers the services on the page's own host. Those on others are named one by one. */
const otherHosts = (): string[] =>
  Object.entries(process.env).flatMap(([name, value = '']) =>
    SERVICES.test(name) ? (/^\w+:\/\/[^/]+/.exec(value) ?? []) : [],
  )

export function contentPolicy(): string {
  const hosts = [...new Set(otherHosts())]
  return Object.entries(SOURCES)
    .map(([kind, sources]) => [kind, ...sources, ...(/connect|media/.test(kind) ? hosts : [])].join(' '))
    .join('; ')
}
