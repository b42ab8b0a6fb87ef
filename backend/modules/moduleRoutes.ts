import { setTimeout as wait } from 'node:timers/promises'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import type { FastifyInstance, FastifyReply } from 'fastify'
import { pathOf } from '../settings'
import type { World } from '../world'
import { releaseOf, type Trouble, troubleOf } from './releases'

const compress = promisify(gzip)

/** In ms. */
const SLOW = 4000

/** Announces the whole length, but sends only half of it. */
function sendHalf(reply: FastifyReply, body: Buffer): FastifyReply {
  reply.hijack()
  reply.raw.writeHead(200, {
    ...(reply.getHeaders() as Record<string, string>),
    'content-length': body.length,
  })
  reply.raw.write(body.subarray(0, body.length / 2), () => reply.raw.destroy())
  return reply
}

async function sendScript(reply: FastifyReply, text: string, trouble?: Trouble): Promise<FastifyReply> {
  if (trouble === 'slow') await wait(SLOW)
  const body = await compress(trouble === 'changed' ? `${text};globalThis.wasChanged=true` : text)
  reply.header('content-encoding', 'gzip').type('text/javascript; charset=utf-8')
  return trouble === 'cut' ? sendHalf(reply, body) : reply.send(body)
}

type Lookup = { listMicro?: { featureName?: string }[] }
type ScriptPath = { feature: string; file: string }

/** The service of the downloaded feature modules: tells where the newest release of one lies, and delivers its scripts. */
export function moduleRoutes(server: FastifyInstance, world: World): void {
  const { HOST_MICRO, MICRO_APP_SERVICE } = world.settings
  const scripts = pathOf(`${HOST_MICRO}${MICRO_APP_SERVICE}/scripts`)

  server.post<{ Body: Lookup }>(
    pathOf(`${HOST_MICRO}${MICRO_APP_SERVICE}/api/micro/main/version/latest`),
    async ({ body, protocol, host }) => {
      const feature = body.listMicro?.[0]?.featureName ?? ''
      const release = await releaseOf(world, feature)
      if (!release) return { object: [] }
      const { version, signatures } = release
      const path = `${protocol}://${host}${scripts}/${feature}/${version}`
      return { object: [{ path, fileType: 'gz', version, signatures }] }
    },
  )

  server.get<{ Params: ScriptPath }>(`${scripts}/:feature/:version/:file`, async ({ params }, reply) => {
    const { feature, file } = params
    const release = await releaseOf(world, feature)
    const text = release?.scripts[file.split('.')[0]]
    if (text === undefined) return reply.code(404).send({ error: 'not_found' })
    return sendScript(reply, text, troubleOf(world, feature))
  })
}
