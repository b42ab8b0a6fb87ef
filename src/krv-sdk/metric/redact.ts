const HIDDEN = '***'

/**
 * Names of fields that never reach a log: `access_token`, `deviceToken`, `oldPassword`, `passwordOTP`, the
 * customer's code at the till (`identifier`, `qrcode`, `datas`), gifts and vouchers (`chequeCode`, `imei`)...
 */
const CREDENTIAL_NAMES =
  '\\w*(?:token|password|secret|otp|(?:otp|qr|gift|cheque)_?code|imei|identifier|cookie)|authorization|old_?code|opaque|pin_?code|datas'
/** `FULLNAME`, `BIRTHDAY`, `SHIPADDRESS`, the id of the customer's face... Phone numbers stay: they say whose log line it is. */
const PERSONAL_NAMES =
  '(?:full|customer|contact)_?name(?:_en)?|name_?user|e?mail|birth_?day|\\w*address|uid_?face\\w*|register_?face'
const SECRET = `${CREDENTIAL_NAMES}|${PERSONAL_NAMES}`
const SECRET_NAME = new RegExp(`^(?:${SECRET})$`, 'i')

/** The channel by which a one-time code is sent: "SMS", "VOICE". */
const CHANNEL_NAME = /^type_?otp$/i

function isSecret(name: string, value: unknown): boolean {
  // Logs may show that a secret is missing, and flags like `isRefreshToken`.
  if (value === undefined || value === null || value === '' || typeof value === 'boolean') return false
  // Passwords and one-time codes travel as `code` too; the codes of errors are numbers.
  if (/^code$/i.test(name)) return typeof value === 'string'
  return SECRET_NAME.test(name.replace(/-/g, '_')) && !CHANNEL_NAME.test(name)
}

const CREDENTIAL = /\b(Bearer|Basic)(\s+|%20)[\w.~+/%-]{8,}=*/gi

/**
 * A secret's name with its value as it stands in forms, addresses and pieces of JSON, which may be quoted
 * once more: `name=value`, `"name":"value"`, `\"name\":\"value\"`, `name: 12`. Forms leave brackets and single
 * quotes of a password as they are.
 */
const PAIR = new RegExp(
  `\\b(${SECRET}|code)(\\\\*["']?\\s*[:=]\\s*)(\\\\{1,9}".*?\\\\{1,9}"|"(?:\\\\.|[^"\\\\])*"|(?:'[^']*'|[^\\s&,;"\\\\{}[\\]])+)`,
  'gi',
)

function redactText(text: string): string {
  if (/^\s*[{[]/.test(text)) {
    try {
      const parsed: unknown = JSON.parse(text)
      const redacted = JSON.stringify(parsed, hide)
      // Without a secret the text stays as it was written, blanks and long numbers included.
      return redacted === JSON.stringify(parsed) ? text : redacted
    } catch {
      // Only looks like JSON.
    }
  }
  return text
    .replace(CREDENTIAL, `$1$2${HIDDEN}`)
    .replace(PAIR, (pair, name: string, separator: string, value: string) => {
      const isNumber = separator.includes(':') && /^-?\d+\)*$/.test(value)
      return isSecret(name, isNumber ? Number(value) : value) ? name + separator + HIDDEN : pair
    })
}

function hide(name: string, value: unknown): unknown {
  if (isSecret(name, value)) return HIDDEN
  // Headers are also kept as lists of name and value.
  if (
    Array.isArray(value) &&
    value.length === 2 &&
    typeof value[0] === 'string' &&
    isSecret(value[0], value[1])
  )
    return [value[0], HIDDEN]
  return typeof value === 'string' ? redactText(value) : value
}

/** The JSON text of a value without its secrets. Fails for what JSON cannot hold. */
export function stringifyRedacted(value: unknown): string | undefined {
  return JSON.stringify(value, hide)
}

/** A copy of a value, as JSON holds it, without its secrets. */
export function redact<Value>(value: Value): Value {
  const text = stringifyRedacted(value)
  return text === undefined ? (undefined as Value) : JSON.parse(text)
}
