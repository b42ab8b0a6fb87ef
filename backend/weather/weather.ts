import { setTimeout as wait } from 'node:timers/promises'
import type { FastifyInstance, FastifyReply } from 'fastify'
import { pathOf } from '../settings'
import type { Weather, World } from '../world'
import { badDay } from './badDay'
import { lostAnswers } from './lostAnswers'

/** What a service in trouble answers, whatever it is asked. */
const TROUBLES: Partial<Record<Weather, { status: number; body: string | object }>> = {
  broken: { status: 500, body: '<h1>Service unavailable</h1>' },
  failing: { status: 500, body: { error: 'internal_error' } },
  missing: { status: 404, body: { error: 'not_found' } },
  refusing: { status: 401, body: { error: 'access_denied', error_description: 'Access is denied.' } },
}

/** Stands before all services: what `world.weather` says holds from the next request on. */
export function weather(server: FastifyInstance, world: World): void {
  const services = pathOf(world.settings.HOST)

  server.addHook('onRequest', async ({ url }, reply): Promise<FastifyReply | undefined> => {
    if (!url.startsWith(services)) return undefined
    if (world.weather === 'slow') await wait(4000)
    if (world.weather === 'silent') return reply.hijack()
    const trouble = TROUBLES[world.weather]
    return trouble && reply.code(trouble.status).send(trouble.body)
  })
  badDay(server, world, services)
  lostAnswers(server, world)
}
