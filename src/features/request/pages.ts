/** Lists that come in pages. The `onMore` of a `ListPage` asks for the next one. */

export const PAGE_SIZE = 10

/** The number of the page to ask for next, from 1. A last page that wasn't full is asked for again. */
export const nextPage = (held: readonly unknown[], pageSize = PAGE_SIZE): number =>
  Math.floor(held.length / pageSize) + 1

/** The rows held and those of a page, which may bring some of them again. Rows without an id are kept. */
export function joinPages<Row>(
  held: readonly Row[],
  page: readonly Row[],
  idOf: (row: Row) => string | number | null | undefined,
): Row[] {
  const known = new Set(held.map(idOf))
  return [...held, ...page.filter((row) => !idOf(row) || !known.has(idOf(row)))]
}
