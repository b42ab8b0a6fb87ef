import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { memory } from '../memory'
import { isTotpCurrent } from '../otp'
import { pathOf } from '../settings'
import type { World } from '../world'

const KEPT = 200

/** The latest lines that the app sent, newest first. */
export const logOf = memory((_: World): unknown[] => [])

/** The group's log service: takes lines, metrics and events from those who hold its key. */
export function logRoutes(server: FastifyInstance, world: World): void {
  const { LOG_SERVICE_HOST, LOG_SERVICE_OTP_KEY } = world.settings
  const take = (request: FastifyRequest, reply: FastifyReply) => {
    const code = String(request.headers['x-otp'] ?? '')
    // The metric sender of the component kit has no key and says so with "-1".
    const isKitMetric =
      code === '-1' && typeof (request.body as { value?: unknown } | null)?.value === 'number'
    if (!isKitMetric && !isTotpCurrent(code, LOG_SERVICE_OTP_KEY, world.now(), { digits: 6, period: 30 }))
      return reply.code(403).send({ error: 'wrong_code' })
    const log = logOf(world)
    log.unshift(request.body)
    log.length = Math.min(log.length, KEPT)
    return reply.send({ error: false })
  }
  for (const path of ['mobile/log', 'mobile/metrics', 'mobile/events', 'track/events'])
    server.post(pathOf(`${LOG_SERVICE_HOST}/api/v1/${path}`), take)
}
