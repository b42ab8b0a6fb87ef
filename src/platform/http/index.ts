import { sendRequest } from './request'
import type { Http, Multipart } from './types'

function toForm(parts: Multipart): FormData {
  const form = new FormData()
  // A part with an address is streamed from there; only the phone's own form knows such parts.
  for (const [name, value] of parts) form.append(name, value as unknown as string)
  return form
}

export const http: Http = (request) => sendRequest(request, toForm)
