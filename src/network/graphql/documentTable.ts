import type { DocumentNode } from 'graphql'
import { parse } from 'graphql/language/parser'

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
export function documentTable<Key extends string>(
  texts: Readonly<Record<Key, string>>,
): Readonly<Record<Key, DocumentNode>> {
  const table = {} as Record<Key, DocumentNode>
  for (const key of Object.keys(texts) as Key[]) {
    Object.defineProperty(table, key, { enumerable: true, get: () => documentOf(texts[key]) })
  }
  return Object.freeze(table)
}
