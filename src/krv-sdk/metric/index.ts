export { generateTOTP } from './generateTOTP'
export {
  configure,
  configureInfoDevice,
  LoggerMetric,
  LoggerMobile,
  type RequestRecord,
} from './metricLogger'
export { TokenBucketRateLimiter } from './rateLimiter'
export { recordRequest, startMetric, stopMetric } from './recorder'
export { redact } from './redact'
export { getMillisToSleep, getTimeMSString, isObject, nextTick, sleep } from './timing'
export { totp } from './totp'
