import { readFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { memory } from '../memory'
import { subscriptionsOf } from '../notifications/subscriptions'
import { drawPicture } from '../pictures'
import { pathOf, ROOT } from '../settings'
import { randomToken, type World } from '../world'
import { sendBytes } from './bytes'
import { INVALID_TOKEN, sessionOf } from './graphqlRoutes'

type Media = { bytes: Buffer; type: string }

/** Two films that customers have sent: three seconds of a washing machine, fifteen of a fridge. */
const seedMedia = ['washer.mp4', 'fridge.mp4'].map((name): [string, Media] => [
  name,
  { bytes: readFileSync(join(ROOT, 'backend/static/media', name)), type: 'video/mp4' },
])

const mediaOf = memory((_: World) => new Map(seedMedia))

/** A file of a form; the global types are those of the app, which knows none. */
type FormFile = { name: string; type: string; size: number; arrayBuffer(): Promise<ArrayBuffer> }

/** The files of a multipart form, in their order. */
async function filesOf(request: FastifyRequest): Promise<FormFile[]> {
  const body = new Response(new Uint8Array(request.body as Buffer), {
    headers: { 'content-type': request.headers['content-type'] ?? '' },
  })
  const parts = (await body.formData()).getAll('file') as unknown[] as (FormFile | string)[]
  return parts.filter((part) => typeof part !== 'string')
}

/** Keeps the files and gives the names under which they can be had again. */
async function keepFiles(world: World, files: FormFile[]): Promise<string[]> {
  return Promise.all(
    files.map(async (file) => {
      const name = randomToken() + (extname(file.name) || '.jpg')
      // Some uploads name no type; the app tells films by their name.
      const isFilm = file.type.startsWith('video/') || name.endsWith('.mp4')
      const bytes = Buffer.from(await file.arrayBuffer())
      mediaOf(world).set(name, { bytes, type: isFilm ? 'video/mp4' : 'image/jpeg' })
      return name
    }),
  )
}

/** Players send no headers, so the address may carry the token of the phone's subscription instead. */
function mayRead(world: World, request: NameRequest): boolean {
  const token = Buffer.from(request.query.token ?? '', 'base64').toString()
  const isSubscribed = [...subscriptionsOf(world).values()].some(({ subToken }) => subToken === token)
  return isSubscribed || sessionOf(world, request) !== undefined
}

type NameRequest = FastifyRequest<{
  Params: { name: string }
  Querystring: { thumb?: string; token?: string }
}>

export function uploadRoutes(server: FastifyInstance, world: World): void {
  const { HOST, PREFIX_MEDIA_SERVICE, PRODUCT_SERVICE } = world.settings
  const media = `${HOST}${PREFIX_MEDIA_SERVICE}/api/media`

  const upload = async (request: FastifyRequest, reply: FastifyReply) => {
    if (!sessionOf(world, request)) return reply.code(401).send(INVALID_TOKEN)
    const files = await filesOf(request)
    if (new Set(files.map(({ name }) => name)).size < files.length)
      return reply.code(400).send({ error: 'duplicate_name', errorReason: 'Tên tập tin bị trùng.' })
    return { object: await keepFiles(world, files) }
  }
  server.post(pathOf(`${media}/upload`), upload)
  server.post(pathOf(`${HOST}:service/api/vudiver/upload/image`), upload)

  server.get(pathOf(`${media}/file/:name`), (request: NameRequest, reply) => {
    if (!mayRead(world, request)) return reply.code(401).send(INVALID_TOKEN)
    const file = mediaOf(world).get(request.params.name)
    if (!file) return reply.code(404).send({ error: 'not_found' })
    reply.header('x-content-type-options', 'nosniff')
    // A player asks for a thumbnail too, with the customer's token, and gets the film.
    if (request.query.thumb && !request.query.token && file.type.startsWith('video/'))
      return reply.type('image/svg+xml').send(drawPicture('film.svg'))
    const { bytes, type } = file
    return sendBytes(request, reply.type(type), bytes.length, (first, last) =>
      bytes.subarray(first, last + 1),
    )
  })

  server.post(pathOf(`${HOST}${PRODUCT_SERVICE}/api/vudiver/face/register`), async (request, reply) => {
    const session = sessionOf(world, request)
    if (!session) return reply.code(401).send(INVALID_TOKEN)
    const [photo] = await filesOf(request)
    if (!photo?.size) return { object: { errorCode: 5, errorMessage: 'Can not detect face in image!' } }
    session.customer.faceId = randomToken()
    return { object: { cdpProfileUser: { uidFace: session.customer.faceId } } }
  })
}
