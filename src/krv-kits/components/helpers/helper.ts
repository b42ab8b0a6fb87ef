import {
  hasProperty,
  IsEmptyArray,
  IsEmptyObject,
  IsValidateObject,
  isArray,
  isBoolean,
  isFunction,
  isInstanced,
  isJSON,
  isNumber,
  isObject,
  isString,
} from '@/foundation/utils/validate'
import { deviceInfo } from '@/platform/deviceInfo'

/** Unlike the app's own helper of this name, false for what is not a text. */
const IsEmptyString = (value: unknown): boolean => value === ''

const IsNonEmptyString = (value: unknown): boolean => isString(value) && value !== ''

const IsNonEmptyArray = (value: unknown): boolean => isArray(value) && value.length > 0

function deepCopy<Value>(value: Value): Value {
  const text = JSON.stringify(value)
  return text === undefined ? value : JSON.parse(text)
}

/** Writes a number with the country code 84 as customers dial it. Only one match is replaced. */
const checkPhoneNumber = (text: string): string => text.replace(/\s/g, '').replace(/^\+?84|\|84|\D/, '0')

const isPhoneNumber = (text: string): boolean => /(?:84|0[35789])\d{8}\b/.test(text)

/** The address of a picture that the back-end names with or without its host. */
function getPathImage(path: string, host: string): string {
  if (!path) return ''
  return path.includes('http') ? path : host + path
}

/** Type tests and small helpers for the users of the kit. */
export const helper = {
  IsValidateObject,
  isObject,
  isArray,
  isBoolean,
  isFunction,
  isString,
  isNumber,
  isInstanced,
  deepCopy,
  isJSON,
  IsEmptyString,
  IsNonEmptyString,
  IsEmptyArray,
  IsNonEmptyArray,
  IsEmptyObject,
  hasProperty,
  getDeviceId: () => deviceInfo.uniqueId,
  getDeviceName: () => deviceInfo.model || 'anonymously',
  getVersion: () => deviceInfo.appVersion,
  getApplicationName: () => deviceInfo.applicationName,
  checkPhoneNumber,
  isPhoneNumber,
  getPathImage,
}
