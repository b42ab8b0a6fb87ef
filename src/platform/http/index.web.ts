import { sendRequest } from './request'
import type { Http, Multipart } from './types'

async function toForm(parts: Multipart): Promise<FormData> {
  const form = new FormData()
  for (const [name, value] of parts) {
    if (typeof value === 'string') {
      form.append(name, value)
      continue
    }
    // The browser keeps what lies behind an object address outside the page's memory, and streams it.
    const blob = await (await fetch(value.uri)).blob()
    form.append(name, value.type ? new Blob([blob], { type: value.type }) : blob, value.name)
  }
  return form
}

export const http: Http = (request) => sendRequest(request, toForm)
