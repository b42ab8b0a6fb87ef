import { Colors } from '../theme/colors'
import { drawings, hasPicture } from './art'
import { type Drawing, LINE } from './art/kit'

/** Shown for a name without a drawing. */
const unknown: Drawing = {
  color: Colors.NEUTRALS_700,
  body: '<path d="M7 3.75h10A3.25 3.25 0 0 1 20.25 7v10A3.25 3.25 0 0 1 17 20.25H7A3.25 3.25 0 0 1 3.75 17V7A3.25 3.25 0 0 1 7 3.75z" stroke-dasharray="0.5 3.2"/>',
}

/** In ms. */
const RETRY_AFTER = 3000

let preparing: Promise<void> | undefined

async function loadLater(): Promise<void> {
  try {
    await import('./art/later')
  } catch {
    // In a browser this is a download, which can fail. Without another try, pictures that wait for it would stay empty.
    await new Promise((resolve) => setTimeout(resolve, RETRY_AFTER))
    return loadLater()
  }
}

/** Loads the drawings that the first screens do without. Ends when they are there, also after a lost connection. */
export function prepareDrawings(): Promise<void> {
  preparing ??= loadLater()
  return preparing
}

export const drawingOf = (name: string): Drawing => (hasPicture(name) ? drawings[name] : undefined) ?? unknown

export const boxOf = (drawing: Drawing): readonly [number, number] => drawing.box ?? [24, 24]

/** The whole document, for the phone's own pictures and for servers. */
export function svgOf(picture: string | Drawing, color?: string): string {
  const drawing = typeof picture === 'string' ? drawingOf(picture) : picture
  const [width, height] = boxOf(drawing)
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ` +
    `preserveAspectRatio="xMidYMid ${drawing.fills ? 'slice' : 'meet'}" ` +
    `color="${color ?? drawing.color ?? Colors.NEUTRALS_200}" fill="none" stroke="currentColor" ` +
    `stroke-width="${drawing.weight ?? LINE}" stroke-linecap="round" stroke-linejoin="round">${drawing.body}</svg>`
  )
}
