import { ApolloLink, CombinedGraphQLErrors } from '@apollo/client'
import { print } from 'graphql'
import { Observable } from 'rxjs'
import { API_CONST } from '@/foundation/constants/api'
import { ACCEPT, CONTENT_TYPE, CONTENT_TYPE_JSON, POST, STATUS_CODE_SUCCESS_300 } from '@/network/errors'
import { send } from '@/network/http'
import type { HttpResponse } from '@/platform/http/types'
import { HttpFailure } from './failures'

const CLIENT_NAME_HEADER = 'apollographql-client-name'

const HOLE = /[[,]null[,\]]/
const withoutHoles = (_name: string, value: unknown) =>
  Array.isArray(value) ? value.filter((row) => row !== null) : value

/** A row that a service could not read comes as null. Only that row is missing then, not the whole screen. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text, HOLE.test(text) ? withoutHoles : undefined)
  } catch {
    return undefined
  }
}

function readAnswer({ status, text }: HttpResponse): ApolloLink.Result {
  const body = parse(text) as ApolloLink.Result | undefined
  if (typeof body !== 'object' || body === null) {
    throw new HttpFailure(`The answer with status ${status} is not JSON`, status)
  }
  if (status >= STATUS_CODE_SUCCESS_300 || !('data' in body || 'errors' in body)) {
    throw new HttpFailure(`The request failed with status ${status}`, status, { ...body })
  }
  // The client takes an empty list for no errors; here it means an error that says nothing.
  if ('errors' in body && body.errors?.length === 0) throw new CombinedGraphQLErrors(body, [])
  return body
}

/** Sends one attempt. Documents, variables and header names go out exactly as they are. */
export const httpLink = new ApolloLink(
  (operation) =>
    new Observable((observer) => {
      const { uri = API_CONST.API_REQUEST_GRAPHQL_SERVICE, headers } = operation.getContext()
      const { query, variables, operationName } = operation
      const attempt = new AbortController()

      send({
        url: uri,
        method: POST,
        headers: {
          [ACCEPT]: CONTENT_TYPE_JSON,
          [CONTENT_TYPE]: CONTENT_TYPE_JSON,
          [CLIENT_NAME_HEADER]: 'VUDIVER',
          ...headers,
        },
        body: JSON.stringify({ operationName, variables, query: print(query) }),
        signal: attempt.signal,
        gqlOperation: operationName,
      })
        .then((response) => {
          operation.setContext({ response })
          observer.next(readAnswer(response))
          observer.complete()
        })
        .catch((error) => observer.error(error))

      return () => attempt.abort()
    }),
)
