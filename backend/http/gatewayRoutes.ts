import type { FastifyInstance } from 'fastify'
import { Refusal } from '../feature'
import { invoicePage } from '../orders/papers'
import { pathOf } from '../settings'
import { grantToken, type TokenForm } from '../signIn/grants'
import type { World } from '../world'
import { customerOf, INVALID_TOKEN } from './graphqlRoutes'

/** The token endpoint, and the addresses by which the app finds out whether the services can be reached. */
export function gatewayRoutes(server: FastifyInstance, world: World): void {
  const { HOST, PROFILE_SERVICE, AUTHEN_KEY_VALUE, REACHABILITY_URL, WORLD_TIME_URL } = world.settings

  server.post(pathOf(`${HOST}${PROFILE_SERVICE}/oauth/token`), (request, reply) => {
    if (request.headers.authorization !== AUTHEN_KEY_VALUE)
      return reply.code(401).send({ error: 'invalid_client', error_description: 'Bad client credentials' })
    // Some refreshes name the phone in the headers alone.
    const { deviceid } = request.headers as { deviceid?: string }
    try {
      return reply.send(grantToken(world, { device_id: deviceid, ...(request.body as TokenForm) }))
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      const { status = 400, message } = error
      const reason = status === 429 ? 'too_many_requests' : 'invalid_grant'
      return reply.code(status).send({ error: reason, error_description: message })
    }
  })

  server.post(pathOf(`${HOST}/appping.html`), (_request, reply) => reply.type('text/html').send('OK'))
  server.get(pathOf(REACHABILITY_URL), (_request, reply) => reply.code(204).send())

  const time = () => ({ timezone: 'Asia/Ho_Chi_Minh', unixtime: Math.floor(world.now() / 1000) })
  server.get(pathOf(WORLD_TIME_URL), time)
  server.get(pathOf(`${WORLD_TIME_URL}/*`), time)

  server.route<{ Querystring: { billID?: string } }>({
    method: ['GET', 'POST'],
    url: pathOf(`${HOST}krv-app-ebill-service/api/ebill/getBill`),
    handler: (request, reply) => {
      const customer = customerOf(world, request)
      if (!customer) return reply.code(401).send(INVALID_TOKEN)
      const page = invoicePage(customer, request.query.billID ?? '')
      return page ? reply.type('text/html; charset=utf-8').send(page) : reply.code(404).send()
    },
  })
}
