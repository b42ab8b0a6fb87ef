import type { ComponentType } from 'react'

type Props = Record<string, unknown>

const isComponent = (value: unknown): value is ComponentType<Props> =>
  typeof value === 'function' || '$$typeof' in Object(value)

const isTable = (value: unknown): value is Props =>
  Object.prototype.toString.call(value) === '[object Object]' ||
  Object(value)[Symbol.toStringTag] === 'Module'

/**
 * For these properties null has a meaning of its own: a disabled button that fades, an alert whose head has its usual
 * height.
 */
const MEANT = ['disabledStyle', 'imageHeight']

function wrap(Wrapped: ComponentType<Props>, displayName: string): ComponentType<Props> {
  const WithoutNulls = (props: Props) => (
    <Wrapped
      {...Object.fromEntries(
        Object.entries(props).filter(([name, value]) => value !== null || MEANT.includes(name)),
      )}
    />
  )
  return Object.assign(WithoutNulls, Wrapped, { displayName })
}

/**
 * Components as feature modules know them: what they give as null counts as left out, so that the default applies.
 * Their names stay when the app's scripts are shortened: the kit tells screens apart by them.
 */
export const withoutNulls = <Table extends object>(table: Table, path = ''): Table =>
  Object.fromEntries(
    Object.entries(table).map(([name, value]) => {
      if (!/^[A-Z]/.test(name)) return [name, value]
      if (isComponent(value)) return [name, wrap(value, path + name)]
      return [name, isTable(value) ? withoutNulls(value, `${path}${name}.`) : value]
    }),
  ) as Table
