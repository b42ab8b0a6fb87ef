import { AccessibilityInfo } from 'react-native'

let isReduced = false
const keep = (value: boolean) => {
  isReduced = value
}
AccessibilityInfo.isReduceMotionEnabled().then(keep, () => {})
AccessibilityInfo.addEventListener('reduceMotionChanged', keep)

/** Whether the customer has asked the system for less movement. */
export const isMotionReduced = () => isReduced
