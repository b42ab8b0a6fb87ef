import { createHash } from 'node:crypto'
import { setTimeout as wait } from 'node:timers/promises'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { memory } from '../memory'
import type { World } from '../world'
import { brokenAnswer, loseAnswer, nameOf } from './lostAnswers'

/**
 * What happens to how many of a hundred requests; the others go through.
 *
 * - `slow`: up to three seconds late.
 * - `unheard`: the connection breaks before the service hears of it.
 * - `unanswered`: the service does what it was asked, and the connection breaks on the way back.
 * - `doubled`: the gateway has given up on the first answer, and asks the service once more.
 * - `refused`: the gateway answers in place of the service, and knows nothing of its customs.
 * - `limited`: too many requests, and the phone gets nothing else for a second.
 */
const ODDS = { slow: 20, unheard: 4, unanswered: 4, doubled: 5, refused: 5, limited: 2 }

const REFUSALS = [
  { status: 502, body: '<h1>502 Bad Gateway</h1>' },
  { status: 503, body: { error: 'service_unavailable' } },
  { status: 504, body: '<h1>504 Gateway Time-out</h1>' },
  { status: 404, body: '<h1>404 Not Found</h1>' },
  { status: 403, body: { message: 'Forbidden' } },
  { status: 408, body: '' },
]

const LIMITED_FOR = 1000

/** Marks a request that the gateway repeats by itself. Nothing happens to that one. */
const REPEATED = 'x-gateway-attempt'

type Phone = { counts: Map<string, number>; limitedUntil: number }
const phonesOf = memory((_: World) => new Map<string, Phone>())

function phoneOf(world: World, id: string): Phone {
  const phones = phonesOf(world)
  const phone = phones.get(id) ?? { counts: new Map(), limitedUntil: 0 }
  phones.set(id, phone)
  return phone
}

/** A number from 0 to 1 that depends on the arguments alone. */
const draw = (...of: (string | number)[]): number =>
  createHash('sha256').update(of.join('\n')).digest().readUInt32BE() / 2 ** 32

function fateOf(chance: number): keyof typeof ODDS | undefined {
  let rest = chance * 100
  return (Object.keys(ODDS) as (keyof typeof ODDS)[]).find((fate) => {
    rest -= ODDS[fate]
    return rest < 0
  })
}

/** Repeats the request, as gateways do, unless it is declared as a mutation. */
async function repeat(server: FastifyInstance, { url, method, headers, body }: FastifyRequest) {
  const isForm = String(headers['content-type']).includes('x-www-form-urlencoded')
  const payload = isForm ? new URLSearchParams(body as Record<string, string>).toString() : (body as object)
  if (/^\s*mutation/.test(String(Object(body).query))) return
  const { 'content-length': _length, ...rest } = headers
  await server.inject({
    url,
    method: method as 'POST',
    headers: { ...rest, [REPEATED]: '1' },
    payload: payload ?? undefined,
  })
}

/**
 * A day on which everything goes wrong that networks and gateways get wrong. With the same seed the same calls of a
 * phone meet the same fate, in whatever order different calls arrive.
 */
export function badDay(server: FastifyInstance, world: World, services: string): void {
  server.addHook('preHandler', async (request, reply): Promise<FastifyReply | undefined> => {
    const { url, headers } = request
    if (world.weather !== 'bad-day' || !url.startsWith(services) || headers[REPEATED]) return undefined

    const id = String(headers.deviceid ?? '')
    const phone = phoneOf(world, id)
    const name = nameOf(request)
    const count = (phone.counts.get(name) ?? 0) + 1
    phone.counts.set(name, count)
    const fate = fateOf(draw(world.seed, id, name, count))
    const degree = draw(world.seed, id, name, count, 'degree')

    if (fate === 'limited') phone.limitedUntil = world.now() + LIMITED_FOR
    if (world.now() < phone.limitedUntil)
      return reply.code(429).header('retry-after', '1').send({ error: 'too_many_requests' })
    if (fate === 'slow') await wait(200 + degree * 2800)
    if (fate === 'unheard') return reply.send(brokenAnswer())
    if (fate === 'unanswered') loseAnswer(request)
    if (fate === 'doubled') await repeat(server, request)
    if (fate !== 'refused') return undefined
    const { status, body } = REFUSALS[Math.floor(degree * REFUSALS.length)]
    return reply.code(status).send(body)
  })
}
