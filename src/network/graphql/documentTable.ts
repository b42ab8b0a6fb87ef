import type { DocumentNode } from 'graphql'
import { parse } from 'graphql/language/parser'
import type { GraphqlDocument } from './documentTypes'

/** By text, so that keys with the same text share one document, and with it the client's caches. */
const parsed = new Map<string, DocumentNode>()

function documentOf(text: string): DocumentNode {
  let document = parsed.get(text)
  if (!document) {
    document = parse(text, { noLocation: true })
    parsed.set(text, document)
  }
  return document
}

/**
 * Gives each text as a parsed document, parsed when it is first asked for: parsing all of them at start would
 * hold up the first screen for documents that most visits never send.
 */
export function documentTable<Texts extends Record<string, string>>(texts: Texts): DocumentTable<Texts> {
  const table = {} as DocumentTable<Texts>
  for (const key of Object.keys(texts)) {
    Object.defineProperty(table, key, { enumerable: true, get: () => documentOf(texts[key]) })
  }
  return Object.freeze(table)
}

type DocumentTable<Texts> = { readonly [Key in keyof Texts]: GraphqlDocument<Texts[Key] & string> }
