import { join } from 'node:path'
import type { FastifyInstance } from 'fastify'
import { openEventStream } from '../http/eventStream'
import { sendFile } from '../http/fileRoutes'
import { logOf } from '../http/logRoutes'
import { isLocal } from '../local'
import { notify } from '../notifications/inbox'
import { pointsOf } from '../points/account'
import { printInvoice } from '../points/invoices'
import { sellAtTill } from '../points/till'
import { exampleNotices } from '../seed/notifications'
import { receiveCall } from '../signIn/codes'
import { sessionsOfCustomer } from '../signIn/sessions'
import type { World, WorldEvent } from '../world'
import { type ScenarioFacts, scenarios, scenarioTexts } from './scenarios'

type CodeEvent = Extract<WorldEvent, { kind: 'code' }>

function exampleTitles(world: World): string[] {
  const [anybody] = world.customers.values()
  return [...new Set(exampleNotices(anybody).map(({ title }) => title))]
}

/** Plays the world outside the app. It tells one-time codes, so only this machine may ask. */
export function devRoutes(server: FastifyInstance, world: World): void {
  const codes: (CodeEvent & { time: number })[] = []
  world.events.on('event', (event) => {
    if (event.kind === 'code') codes.unshift({ ...event, time: world.now() })
    codes.length = Math.min(codes.length, 20)
  })

  server.register((dev, _options, done) => {
    dev.addHook('onRequest', async ({ host, headers }, reply) => {
      const isOwn = isLocal(host) && (!headers.origin || isLocal(headers.origin))
      if (!isOwn) return reply.code(403).send({ error: 'local_only' })
    })

    dev.get('/dev', (request, reply) => sendFile(request, reply, join(__dirname, 'page.html')))
    for (const name of ['page.css', 'page.js', 'phone.js'])
      dev.get(`/dev/${name}`, (request, reply) => sendFile(request, reply, join(__dirname, name)))

    dev.get('/dev/state', () => ({
      weather: world.weather,
      scenarios: scenarioTexts,
      codes,
      log: logOf(world).slice(0, 30),
      notices: exampleTitles(world),
      customers: [...world.customers.values()]
        .filter(({ isDeleted }) => !isDeleted)
        .map((customer) => ({
          phone: customer.phone,
          name: customer.fullName,
          points: pointsOf(customer).balance,
          isSignedIn: sessionsOfCustomer(world, customer).length > 0,
        })),
    }))

    /** Everything that happens, as server-sent events. */
    dev.get('/dev/events', (request, reply) => {
      const send = openEventStream(reply, 1000)
      const tell = (event: WorldEvent) => send(event.kind, event)
      world.events.on('event', tell)
      request.raw.on('close', () => world.events.off('event', tell))
    })

    dev.post<{ Body: { scanned: string; amount: number } }>('/dev/till', ({ body }, reply) => {
      const sale = sellAtTill(world, body.scanned, Number(body.amount))
      if (!sale)
        return reply.code(404).send({ error: 'The till does not know this code, or its time is over.' })
      return reply.send({ points: sale.points, name: sale.customer.fullName, phone: sale.customer.phone })
    })

    dev.post<{ Body: { amount: number } }>('/dev/invoice', ({ body }) =>
      printInvoice(world, Number(body.amount)),
    )

    dev.post<{ Body: { phone: string } }>('/dev/call', ({ body }, reply) =>
      receiveCall(world, body.phone)
        ? reply.send({ isConfirmed: true })
        : reply.code(404).send({ error: 'Nobody waits for a call from this number.' }),
    )

    /** `example` is the title of one of the notifications that `/dev/state` lists; it brings its text and its data. */
    dev.post<{ Body: { phone: string; title: string; body: string; data?: object; example?: string } }>(
      '/dev/push',
      ({ body: { phone, title, body, data, example } }, reply) => {
        const customer = world.customers.get(phone)
        if (!customer) return reply.code(404).send({ error: 'No customer has this number.' })
        const found = exampleNotices(customer).find((notice) => notice.title === example)
        const extra = { typeNotifyVudiver: 'POINT', ...found?.dataExtraJson, ...data }
        return reply.send(notify(world, customer, found?.title ?? title, found?.content ?? body, extra))
      },
    )

    dev.post<{ Params: { name: string }; Body: ScenarioFacts | null }>(
      '/dev/scenario/:name',
      ({ params, body }, reply) => {
        const scenario = Object.hasOwn(scenarios, params.name) ? scenarios[params.name] : undefined
        if (!scenario)
          return reply.code(404).send({ error: 'No such scenario.', scenarios: Object.keys(scenarios) })
        return reply.send(scenario(world, body ?? {}))
      },
    )
    done()
  })
}
