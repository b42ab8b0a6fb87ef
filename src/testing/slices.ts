/** For tests of a whole slice: whether all of it has loaded, and by which names feature modules reach it. */

/** The slots of a slice that are not loaded. */
export const unloaded = (slice: object) =>
  Object.entries(slice).flatMap(([name, { success, fetching }]) => (success && !fetching ? [] : name))

const words = (text: string) => text.split(/\s+/)
/** The names of action types, sorted. Most calls have four, of which `calls` holds the common part. */
export const typeNames = (calls: string, others: string) =>
  [
    ...words(calls).flatMap((name) =>
      ['START', 'SUCCESS', 'ERROR', 'RESET'].map((phase) => `${phase}_${name}`),
    ),
    ...words(others),
  ].sort()
