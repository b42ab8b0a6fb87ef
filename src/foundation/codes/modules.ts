/**
 * Codes are drawn from the modules that they consist of: "1" is dark, "0" is light. Each kind has a file of its own,
 * since the home tab needs only one of them.
 */

/** One SVG path for all dark modules, each one unit wide and high. Neighbours are joined: seams would be seen. */
export const modulePath = (rows: readonly string[]): string =>
  rows
    .flatMap((row, y) =>
      Array.from(
        row.matchAll(/1+/g),
        ({ 0: run, index }) => `M${index} ${y}h${run.length}v1h-${run.length}z`,
      ),
    )
    .join('')

/**
 * The size of a module with which the code fills `room`. Each module takes whole pixels of the screen where possible:
 * only then are all bars equally sharp. When the code would become much smaller by that, its bars get soft edges
 * instead. Modules of one to two pixels always get one whole pixel, because they would be nothing but soft edges.
 */
export function moduleSize(room: number, count: number, pixelRatio: number): number {
  const pixels = (room * pixelRatio) / count
  const whole = Math.floor(pixels + 1e-6)
  const isWorthIt = whole > pixels * 0.85 || (pixels > 1 && pixels < 2)
  return (isWorthIt ? whole : pixels) / pixelRatio
}
