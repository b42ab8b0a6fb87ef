/** One GraphQL operation: what is sent, and what is taken from the answer. */
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import type { GraphqlDocument, PathIn, VariablesOf } from '@/network/graphql/documentTypes'
// biome-ignore lint/style/noRestrictedImports: features send from here
import { type GraphqlContext, graphqlBase } from '@/network/graphqlBase'
import { endingOf, isEmptyAnswer, noteEnding } from './endings'

type Envelope = { isError?: boolean | null; message?: string | null; messageDetail?: string | null }

/** With a "?" in the path, the record may be missing. */
export type Missing<Path extends string> = Path extends `${string}?${string}` ? undefined : never

/** One GraphQL operation, and what is taken from its answer. */
export type Question<Text extends string, Path extends string, Found, Data> = GraphqlContext & {
  document: GraphqlDocument<Text>
  /**
   * The path to the record with the data. When the record is missing, or the server reports a failure, the call fails.
   * A "?" allows a field to be missing, as in `careResponseData?.record`: then the call succeeds without data.
   */
  at?: PathIn<Text, Path, unknown extends Found ? Data : Found>
  /** Turns the record, or without `at` whatever the server answered, into the data; or throws a `CustomError`. */
  read?: (found: Found | Missing<Path>) => Data
  /** Makes the failure when the server has refused, or has left the record out. */
  refused?: (envelope: Envelope) => CustomError
} & (keyof VariablesOf<Text> extends never ? { variables?: object } : { variables: VariablesOf<Text> })

const refusal = ({ message }: Envelope) =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', message || 'Vì một vài sự cố, vui lòng thử lại')

type Fields = Envelope & { [Field in string]?: unknown }

function recordAt(answer: Fields, path: string, refused: typeof refusal): unknown {
  const steps = path.split('.')
  const [asked] = Object.keys(answer)
  let found: Fields | null | undefined = answer
  // A path may leave out the operation's own field, and `careResponseData` behind it.
  if (steps[0] !== asked) {
    found = (answer[asked] ?? { careResponseData: null }) as Fields
    if (found.isError) throw refused(found)
    const isNamed = steps[0].startsWith('careResponseData')
    if (found.careResponseData !== undefined && !isNamed) steps.unshift('careResponseData')
  }
  for (const step of steps) {
    const envelope: Fields = found ?? {}
    const [field, ...optional] = step.split('?')
    found = envelope[field] as typeof found
    if (found?.isError) throw refused(found)
    if (found === undefined || found === null) {
      if (optional.length > 0) return undefined
      throw refused(envelope)
    }
  }
  return found
}

/**
 * Sends one operation as a step of a `request`, and throws when it fails. With `landed`, an answer of nothing but nulls
 * fails too, so that `landed` finds out whether something was done. A `landed` that asks the server sets it as well:
 * nulls would look as if everything had been deleted.
 */
export async function ask<Text extends string, Path extends string, Found, Data = Found>(
  question: Question<Text, Path, Found, Data> & { landed?: unknown },
  checkAwaited = () => {},
): Promise<Data> {
  const { document, variables, at, read, refused = refusal, uri, timeout, device_id, landed } = question
  const kind = document.table === 'mutations' ? 'mutation' : 'query'
  const answer = await graphqlBase(kind, document, variables, { uri, timeout, device_id })
  // `read` may store what it finds, which must not happen for the next customer.
  checkAwaited()
  try {
    const found = at === undefined ? Object.values(answer)[0] : recordAt(answer, at, refused)
    const data = read ? read(found as Found) : (found as Data)
    if (landed && isEmptyAnswer(answer)) throw refused({})
    return data
  } catch (failure) {
    noteEnding(failure, endingOf(failure, answer))
    throw failure
  }
}
