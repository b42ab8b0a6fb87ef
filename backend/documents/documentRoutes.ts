import type { FastifyInstance } from 'fastify'
import { pathOf } from '../settings'
import type { World } from '../world'
import { type PolicyText, policies, promotions } from './texts'

const drawn = new Map<string, Promise<Buffer>>()

// The PDF library is large; most runs never need it.
const draw = async (text: PolicyText) => (await import('./pdf')).drawPolicy(text)

/** The rules and policies of the static host, drawn when they are first asked for. */
export function documentRoutes(server: FastifyInstance, { settings }: World): void {
  const folder = pathOf(`${settings.STATIC_HOST}/vudiver/resource/`)

  for (const [file, text] of Object.entries(policies)) {
    server.get(folder + file, async (_request, reply) => {
      const pdf = drawn.get(file) ?? draw(text)
      drawn.set(file, pdf)
      return reply.type('application/pdf').send(await pdf)
    })
  }
  server.get(`${folder}thongtinkhuyenmai.json`, () => ({ data: promotions }))
}
