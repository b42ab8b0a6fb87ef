import * as identifiers from './identifiers'
import * as number from './number'
import * as records from './records'
import * as text from './text'
import * as url from './url'
import * as validate from './validate'

/** Two operations are left out: their callers always pass a text, or an error. */
const { stringToUuid, ...anyIdentifiers } = identifiers
const { checkErrorNetwork, ...anyValidate } = validate
const { removeAllSpaceCharacter, removeAllSpecialCharacter, capitalizeFirst, utf8ToHex } = text

const operations = Object.entries({
  ...{ ...anyIdentifiers, ...number, ...records, ...url, ...anyValidate },
  ...{ removeAllSpaceCharacter, removeAllSpecialCharacter, capitalizeFirst, utf8ToHex },
}) as Array<[name: string, run: (...args: unknown[]) => unknown]>

const VALUES = [undefined, null, true, 5, Number.NaN, '', 'a.b', [], [null], {}, () => 1, new Date(5)]

test.each(operations)(
  '%s takes values of any kind, as the back-end and feature modules send them',
  (_, run) => {
    for (const first of VALUES) for (const second of VALUES) expect(() => run(first, second)).not.toThrow()
  },
)
