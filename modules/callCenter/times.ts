const twoDigits = (count: number) => String(count).padStart(2, '0')

/** "01:05" */
export const asDuration = (seconds: number): string =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`

/** "16:30 - 21/12/2026" */
export function asMoment(time: number): string {
  const date = new Date(time)
  const day = [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()].join('/')
  return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())} - ${day}`
}
