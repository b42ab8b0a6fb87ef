/** Everything that can be done with the till identifier and with invoice codes, as one module. */
export { checkAndExcuteExpireTime } from '@/device/tillCode/identifier'

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { countDownTimer, createIdentifierCode, set_code } from '@/device/tillCode/identifier'
export { getSTOTP } from '@/device/tillCode/stotp'
export { earnPointAction } from '../state/earnPointReducer'
export { createAccumulatePoint, createCheckIn } from './earning'
