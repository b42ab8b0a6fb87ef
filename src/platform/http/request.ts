import type { HttpRequest, HttpResponse, Multipart } from './types'

const PROGRESS_INTERVAL = 250

/**
 * In ms, and longer than any caller waits. Phones and browsers have only five or six connections to each host, and end
 * no request by themselves: a few that hang would block all others.
 */
const LONGEST_WAIT = 120_000
/**
 * In ms. An upload may take as long as it needs, but not stand still. The time in which the service works on the files
 * counts too.
 */
const LONGEST_STANDSTILL = 60_000

function readHeaders(lines: string): Record<string, string> {
  const headers: Record<string, string> = {}
  for (const line of lines.split(/\r?\n/)) {
    const colon = line.indexOf(':')
    if (colon > 0) headers[line.slice(0, colon).trim().toLowerCase()] = line.slice(colon + 1).trim()
  }
  return headers
}

const isMultipart = (body: HttpRequest['body']): body is Multipart => Array.isArray(body)

function abortError(): Error {
  const error = new Error('Aborted')
  error.name = 'AbortError'
  return error
}

/** Reports shares of the upload, at most one in each interval, and always the last. */
function throttled(report: (share: number) => void): (progress: ProgressEvent) => void {
  let last = Number.NEGATIVE_INFINITY
  return ({ loaded, total, lengthComputable }) => {
    const now = Date.now()
    if (!lengthComputable || (loaded < total && now - last < PROGRESS_INTERVAL)) return
    last = now
    report(total === 0 ? 1 : loaded / total)
  }
}

/**
 * The request that phones and browsers have in common. `fetch` tells nothing about the progress of an upload,
 * and each engine words its failures in its own way.
 */
export async function sendRequest(
  { url, method = 'GET', headers = {}, body, signal, onUploadProgress }: HttpRequest,
  toForm: (parts: Multipart) => FormData | Promise<FormData>,
): Promise<HttpResponse> {
  if (signal?.aborted) throw abortError()
  const payload = isMultipart(body) ? await toForm(body) : body
  const isForm = payload instanceof FormData
  if (signal?.aborted) throw abortError()

  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest()
    const abort = () => request.abort()
    let timer: ReturnType<typeof setTimeout> | undefined
    const end = (settle: () => void) => {
      clearTimeout(timer)
      signal?.removeEventListener('abort', abort)
      settle()
    }
    const fail = () => end(() => reject(new Error('Network request failed')))
    // Not `request.timeout`: it counts an upload from its start, and Android has none.
    const limit = (ms: number) => {
      clearTimeout(timer)
      timer = setTimeout(() => {
        fail()
        request.abort()
      }, ms)
    }
    request.onload = () =>
      end(() =>
        resolve({
          status: request.status,
          headers: readHeaders(request.getAllResponseHeaders() ?? ''),
          text: request.responseText,
        }),
      )
    request.onerror = fail
    request.ontimeout = fail
    request.onabort = () => end(() => reject(abortError()))

    request.open(method, url)
    for (const [name, value] of Object.entries(headers)) {
      // For forms this header is made by `XMLHttpRequest`, which alone knows the boundary.
      if (!(isForm && name.toLowerCase() === 'content-type')) request.setRequestHeader(name, value)
    }
    limit(isForm ? LONGEST_STANDSTILL : LONGEST_WAIT)
    if (isForm) {
      const report = onUploadProgress && throttled(onUploadProgress)
      request.upload.onprogress = (progress) => {
        limit(LONGEST_STANDSTILL)
        report?.(progress)
      }
    }
    signal?.addEventListener('abort', abort)
    request.send(payload)
  })
}
