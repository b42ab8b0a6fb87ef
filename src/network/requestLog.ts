/**
 * What the app has lately asked and been answered, for testers to look at. Live builds keep nothing. Secrets are
 * taken out before anything is kept.
 */
import { constants } from '@/foundation/constants/app'
import { redact } from '@/krv-sdk/metric/redact'
import type { HttpRequest, HttpResponse } from '@/platform/http/types'

const KEPT_REQUESTS = 100
/** In characters. One list of products would else weigh as much as all other answers. */
const KEPT_TEXT = 20_000

type Content = Readonly<{ headers: Readonly<Record<string, string>>; body: string }>

export type LoggedRequest = Readonly<{
  id: number
  /** Tells GraphQL requests apart, which share one address. */
  operation?: string
  method: string
  url: string
  /** In ms. */
  sentAt: number
  sent: Content
  /** How it ended, after how many ms. Missing while the request runs. */
  duration?: number
  status?: number
  received?: Content
  /** Why no answer came. */
  failure?: string
}>

/** The newest first. */
let requests: readonly LoggedRequest[] = []
let lastId = 0
const listeners = new Set<() => void>()

function change(next: typeof requests): void {
  requests = next
  for (const listener of [...listeners]) listener()
}

export const requestLog = {
  read: () => requests,
  subscribe(listener: () => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}

function toContent(headers: Content['headers'] = {}, body: HttpRequest['body'] = ''): Content {
  const text = typeof body === 'string' ? redact(body) : JSON.stringify(redact(body))
  const isLong = text.length > KEPT_TEXT
  return {
    headers: redact(headers),
    body: isLong ? `${text.slice(0, KEPT_TEXT)}\n… (${text.length} ký tự)` : text,
  }
}

export function logRequest(
  { url, method = 'GET', headers, body, gqlOperation }: HttpRequest & { gqlOperation?: string },
  answer: Promise<HttpResponse>,
): void {
  if (constants.ISLIVE) return
  lastId += 1
  const id = lastId
  const sentAt = Date.now()
  const sent = toContent(headers, body)
  const request = { id, operation: gqlOperation, method, url: redact(url), sentAt, sent }
  change([request, ...requests].slice(0, KEPT_REQUESTS))

  const end = (outcome: Partial<LoggedRequest>) => {
    const ended = { ...request, ...outcome, duration: Date.now() - sentAt }
    change(requests.map((other) => (other.id === id ? ended : other)))
  }
  answer.then(
    ({ status, headers, text }) => end({ status, received: toContent(headers, text) }),
    (reason) => end({ failure: redact(reason instanceof Error ? reason.message : String(reason)) }),
  )
}
