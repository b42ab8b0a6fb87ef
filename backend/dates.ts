export const DAY = 86_400_000

/** A moment as the services write it: local time of Viet Nam, without a zone. */
export const localTime = (time: number): string => new Date(time + 7 * 3_600_000).toISOString().slice(0, 19)
