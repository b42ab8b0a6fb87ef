import type { ApolloCache } from '@apollo/client'
import type { DocumentNode } from 'graphql'
import { translate } from '@/foundation/i18n'
import { HttpFailure } from './client/failures'
import {
  type CustomError,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_UNKNOW,
  setCustomError,
  TIME_OUT_MUTATION,
  TIME_OUT_QUERY,
} from './errors'
import type { GraphqlDocument } from './graphql/documentTypes'
import { currentSession, endSession } from './session'
import {
  getNetWorkState,
  getStatusNetwork,
  getStatusNetworkWithBackBone,
  offlineBeforeSending,
  offlineError,
} from './status'

export type GraphqlKind = 'query' | 'mutation' | 'refetching'

export type GraphqlContext = {
  /** Endpoint; the product service's when absent. */
  uri?: string
  /** In ms, around all attempts. */
  timeout?: number
  device_id?: string
}

/** Called by the client with its cache and the answer once a mutation was answered. */
type Update = (cache: ApolloCache, answer: { data?: unknown }) => void

/**
 * Loads the GraphQL client when it is first needed: it is a quarter of the scripts of a first start, and no screen
 * before the sign-in asks for data.
 */
export const loadClient = () =>
  import('./client').catch(() => {
    throw connectionFailure()
  })

const connectionFailure = () => setCustomError(STATUS_CODE_UNKNOW, 'Timeout exceeded', 'Timeout exceeded')

async function fromHttpFailure({ statusCode, result }: HttpFailure): Promise<CustomError | undefined> {
  if (statusCode === 408) return getStatusNetwork()
  if (statusCode === 404) {
    return setCustomError(STATUS_CODE_NETWORK_404, 'Network[404]', translate('fetchAPI.error_server'))
  }
  if (!result) return undefined
  const { error, error_description } = result
  return error != null && error_description != null
    ? setCustomError(statusCode, String(error), String(error_description))
    : setCustomError(statusCode, 'Lỗi', translate('fetchAPI.error_get_data'))
}

async function toCustomError(failure: unknown): Promise<CustomError> {
  const { graphqlErrorsOf } = await loadClient()
  const errors = graphqlErrorsOf(failure)
  if (errors) {
    const last = errors.at(-1)
    const reason = last ? `[GraphQL error]: Message: ${last.message}\n` : ''
    return setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, 'GraphQL error', reason)
  }
  const known = failure instanceof HttpFailure && (await fromHttpFailure(failure))
  if (known) return known

  const message = failure instanceof Error ? failure.message : ''
  if (!message) return setCustomError(STATUS_CODE_UNKNOW, 'message', 'Lỗi khi lấy API.')
  if (message.includes('Network request failed') || message.includes('Timeout exceeded')) {
    const { isConnected } = await getStatusNetworkWithBackBone()
    if (isConnected === false) return offlineError()
    return connectionFailure()
  }
  return setCustomError(STATUS_CODE_UNKNOW, 'error', message)
}

/**
 * Sends one GraphQL operation. Completes with the answer's `data` or fails with a `CustomError`.
 * `_dispatch` is what older callers pass; nothing reads it.
 */
export async function graphqlBase<Data = Record<string, unknown>>(
  kind: GraphqlKind,
  given: GraphqlDocument | DocumentNode,
  variables?: object,
  context?: GraphqlContext | null,
  _dispatch?: unknown,
  options?: { mutationUpdate?: Update } | null,
): Promise<Data> {
  const session = currentSession()
  if ((await getNetWorkState()).isConnected === false) throw offlineBeforeSending()

  const { client, isMutation, isWatched, parsedDocument } = await loadClient()
  const document = parsedDocument(given)
  const standard = kind === 'mutation' ? TIME_OUT_MUTATION : TIME_OUT_QUERY
  const operation = {
    variables: { ...variables },
    context: { ...context, session, timeout: context?.timeout || standard },
  }
  // Some callers name the wrong kind; the client takes only what the document itself says.
  const answer: Promise<{ data?: unknown; error?: unknown }> = isMutation(document)
    ? client.mutate({
        ...operation,
        mutation: document,
        fetchPolicy: 'no-cache',
        update: options?.mutationUpdate,
      })
    : client.query({
        ...operation,
        query: document,
        fetchPolicy: isWatched(document) ? 'network-only' : 'no-cache',
      })

  const { data, error } = await answer.catch((failure: unknown) => ({ data: undefined, error: failure }))
  if (error) throw await toCustomError(error)
  if (!data) {
    throw setCustomError(STATUS_CODE_UNKNOW, 'Lỗi không xác định', 'Hiện tại không có dữ liệu trả về')
  }
  return data as Data
}

/** Part of every sign-out: ends what waits for a token and forgets all answers, also the stored ones. Never fails. */
export async function resetClientStore(): Promise<void> {
  endSession()
  try {
    const { forgetAnswers } = await loadClient()
    await forgetAnswers()
  } catch {
    // There is no client yet.
  }
}
