/** A table whose values are its own keys: `names('SMS', 'VOICE')` is `{ SMS: 'SMS', VOICE: 'VOICE' }`. */
export function names<Name extends string>(...list: Name[]): { readonly [N in Name]: N } {
  return Object.fromEntries(list.map((name) => [name, name])) as { [N in Name]: N }
}
