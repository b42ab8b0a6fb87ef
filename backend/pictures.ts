/** Stands in for pictures that the services would hold: a calm tile with the first letters of its name. */
export function drawPicture(path: string): string {
  const name = decodeURIComponent(path.split('/').pop() ?? '').replace(/\.\w+$/, '')
  const hue = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7)
  const text = name.slice(0, 2).replace(/[<&>]/g, '').toUpperCase()
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120"><rect width="120" height="120" fill="hsl(${hue} 70% 90%)"/><text x="60" y="75" text-anchor="middle" font-family="sans-serif" font-size="42" font-weight="700" fill="hsl(${hue} 55% 38%)">${text}</text></svg>`
}
