import { createReadStream, existsSync, statSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { extname, join, normalize, resolve } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { drawPicture } from '../pictures'
import { pathOf, ROOT } from '../settings'
import type { World } from '../world'
import { sendBytes } from './bytes'
import { contentPolicy } from './contentPolicy'
import { offerPage } from './offerPage'

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
}

/** The file of `folder` that a path names; nothing outside the folder can be reached. */
function findFile(folder: string, path: string): string | undefined {
  const file = join(folder, normalize(`/${path}`))
  return existsSync(file) && statSync(file).isFile() ? file : undefined
}

const typeOf = (file: string): string => TYPES[extname(file).toLowerCase()] ?? 'application/octet-stream'

export const sendFile = (request: FastifyRequest, reply: FastifyReply, file: string): FastifyReply =>
  sendBytes(request, reply.type(typeOf(file)), statSync(file).size, (start, end) =>
    createReadStream(file, { start, end }),
  )

const compress = promisify(brotliCompress)
const packed = new Map<string, Promise<Buffer>>()

/** Scripts and texts of the app travel compressed; each version of a file is packed once. */
async function sendPacked(request: FastifyRequest, reply: FastifyReply, file: string): Promise<FastifyReply> {
  const isText = /^text|json|svg|wasm/.test(typeOf(file))
  if (!isText || !/\bbr\b/.test(String(request.headers['accept-encoding'])))
    return sendFile(request, reply, file)
  const key = `${file} ${statSync(file).mtimeMs}`
  const bytes =
    packed.get(key) ??
    readFile(file).then((content) => compress(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }))
  packed.set(key, bytes)
  return reply
    .type(typeOf(file))
    .headers({ 'content-encoding': 'br', vary: 'accept-encoding' })
    .send(await bytes)
}

type PathRequest = FastifyRequest<{ Params: { '*': string }; Querystring: { file?: string } }>

export function fileRoutes(server: FastifyInstance, { settings }: World): void {
  const app = resolve(ROOT, process.env.WEB_DIR ?? 'dist')
  const fixedFiles = join(ROOT, 'backend', 'static')

  server.get(pathOf(`${settings.STATIC_HOST}/*`), (request: PathRequest, reply) => {
    // The file-sharing service takes the name, encoded twice, as a parameter of its preview page.
    const { file: shared } = request.query
    const path = shared ? decodeURIComponent(shared) : request.params['*']
    const file = findFile(fixedFiles, path)
    if (file) return sendFile(request, reply, file)
    const [, page] = /^pages\/([\w-]+)\.html$/.exec(path) ?? []
    if (page) return reply.type('text/html; charset=utf-8').send(offerPage(page))
    // Avatars have the customer's id for a name.
    const isPicture = /\.(png|jpe?g|webp|gif|svg)$/i.test(path) || path.startsWith('user-service/')
    if (!isPicture) return reply.code(404).send({ error: 'not_found' })
    return reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(drawPicture(path))
  })

  server.get('/*', (request: PathRequest, reply) => {
    const path = request.params['*']
    const isService = path.startsWith(settings.HOST.slice(1))
    // Every address of a screen opens the same page.
    const file = findFile(app, path) ?? (extname(path) || isService ? undefined : findFile(app, 'index.html'))
    if (!file && (extname(path) || isService)) return reply.code(404).send({ error: 'not_found' })
    if (!file)
      return reply.code(503).type('text/plain').send('The web app is not built yet: run "npm start".')
    if (extname(file) === '.html') reply.header('content-security-policy', contentPolicy())
    // Names with a hash never change their content; everything else is asked for anew.
    const isHashed = /[.-][0-9a-f]{20,}\./.test(path)
    reply.header('cache-control', isHashed ? 'public, max-age=31536000, immutable' : 'no-cache')
    return sendPacked(request, reply, file)
  })
}
