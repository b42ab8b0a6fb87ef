import { Readable } from 'node:stream'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { readOperation } from '../graphql'
import { sessionOf } from '../http/graphqlRoutes'
import { memory } from '../memory'
import type { World } from '../world'

type Body = { query?: string } | string | null | undefined

/** What the request asks for: a GraphQL field, or an address. */
export function nameOf({ url, body }: Pick<FastifyRequest, 'url' | 'body'>): string {
  const { query } = Object(body as Body) as { query?: string }
  try {
    return query ? readOperation(query).field : url.split('?')[0]
  } catch {
    return url
  }
}

/** An answer that ends after its first byte. Without that byte browsers would ask again by themselves. */
export function brokenAnswer(): Readable {
  const answer = new Readable({ read: () => {} })
  answer.push('{')
  setTimeout(() => answer.destroy(new Error('The connection broke.')), 20)
  return answer
}

const unanswered = new WeakSet<FastifyRequest>()

/** The service does what it is asked, and the connection breaks on the way back. */
export const loseAnswer = (request: FastifyRequest): void => void unanswered.add(request)

/** What the next lost answers are about, by phone number. */
const nextOf = memory((_: World) => new Set<string>())

/**
 * `name` is a GraphQL field, such as "createTicket", or the end of an address. Without it the next mutation or upload
 * loses its answer.
 */
export const loseNextAnswer = (world: World, phone: string, name = ANY_CHANGE): void =>
  void nextOf(world).add(`${phone} ${name}`)

const ANY_CHANGE = 'any change'
const changesSomething = ({ url, body }: FastifyRequest) =>
  /\/(upload|register)$/.test(url) || /^\s*mutation/.test(String(Object(body).query))

export function lostAnswers(server: FastifyInstance, world: World): void {
  server.addHook('preHandler', async (request) => {
    const next = nextOf(world)
    const phone = next.size > 0 ? sessionOf(world, request)?.customer.phone : undefined
    const isNamed = next.delete(`${phone} ${nameOf(request).split('/').at(-1)}`)
    if (isNamed || (changesSomething(request) && next.delete(`${phone} ${ANY_CHANGE}`))) loseAnswer(request)
  })

  server.addHook('onSend', async (request, reply, payload) => {
    if (!unanswered.has(request)) return payload
    reply.removeHeader('content-length')
    return brokenAnswer()
  })
}
