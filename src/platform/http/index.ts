import { sendRequest } from './request'
import type { Http, Multipart } from './types'

function toForm(parts: Multipart): FormData {
  const form = new FormData()
  for (const [name, value] of parts) {
    if (typeof value === 'string') {
      form.append(name, value)
      continue
    }
    // A part with an address is streamed from there; only the phone's own form knows such parts. Android opens
    // addresses only, never bare paths.
    const uri = value.uri.startsWith('/') ? `file://${encodeURI(value.uri)}` : value.uri
    form.append(name, { ...value, uri } as unknown as string)
  }
  return form
}

export const http: Http = (request) => sendRequest(request, toForm)
