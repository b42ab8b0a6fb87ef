export type FilePart = {
  /** A path of the phone as it stands, or an address. */
  uri: string
  /** Empty when it isn't known. */
  type: string
  name: string
}

/** Form fields in the order in which they are sent; a field may hold a file that is streamed from its path. */
export type Multipart = ReadonlyArray<readonly [name: string, value: string | FilePart]>

/** A body that a caller has made with the engine's own means, sent as it is. */
export type PreparedBody = FormData | Blob | ArrayBuffer | URLSearchParams

export type HttpRequest = {
  url: string
  method?: string
  headers?: Record<string, string>
  body?: string | Multipart | PreparedBody
  signal?: AbortSignal
  /** Called every 250 ms at most, with values from 0 to 1. */
  onUploadProgress?: (share: number) => void
}

export type HttpResponse = {
  status: number
  headers: Record<string, string>
  text: string
}

/** A request without an answer fails with an `Error` whose message is "Network request failed". */
export type Http = (request: HttpRequest) => Promise<HttpResponse>
