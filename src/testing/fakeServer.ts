/** For tests: stands in for the back-end behind `@/platform/http`, which the test file has to mock. */
import { http } from '@/platform/http'
import type { HttpRequest } from '@/platform/http/types'

export type Sent = {
  url: string
  headers: Record<string, string>
  /** Root field of a GraphQL operation, else empty. */
  operation: string
  body: string
}

type Reply = { status?: number; body: unknown }
type Answer = Reply | Promise<Reply> | Error

export const invalidToken: Reply = {
  status: 401,
  body: { error: 'invalid_token', error_description: 'expired' },
}

/** The answers of the token endpoint. */
export const tokenEndpoint = jest.fn<Answer, [Sent]>()

/** Answers with `answer`, and gives the list of requests as it grows, without health checks and refreshes. */
export function serve(answer: (request: Sent) => Answer): Sent[] {
  const sent: Sent[] = []
  jest.mocked(http).mockImplementation(async ({ url, headers = {}, body, signal }: HttpRequest) => {
    if (url.endsWith('/appping.html')) return { status: 200, headers: {}, text: '' }

    const text = typeof body === 'string' ? body : ''
    const request = { url, headers, body: text, operation: /\{\s*(\w+)/.exec(graphqlText(text))?.[1] ?? '' }
    const isToken = url.endsWith('/oauth/token')
    if (!isToken) sent.push(request)
    const reply = isToken ? tokenEndpoint(request) : answer(request)
    if (reply instanceof Error) throw reply
    const { status = 200, body: content } = await Promise.race([reply, aborted(signal)])
    return { status, headers: {}, text: typeof content === 'string' ? content : JSON.stringify(content) }
  })
  return sent
}

const graphqlText = (body: string): string => (body.startsWith('{') ? (JSON.parse(body).query ?? '') : '')

const aborted = (signal?: AbortSignal) =>
  new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('Aborted')))
  })

/** An answer that never comes. */
export const silence = new Promise<never>(() => {})
