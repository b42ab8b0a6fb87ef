/**
 * Data that belongs to an owner (one server's world, one customer), made on first use. It ends with its
 * owner, so every server, and every test, starts afresh.
 */
export function memory<Owner extends object, Value>(make: (owner: Owner) => Value): (owner: Owner) => Value {
  const kept = new WeakMap<Owner, Value>()
  return (owner) => {
    if (!kept.has(owner)) kept.set(owner, make(owner))
    return kept.get(owner) as Value
  }
}
