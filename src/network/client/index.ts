import { ApolloClient, ApolloLink, CombinedGraphQLErrors } from '@apollo/client'
import { authLink } from './authLink'
import { ClientCache } from './cache'
import { deviceFailureLink } from './deviceFailureLink'
import { httpLink } from './httpLink'
import { limitLink } from './limitLink'
import { graphqlLogLink } from './logLink'
import { endPendingRequests } from './refreshTokenLink'
import { tokenErrorLink } from './tokenErrorLink'

export { parsedDocument } from '@/network/graphql/texts'
export { isMutation, isWatched } from './operations'

declare module '@apollo/client' {
  namespace ApolloClient {
    namespace DeclareDefaultOptions {
      interface WatchQuery {
        errorPolicy: 'all'
      }
      interface Query {
        errorPolicy: 'all'
      }
      interface Mutate {
        errorPolicy: 'all'
      }
    }
  }
}

export const cache = new ClientCache({ typePolicies: { Customer: { keyFields: ['CUSTOMERID'] } } })
cache.restoreStored()

/** The app's one GraphQL client. Calls go through `graphqlBase`; screens only watch queries here. */
export const client = new ApolloClient({
  cache,
  link: ApolloLink.from([limitLink, tokenErrorLink, deviceFailureLink, authLink, graphqlLogLink, httpLink]),
  queryDeduplication: false,
  defaultOptions: {
    watchQuery: { fetchPolicy: 'cache-and-network', errorPolicy: 'all' },
    query: { fetchPolicy: 'network-only', errorPolicy: 'all' },
    mutate: { errorPolicy: 'all' },
  },
})

/** What the server itself found wrong with an operation. */
export const graphqlErrorsOf = (failure: unknown) =>
  CombinedGraphQLErrors.is(failure) ? failure.errors : undefined

/**
 * Empties the cache for the next customer. Watched queries don't run again: their screens are about to close, and
 * would ask without a token.
 */
export async function forgetAnswers(): Promise<void> {
  endPendingRequests()
  cache.pause()
  try {
    await client.clearStore()
  } finally {
    cache.resume()
  }
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { refreshTokenLink, resolvePendingRequests } from './refreshTokenLink'
