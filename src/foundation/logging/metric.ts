import { APPNAME } from '@/foundation/constants/identity'
import type { RequestRecord } from '@/krv-sdk/metric/metricLogger'
import { hasLogService, postAll, postToLogService } from '@/krv-sdk/metric/posting'
import { redact } from '@/krv-sdk/metric/redact'
import { deviceInfo } from '@/platform/deviceInfo'
import type { HttpResponse } from '@/platform/http/types'
import { settings } from '@/platform/settings'
import { forgetTOTP, getTOTP } from './totp'

const MAX_SECONDS = 300

function toMetricRecord({ url, method, gqlOperation = '', status, duration }: RequestRecord) {
  return {
    tag: {
      appName: APPNAME,
      os: deviceInfo.os.toUpperCase(),
      version: deviceInfo.appVersion,
      url: redact(url),
      method,
      gqlOperation,
      environment: settings.ENV.toUpperCase(),
      status,
    },
    value: Math.min(Math.max(duration / 1000, 0), MAX_SECONDS),
  }
}

/** Sends the timings of requests, and completes with the final answers in their order. */
export async function LoggerMetric(
  requests: readonly RequestRecord[],
): Promise<Array<HttpResponse | undefined> | undefined> {
  if (!hasLogService()) return undefined
  try {
    return await postAll(
      requests,
      async (request) =>
        postToLogService(
          '/api/v1/mobile/metrics',
          (await getTOTP()) ?? '',
          JSON.stringify(toMetricRecord(request)),
        ),
      forgetTOTP,
    )
  } catch {
    return undefined
  }
}
