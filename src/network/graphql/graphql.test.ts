import { type OperationDefinitionNode, print } from 'graphql'
import { isPlainRead as isPlainReadByField } from '@/network/client/operations'
import { isPlainRead, mutations, queries } from '.'
import type { GraphqlDocument } from './documentTypes'
import { parsedDocument, texts } from './texts'

/** With the number of documents: feature modules rely on all of them, so none may get lost. Count a new one here. */
const tables = [
  ['query', 'queries', 154],
  ['mutation', 'mutations', 71],
] as const

const operation = (document: GraphqlDocument) =>
  parsedDocument(document).definitions[0] as OperationDefinitionNode

test.each(tables)(
  'the %s table is whole, and each document is one operation of that kind',
  (kind, table, size) => {
    const documents = Object.keys(texts[table]).map((key) => ({ table, key }))
    expect(documents).toHaveLength(size)
    for (const document of documents) {
      const { key } = document
      const parsed = parsedDocument(document)
      expect([key, parsed.definitions.length, operation(document).operation]).toEqual([key, 1, kind])
      expect(operation(document).selectionSet.selections).toHaveLength(1)
      expect(print(parsed)).not.toContain('__typename')
      // Two functions tell whether an operation only reads: one by its key, before the texts are loaded, the other by
      // its fields. They have to agree.
      expect([key, isPlainRead(document)]).toEqual([key, isPlainReadByField(parsed)])
    }
  },
)

test.each([
  ['getAllNotifiOld', queries.getAllNotifiOld, 'getListNotifyByCustomer'],
  ['getDeltaTime', queries.getDeltaTime, 'getDeltaTimeIdentify'],
  ['getFaqsHeineken', queries.getFaqsHeineken, 'getDataFAQSHeneiken'],
  ['getListCheque', queries.getListCheque, undefined],
  ['createIdentifierCode', mutations.createIdentifierCode, 'createIdentity'],
  ['forgotCode', mutations.forgotCode, 'forgotPassword'],
  [
    'updatePopupProgramByCustomerChristmas',
    mutations.updatePopupProgramByCustomerChristmas,
    'updatePopupProgramByCustomer',
  ],
  ['checkOpenDuplicateNotifi', mutations.checkOpenDuplicateNotifi, undefined],
])('a request carries the operation name of its document, not the key (%s)', (_key, document, name) => {
  expect(operation(document).name?.value).toBe(name)
})

test('a field that stands twice in a document goes out twice', () => {
  expect(print(parsedDocument(queries.getListNotifyByCustomer)).match(/\bbrandName\b/g)).toHaveLength(2)
})

test('a document stays the same object, so that the client can keep what it knows of it', () => {
  expect(queries.get_userInfo).toBe(queries.get_userInfo)
  const [first, second] = [queries.GetPopupProgramByCustomer, queries.getPopupProgramByCustomer]
  expect(parsedDocument(first)).toBe(parsedDocument(second))
})
