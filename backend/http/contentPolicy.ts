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

export const CONTENT_POLICY = Object.entries(SOURCES)
  .map(([kind, sources]) => [kind, ...sources].join(' '))
  .join('; ')
