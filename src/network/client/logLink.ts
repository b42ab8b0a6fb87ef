import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'
import { constants } from '@/foundation/constants/app'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { hasSecretAnswer } from './operations'

/** Logs every answer in live builds. The logger takes passwords, codes and tokens out. */
export const graphqlLogLink = new ApolloLink((operation, forward) => {
  if (!constants.ISLIVE) return forward(operation)

  const start = Date.now()
  return forward(operation).pipe(
    tap((answer) => {
      const { operationName = 'Unknow', variables } = operation
      const data = 'data' in answer ? answer.data : undefined
      const errors = 'errors' in answer ? answer.errors : undefined
      LoggerWSInfo(data ? 'VUDIVER_GRAPHQL_API' : 'VUDIVER_GRAPHQL_API_ERROR', {
        code: operation.getContext().response?.status ?? 200,
        name: operationName,
        data: hasSecretAnswer(operation.query) ? null : (data?.[operationName] ?? null),
        error: errors?.[0],
        duration: Date.now() - start,
        input_request: variables,
      })
    }),
  )
})
