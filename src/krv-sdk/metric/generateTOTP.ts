import { http } from '@/platform/http'
import { settings } from '@/platform/settings'
import { totp } from './totp'

/** Phones with a wrong clock are common, and the log service refuses codes of another time. */
async function getWorldTime(): Promise<number> {
  try {
    const answer = await http({ url: settings.WORLD_TIME_URL, method: 'GET' })
    const seconds = answer.status >= 200 && answer.status < 300 ? Number(JSON.parse(answer.text).unixtime) : 0
    return seconds > 0 ? seconds * 1000 : Date.now()
  } catch {
    return Date.now()
  }
}

/** The code that the log service asks for with every log line. */
export async function generateTOTP(): Promise<string> {
  return totp({ key: settings.LOG_SERVICE_OTP_KEY, time: await getWorldTime() })
}
