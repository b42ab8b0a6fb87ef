/** Makes the actions of one type. The fields lie beside the type, where the rest of the app reads them. */
export function event<const Type extends string, Args extends unknown[] = [], Fields extends object = object>(
  type: Type,
  fields?: (...args: Args) => Fields,
) {
  const create = (...args: Args) => ({ type, ...fields?.(...args) }) as { type: Type } & Fields
  return Object.assign(create, { type })
}
