import { readFile } from 'node:fs/promises'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { pathOf } from '../settings'
import type { World } from '../world'
import { drawCity, drawCountry } from './drawing'
import { drawLetters } from './letters'
import { mapStyle } from './style'

const compress = promisify(brotliCompress)

/** By the name that the style gives them. */
const FONTS: Record<string, string> = {
  'Inter Medium': '500Medium/Inter_500Medium.ttf',
  'Inter SemiBold': '600SemiBold/Inter_600SemiBold.ttf',
}

async function letters(name: string, range: string): Promise<Buffer | undefined> {
  const file = FONTS[name]
  const [, first] = /^(\d+)-\d+\.pbf$/.exec(range) ?? []
  if (!file || !first) return undefined
  const { create } = await import('fontkit')
  const font = create(await readFile(require.resolve(`@expo-google-fonts/inter/${file}`)))
  return 'glyphForCodePoint' in font ? drawLetters(font, name, Number(first)) : undefined
}

/** What has been drawn stays the same for as long as the server runs. */
const drawn = new Map<string, Promise<Buffer | undefined>>()

/** The map that the app shows: its style, and the letters and drawings that the style names. */
export function mapRoutes(server: FastifyInstance, { settings }: World): void {
  const root = pathOf(`${settings.STATIC_HOST}/map`)

  async function send(
    request: FastifyRequest,
    reply: FastifyReply,
    type: string,
    draw: () => Promise<Buffer | undefined>,
  ): Promise<FastifyReply> {
    const isPacked = /\bbr\b/.test(String(request.headers['accept-encoding']))
    const key = `${isPacked} ${request.url}`
    const content =
      drawn.get(key) ??
      draw().then((plain) =>
        plain && isPacked ? compress(plain, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }) : plain,
      )
    drawn.set(key, content)
    const found = await content
    if (!found) return reply.code(404).send({ error: 'not_found' })
    if (isPacked) reply.header('content-encoding', 'br')
    return reply.type(type).headers({ vary: 'accept-encoding', 'cache-control': 'max-age=3600' }).send(found)
  }

  server.get(`${root}/vector_style/krv-map-style/osm_liberty.json`, (request) =>
    mapStyle(`${request.protocol}://${request.host}${root}`),
  )
  const drawings = { city: drawCity, country: drawCountry }
  for (const [name, draw] of Object.entries(drawings))
    server.get(`${root}/${name}.json`, (request, reply) =>
      send(request, reply, 'application/json', async () => Buffer.from(JSON.stringify(draw()))),
    )
  server.get(
    `${root}/letters/:font/:range`,
    (request: FastifyRequest<{ Params: { font: string; range: string } }>, reply) =>
      send(request, reply, 'application/x-protobuf', () =>
        letters(request.params.font, request.params.range),
      ),
  )
}
