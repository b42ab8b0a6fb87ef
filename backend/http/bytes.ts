import type { Readable } from 'node:stream'
import type { FastifyReply, FastifyRequest } from 'fastify'

/** Sends a file, or the part of it that a player asks for. `read` gives the bytes from the first to the last. */
export function sendBytes(
  request: FastifyRequest,
  reply: FastifyReply,
  size: number,
  read: (first: number, last: number) => Buffer | Readable,
): FastifyReply {
  if (size === 0) return reply.send('')
  reply.header('accept-ranges', 'bytes')
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? []
  if (!from && !to) return reply.header('content-length', size).send(read(0, size - 1))
  const first = from ? Number(from) : Math.max(0, size - Number(to))
  const last = from && to ? Math.min(Number(to), size - 1) : size - 1
  if (first > last) return reply.code(416).header('content-range', `bytes */${size}`).send()
  return reply
    .code(206)
    .headers({ 'content-range': `bytes ${first}-${last}/${size}`, 'content-length': last - first + 1 })
    .send(read(first, last))
}
