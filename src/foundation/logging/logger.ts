import { LOG_TYPE } from '@/foundation/constants/enum'
import { LoggerMobile } from '@/krv-sdk/metric/metricLogger'
import { settings } from '@/platform/settings'

/** Sends a log line with its level; returns at once and never fails. Secrets are taken out by the log client. */
type Logger = (...args: unknown[]) => void

const createLogger =
  (level: number, tag: string): Logger =>
  (...args) => {
    void LoggerMobile(level, tag, settings.ENV.toUpperCase(), ...args)
  }

/** By convention the first argument is a short event tag, like "UPLOAD_IMAGE". */
export const LoggerWSInfo = createLogger(LOG_TYPE.DEBUG, 'ZADUVIV_IVAV')
export const LoggerWSWarning = createLogger(LOG_TYPE.WARNING, 'VUDIVER_WARNING')
export const LoggerWSError = createLogger(LOG_TYPE.ERROR, 'VUDIVER_ERROR')
