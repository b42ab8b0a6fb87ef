import type { FastifyReply } from 'fastify'

/** Answers with server-sent events, and gives the function that sends one. `retry` is in ms. */
export function openEventStream(reply: FastifyReply, retry: number) {
  reply.hijack()
  reply.raw.writeHead(200, {
    ...(reply.getHeaders() as Record<string, string>),
    'content-type': 'text/event-stream',
    'cache-control': 'no-cache',
  })
  reply.raw.write(`retry: ${retry}\n\n`)
  return (event: string, data: object) =>
    void reply.raw.write(`event: ${event}\ndata: ${JSON.stringify(data)}\n\n`)
}
