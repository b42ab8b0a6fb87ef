import { sendRequest } from './request'
import type { FilePart, Http, Multipart } from './types'

/** Android opens addresses only, never bare paths, and refuses the whole form when a file has no type. */
function toNativePart({ uri, type, name }: FilePart): FilePart {
  const path = uri.replace(/^file:\/\//, '')
  const address = `file://${path.split('/').map(encodeURIComponent).join('/')}`
  return { uri: path.startsWith('/') ? address : uri, type: type || 'application/octet-stream', name }
}

function toForm(parts: Multipart): FormData {
  const form = new FormData()
  for (const [name, value] of parts) {
    if (typeof value === 'string') {
      form.append(name, value)
      continue
    }
    // A part with an address is streamed from there; only the phone's own form knows such parts.
    form.append(name, toNativePart(value) as unknown as string)
  }
  return form
}

export const http: Http = (request) => sendRequest(request, toForm)
