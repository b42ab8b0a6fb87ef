import { type FieldNode, Kind, parse, type SelectionSetNode, valueFromASTUntyped } from 'graphql'

type Variables = Record<string, unknown>

export type Operation = {
  /** Key of the answer, and the root field that gives it. */
  key: string
  field: string
  args: Variables
  selection: SelectionSetNode | undefined
}

/**
 * The one root field of a document. There is no schema on purpose: the app sends documents that a strict one
 * refuses (undeclared variables, a number for a text), and the operation name says nothing reliable.
 */
export function readOperation(source: string, variables: Variables = {}): Operation {
  const document = parse(source, { noLocation: true })
  const operation = document.definitions.find(({ kind }) => kind === Kind.OPERATION_DEFINITION)
  if (operation?.kind !== Kind.OPERATION_DEFINITION) throw new Error('The document holds no operation.')
  const root = fieldsOf(operation.selectionSet)[0]
  if (!root) throw new Error('The operation has no root field.')

  const values: Variables = {}
  for (const { variable, defaultValue } of operation.variableDefinitions ?? [])
    if (defaultValue) values[variable.name.value] = valueFromASTUntyped(defaultValue)
  Object.assign(values, variables)

  const args: Variables = {}
  for (const { name, value } of root.arguments ?? []) args[name.value] = valueFromASTUntyped(value, values)
  return { key: keyOf(root), field: root.name.value, args, selection: root.selectionSet }
}

const fieldsOf = (selection: SelectionSetNode): FieldNode[] =>
  selection.selections.filter((node): node is FieldNode => node.kind === Kind.FIELD)

const keyOf = (field: FieldNode): string => field.alias?.value ?? field.name.value

/**
 * Gives what was asked for and nothing else: a missing field is null, a list is answered entry by entry.
 * Seeds name files by their path alone; `origin`, the address that the app called, goes in front.
 */
export function project(value: unknown, selection: SelectionSetNode | undefined, origin: string): unknown {
  if (value === undefined || value === null) return null
  if (Array.isArray(value)) return value.map((entry) => project(entry, selection, origin))
  if (typeof value === 'string' && /^\/(static|api)\//.test(value)) return origin + value
  if (!selection || typeof value !== 'object') return value
  const record = value as Record<string, unknown>
  return Object.fromEntries(
    fieldsOf(selection).map((field) => [
      keyOf(field),
      project(record[field.name.value], field.selectionSet, origin),
    ]),
  )
}
