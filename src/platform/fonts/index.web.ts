import type { NarrowFamily, RegisterFonts } from './types'

export const narrowFamily: NarrowFamily = 'Inter-SemiBold'

/** The addresses of each face. Its Latin and its Vietnamese letters lie in two small files. */
const FACES: Record<string, [latin: string, vietnamese: string]> = {
  'Inter-Thin': [
    require('@fontsource/inter/files/inter-latin-100-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-100-normal.woff2'),
  ],
  'Inter-ExtraLight': [
    require('@fontsource/inter/files/inter-latin-200-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-200-normal.woff2'),
  ],
  'Inter-Light': [
    require('@fontsource/inter/files/inter-latin-300-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-300-normal.woff2'),
  ],
  'Inter-Regular': [
    require('@fontsource/inter/files/inter-latin-400-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-400-normal.woff2'),
  ],
  'Inter-Medium': [
    require('@fontsource/inter/files/inter-latin-500-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-500-normal.woff2'),
  ],
  'Inter-SemiBold': [
    require('@fontsource/inter/files/inter-latin-600-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-600-normal.woff2'),
  ],
  'Inter-Bold': [
    require('@fontsource/inter/files/inter-latin-700-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-700-normal.woff2'),
  ],
  'Inter-ExtraBold': [
    require('@fontsource/inter/files/inter-latin-800-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-800-normal.woff2'),
  ],
  'Inter-Black': [
    require('@fontsource/inter/files/inter-latin-900-normal.woff2'),
    require('@fontsource/inter/files/inter-vietnamese-900-normal.woff2'),
  ],
}

const VIETNAMESE =
  'U+0102-0103,U+0110-0111,U+0128-0129,U+0168-0169,U+01A0-01A1,U+01AF-01B0,U+0300-0303,U+0309,U+0323,U+1EA0-1EF9,U+20AB'

/** The faces of the first screen. Each has two files, and the text has a letter of each, so that both are loaded. */
const FIRST = ['Inter-Regular', 'Inter-Medium', 'Inter-SemiBold'].map(
  (face) => [`16px "${face}"`, 'aạ'] as const,
)
const LONGEST_WAIT = 2000
/** In ms. Each further try waits twice as long, up to a minute. */
const RETRY_AFTER = 2000
const LONGEST_RETRY = 60_000

/**
 * A browser asks for a font file only once. When that fails, texts stay in another font until the next start, so the
 * face is added again.
 */
function add(name: string, file: string, unicodeRange?: string, wait = RETRY_AFTER): void {
  const face = new FontFace(name, `url(${file})`, { unicodeRange, display: 'block' })
  document.fonts.add(face)
  face.loaded.catch(() =>
    setTimeout(() => {
      document.fonts.delete(face)
      add(name, file, unicodeRange, Math.min(2 * wait, LONGEST_RETRY))
    }, wait),
  )
}

/**
 * The browser loads a file once a text on the page needs it, so unused faces cost nothing. It reads family names
 * without regard to their letter case, which covers the kit's spelling.
 */
export const registerFonts: RegisterFonts = async () => {
  for (const [name, [latin, vietnamese]] of Object.entries(FACES)) {
    add(name, latin)
    add(name, vietnamese, VIETNAMESE)
  }
  const loaded = Promise.all(FIRST.map(([font, letters]) => document.fonts.load(font, letters))).catch(
    () => {},
  )
  await Promise.race([loaded, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))])
}
