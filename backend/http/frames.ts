import type { RawData } from 'ws'

/** One message of a phone. What is no JSON has no fields. */
export function readFrame<Frame>(text: RawData): Partial<Frame> {
  try {
    return Object(JSON.parse(String(text)))
  } catch {
    return {}
  }
}
