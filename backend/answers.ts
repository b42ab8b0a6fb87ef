/** The envelopes in which the services answer, by how the app's documents ask for them. */
export const done = { isError: false, message: '', messageDetail: '' }

export const care = (record: Record<string, unknown> = {}) => ({
  careResponseData: { ...done, isSyncingData: false, ...record },
})

/** Page numbers arrive as numbers or as text, depending on the list; the first page is 1. */
export type PageRequest = { pageIndex: number | string; pageSize: number | string }

export const pageOf = <Item>(items: Item[], { pageIndex, pageSize }: PageRequest): Item[] => {
  const from = (Number(pageIndex) - 1) * Number(pageSize)
  return items.slice(from, from + Number(pageSize))
}
