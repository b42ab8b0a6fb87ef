import { deviceInfo } from '@/platform/deviceInfo'

/** For `Animated`. Browsers have no native driver, and warn when they are asked for it. */
export const useNativeDriver = deviceInfo.os !== 'web'
