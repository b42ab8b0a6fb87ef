/** The pictures of a message. */
import type { Message } from '@/features/database/records'

/** None of a message that was withdrawn. */
export const picturesOf = (message: Message | undefined): string[] =>
  (message?.isDeleted ? [] : (message?.attachments ?? [])).flatMap((attachment) =>
    attachment.type === 'image' ? attachment.image_url : [],
  )

type Tile = { link: string; position: number }

/** Two beside each other; of an odd number the first has a row for itself. */
export function rowsOf(links: readonly string[]): Tile[][] {
  const tiles = links.map((link, position) => ({ link, position }))
  const first = tiles.splice(0, tiles.length % 2)
  const pairs = tiles.flatMap((tile, index) => (index % 2 ? [] : [[tile, tiles[index + 1]]]))
  return first.length > 0 ? [first, ...pairs] : pairs
}
