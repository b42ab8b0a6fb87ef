import { http } from '@/platform/http'
import { inTime } from '@/platform/inTime'
import { settings } from '@/platform/settings'
import { totp } from './totp'

const RESOURCE = '/api/timezone/Asia/Ho_Chi_Minh'
/** Milliseconds. Every log line waits for this answer. */
const LONGEST_WAIT = 3000

/** Phones with a wrong clock are common, and the log service refuses codes of another time. */
async function getWorldTime(): Promise<number> {
  const request = new AbortController()
  try {
    const url = settings.WORLD_TIME_URL + RESOURCE
    const answer = await inTime(http({ url, method: 'GET', signal: request.signal }), LONGEST_WAIT)
    const seconds = answer.status >= 200 && answer.status < 300 ? Number(JSON.parse(answer.text).unixtime) : 0
    return seconds > 0 ? seconds * 1000 : Date.now()
  } catch {
    request.abort()
    return Date.now()
  }
}

/** The code that the log service asks for with every log line. */
export async function generateTOTP(): Promise<string> {
  return totp({ key: settings.LOG_SERVICE_OTP_KEY, time: await getWorldTime() })
}
