// The compiler allows what ES2022 has: the phones' engine lacks much of what came later, such as `toSorted`. These it has.
interface ReadonlyArray<T> {
  findLast<Found extends T>(test: (value: T, index: number) => value is Found): Found | undefined
  findLast(test: (value: T, index: number) => unknown): T | undefined
  findLastIndex(test: (value: T, index: number) => unknown): number
}
interface Array<T> extends ReadonlyArray<T> {}
