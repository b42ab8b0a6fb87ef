import { ApolloClient, ApolloLink } from '@apollo/client'
import { endSession } from '@/network/session'
import { authLink } from './authLink'
import { ClientCache } from './cache'
import { deviceFailureLink } from './deviceFailureLink'
import { httpLink } from './httpLink'
import { limitLink } from './limitLink'
import { graphqlLogLink } from './logLink'
import { endPendingRequests } from './refreshTokenLink'
import { tokenErrorLink } from './tokenErrorLink'

export { refreshTokenLink, resolvePendingRequests } from './refreshTokenLink'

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

// The cache is empty by then, and the watched queries are about to run again.
client.onResetStore(async () => cache.resume())

/**
 * Part of every sign-out: ends what waits for a token and forgets all answers, also the stored ones. Watched
 * queries run again. Never fails.
 */
export async function resetClientStore(): Promise<void> {
  endSession()
  endPendingRequests()
  cache.pause()
  try {
    await client.resetStore()
  } catch {
    // A watched query found no network.
  } finally {
    cache.resume()
  }
}
