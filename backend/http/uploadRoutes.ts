import { extname } from 'node:path'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { subscriptionsOf } from '../notifications/subscriptions'
import { drawPicture } from '../pictures'
import { pathOf } from '../settings'
import { takeStaged } from '../staged'
import { type Customer, randomToken, type World } from '../world'
import { sendBytes } from './bytes'
import { customerOf, INVALID_TOKEN } from './graphqlRoutes'
import { mediaOf } from './media'

/** A file of a form. Written out here, because the compiler knows the app's global types only, and not Node's. */
type FormFile = { name: string; type: string; size: number; arrayBuffer(): Promise<ArrayBuffer> }

/** The files of a multipart form, in their order. Another body, or none, has no files. */
async function filesOf(request: FastifyRequest): Promise<FormFile[]> {
  const type = request.headers['content-type'] ?? ''
  if (!Buffer.isBuffer(request.body)) return []
  const body = new Response(new Uint8Array(request.body), { headers: { 'content-type': type } })
  const form = await body.formData().catch(() => undefined)
  const parts = (form?.getAll('file') ?? []) as unknown[] as (FormFile | string)[]
  return parts.filter((part) => typeof part !== 'string')
}

/** Keeps the files and gives the names under which they can be had again. */
async function keepFiles(world: World, owner: Customer, files: FormFile[]): Promise<string[]> {
  return Promise.all(
    files.map(async (file) => {
      const name = randomToken() + (extname(file.name) || '.jpg')
      // Some uploads name no type; the app tells films by their name.
      const isFilm = file.type.startsWith('video/') || name.endsWith('.mp4')
      const bytes = Buffer.from(await file.arrayBuffer())
      mediaOf(world).set(name, { bytes, type: isFilm ? 'video/mp4' : 'image/jpeg', owner })
      return name
    }),
  )
}

/** Players send no headers, so the address may carry the token of the phone's subscription instead. */
function readerOf(world: World, request: NameRequest): Customer | undefined {
  const token = Buffer.from(request.query.token ?? '', 'base64').toString()
  const subscription = [...subscriptionsOf(world).values()].find(({ subToken }) => subToken === token)
  return subscription ? world.customers.get(subscription.phone) : customerOf(world, request)
}

/** What the service for faces says of a photo without one. */
export const NO_FACE = { errorCode: 5, errorMessage: 'Can not detect face in image!' }

type NameRequest = FastifyRequest<{
  Params: { name: string }
  Querystring: { thumb?: string; token?: string }
}>

export function uploadRoutes(server: FastifyInstance, world: World): void {
  const { HOST, PREFIX_MEDIA_SERVICE, PRODUCT_SERVICE } = world.settings
  const media = `${HOST}${PREFIX_MEDIA_SERVICE}/api/media`

  const upload = async (request: FastifyRequest, reply: FastifyReply) => {
    const customer = customerOf(world, request)
    if (!customer) return reply.code(401).send(INVALID_TOKEN)
    const files = await filesOf(request)
    if (files.length === 0)
      return reply.code(400).send({ error: 'no_file', errorReason: 'Không có tệp nào được gửi.' })
    if (new Set(files.map(({ name }) => name)).size < files.length)
      return reply.code(400).send({ error: 'duplicate_name', errorReason: 'Tên tệp bị trùng.' })
    return { object: await keepFiles(world, customer, files) }
  }
  server.post(pathOf(`${media}/upload`), upload)
  server.post(pathOf(`${HOST}:service/api/vudiver/upload/image`), upload)

  server.get(pathOf(`${media}/file/:name`), (request: NameRequest, reply) => {
    const reader = readerOf(world, request)
    if (!reader) return reply.code(401).send(INVALID_TOKEN)
    const file = mediaOf(world).get(request.params.name)
    if (!file || (file.owner && file.owner !== reader)) return reply.code(404).send({ error: 'not_found' })
    reply.header('x-content-type-options', 'nosniff')
    // A picture in place of the film. Players, which send their token in the address, get the film itself, although
    // they ask for `thumb`, too.
    if (request.query.thumb && !request.query.token && file.type.startsWith('video/'))
      return reply.type('image/svg+xml').send(drawPicture('film.svg'))
    const { bytes, type } = file
    return sendBytes(request, reply.type(type), bytes.length, (first, last) =>
      bytes.subarray(first, last + 1),
    )
  })

  server.post(pathOf(`${HOST}${PRODUCT_SERVICE}/api/vudiver/face/register`), async (request, reply) => {
    const customer = customerOf(world, request)
    if (!customer) return reply.code(401).send(INVALID_TOKEN)
    const [photo] = await filesOf(request)
    const staged = takeStaged(world, customer.phone, 'face/register')
    if (staged) return { object: staged() }
    if (!photo?.size) return { object: NO_FACE }
    customer.faceId = randomToken()
    return { object: { cdpProfileUser: { uidFace: customer.faceId } } }
  })
}
