/** @jest-environment node */
const { deal } = require('./splitScreens')

/** Module names with what they import; "~" stands before what they import by `import()`. */
const app: Record<string, string[]> = {
  start: ['store', '~home', '~orders', '~order', '~gifts'],
  store: [],
  home: ['store', 'card'],
  orders: ['card', 'list', 'sheet', '~order'],
  order: ['card', 'sheet', 'map'],
  gifts: ['list', '~sheet'],
  card: [],
  list: ['card'],
  sheet: ['motion'],
  motion: ['sheet'],
  map: [],
}
const HEAVY = ['sheet', 'motion', 'map']

const modules = new Map(
  Object.entries(app).map(([path, imports]) => [
    path,
    {
      dependencies: new Map(
        imports.map((name) => [
          name,
          {
            absolutePath: name.replace('~', ''),
            data: { data: { asyncType: name[0] === '~' ? 'async' : null } },
          },
        ]),
      ),
    },
  ]),
)
const textOf = (path: string) => `<${path}>`.padEnd(HEAVY.includes(path) ? 20_000 : 0)
const isAtStart = (path: string) => ['start', 'store'].includes(path)

const { files, needs } = deal(modules, textOf, isAtStart) as {
  files: Map<string, string>
  needs: Map<string, Set<string>>
}
const loadedFor = (path: string) => {
  const texts = [...(needs.get(path) ?? [])].map((name) => files.get(name)).join('')
  return [...texts.matchAll(/<(\w+)>/g)].map(([, name]) => name).sort()
}

test.each([
  ['home', ['card', 'home']],
  ['gifts', ['card', 'gifts', 'list']],
  ['orders', ['card', 'list', 'motion', 'orders', 'sheet']],
  ['order', ['card', 'map', 'motion', 'order', 'sheet']],
  ['sheet', ['motion', 'sheet']],
])('%s loads what it needs, once, and nothing else', (path, expected) => {
  expect(loadedFor(path)).toEqual(expected)
})

test('what is heavy and shared is written once', () => {
  const all = [...files.values()].join('')
  for (const path of HEAVY) expect(all.split(`<${path}>`)).toHaveLength(2)
})
