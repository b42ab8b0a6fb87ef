import { deviceInfo } from '@/platform/deviceInfo'
import type { HttpResponse } from '@/platform/http/types'
import { generateTOTP } from './generateTOTP'
import { hasLogService, postAll, postToLogService } from './posting'
import { redact, stringifyRedacted } from './redact'
import { isObject } from './timing'

const LOG_PATH = '/api/v1/mobile/log'

type Fields = Record<string, unknown>

export type RequestRecord = {
  url: string
  method: string
  status: number
  /** Milliseconds. */
  duration: number
  gqlOperation?: string
}

const application: Fields = { appName: '', version: '', environment: '' }
const device: Fields = {}

/** Names the app in every later log line. Fields that are not given stay. */
export function configure(fields: Fields): void {
  Object.assign(application, fields)
}

/** Names the device and its customer in every later log line. Fields that are not given stay. */
export function configureInfoDevice(fields: Fields): void {
  Object.assign(device, fields)
}

/** Sends one log line. Nobody waits for it, and it fails in silence. Secrets are taken out here. */
export async function LoggerMobile(...args: unknown[]): Promise<void> {
  if (!hasLogService()) return
  try {
    const record = JSON.stringify({
      ...application,
      ...device,
      logTime: String(Date.now()),
      logs: args.map((arg) => (isObject(arg) ? stringifyRedacted(arg) : redact(arg))),
    })
    await postAll([record], async (body) => postToLogService(LOG_PATH, await generateTOTP(), body))
  } catch {
    // An argument that JSON cannot hold: the line is lost.
  }
}

/** Sends the timings of requests, and completes with the final answers. */
export async function LoggerMetric(
  requests: readonly RequestRecord[],
): Promise<Array<HttpResponse | undefined> | undefined> {
  if (!hasLogService()) return undefined
  try {
    return await postAll(requests, async ({ url, method, gqlOperation = '', status, duration }) => {
      const os = deviceInfo.os.toUpperCase()
      const { appName, version, environment } = application
      const tag = { url: redact(url), method, gqlOperation, status, os, appName, version, environment }
      // The log service takes these without a code. The value is in seconds, 50 at most.
      return postToLogService(LOG_PATH, '-1', JSON.stringify({ tag, value: Math.min(duration / 1000, 50) }))
    })
  } catch {
    return undefined
  }
}
