/**
 * Every operation that the app sends, as two tables. Callers choose a document by its key here; the request carries the
 * operation name written in the document, which often differs. The downloaded feature modules get both tables whole, so
 * a document that no screen of the app sends is still in use. The texts load with the client (texts.ts).
 */
import type { GraphqlDocument } from './documentTypes'
import type { Mutations, Queries } from './texts'

type Table<Texts> = { readonly [Key in keyof Texts]: GraphqlDocument<Texts[Key] & string> }

/** Gives the same record each time, so that documents can be compared. */
const tableOf = <Texts>(table: GraphqlDocument['table']) =>
  new Proxy<Record<string, GraphqlDocument>>(
    {},
    {
      get(known, key: string) {
        known[key] ??= { table, key }
        return known[key]
      },
    },
  ) as unknown as Table<Texts>

export const mutations = tableOf<Mutations>('mutations')
export const queries = tableOf<Queries>('queries')

/** Queries that write at the server: they draw a prize, or give out a gift or a voucher. */
export const WRITING_QUERIES = [
  'createVoucherNewCustomer',
  'getRewardIssueGiftByRewardProgram',
  'getRandom',
  'getRandomAndDetailDiscountOptionBOList',
]

/** Whether the operation only reads, so that it can be sent again without harm. */
export const isPlainRead = ({ table, key }: GraphqlDocument) =>
  table === 'queries' && !WRITING_QUERIES.includes(key)
