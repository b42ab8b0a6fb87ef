import type { RawData } from 'ws'

/** One message of a phone. What is no JSON has no fields. */
export function readFrame<Frame>(text: RawData): Partial<Frame> {
  try {
    return Object(JSON.parse(String(text)))
  } catch {
    return {}
  }
}

/** Seeds name files by their path alone; `origin`, the address that the app called, goes in front. */
export const withFiles = <Message extends object>(message: Message, origin: string): Message =>
  JSON.parse(JSON.stringify(message).replace(/(?<=[",])(?=\/(static|api)\/)/g, origin))
