// How much script a browser loads before the first screen, and whose it is.
const { mkdirSync, readFileSync, writeFileSync } = require('node:fs')
const { join, relative } = require('node:path')
const { gzipSync } = require('node:zlib')

const root = join(__dirname, '../..')
const MEASURED = join(root, '.cache/start-size.json')
/** What each package weighed when somebody last looked at it and found it right. */
const ACCEPTED = join(__dirname, 'start-size.json')

/** kB as sent, compressed with gzip. */
const MOST = 400

/** What is on screen first: for a new customer, and for one who is signed in. */
const FIRST_SCREENS = [
  ['src/app/navigation/SignInNavigator.tsx', 'src/features/signIn/screens/Welcome.tsx'],
  ['src/app/navigation/MainNavigator.tsx', 'src/features/home/screens/Home.tsx'],
]

const sizeOf = (text) => gzipSync(text).length / 1000

/** "react-dom", or two folders of our own, such as "src/features/home". */
function packageOf(path) {
  const [, name] = /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(path) ?? []
  return name ?? relative(root, path).split('/').slice(0, 3).join('/')
}

/** Compressed size by package, in kB. */
function packageSizes(paths, textOf) {
  const texts = {}
  for (const path of paths) texts[packageOf(path)] = `${texts[packageOf(path)] ?? ''}${textOf(path)}`
  return Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, Number(sizeOf(text).toFixed(1))]),
  )
}

/**
 * Called by every build of the browser app. `scripts` are those that the page names, made of the modules `atStart`; the
 * rest tells what is loaded later: the text of each file, the files that a module needs, and the users of each module.
 */
function noteStartSize({ scripts, atStart, files, needs, users, textOf }) {
  const starts = FIRST_SCREENS.map((names) => {
    const screens = names.map((name) => join(root, name))
    const missing = screens.find((path) => !needs.has(path))
    if (missing)
      throw new Error(
        `${missing} isn't loaded by import() any more. Name the first screens anew in startSize.js.`,
      )
    const needed = new Set(screens.flatMap((path) => [...needs.get(path)]))
    const total = [...scripts, ...[...needed].map((name) => files.get(name))].reduce(
      (sum, text) => sum + sizeOf(text),
      0,
    )
    return { total, screens }
  })
  const { total, screens } = starts.reduce((one, other) => (one.total > other.total ? one : other))
  const later = [...users].filter(([, by]) => by.some((user) => screens.includes(user))).map(([path]) => path)
  mkdirSync(join(root, '.cache'), { recursive: true })
  const packages = packageSizes([...atStart, ...later], textOf)
  writeFileSync(MEASURED, JSON.stringify({ total: Math.round(total), packages }))
}

const read = (file) => JSON.parse(readFileSync(file, 'utf8'))

/** After a build: says how much it loads before the first screen. Throws when that is too much. */
function checkStartSize() {
  const { total, packages } = read(MEASURED)
  const accepted = read(ACCEPTED)
  console.log(`Scripts before the first screen: ${total} kB, compressed. The most is ${MOST} kB.`)
  if (total <= MOST) return
  const grown = Object.entries(packages)
    .map(([name, size]) => ({ name, size, by: size - (accepted[name] ?? 0) }))
    .filter(({ by }) => by >= 0.5)
    .sort((one, other) => other.by - one.by)
    .map(({ name, size, by }) => `  ${name}: ${size} kB, ${by.toFixed(1)} kB more`)
  throw new Error(
    `That is too much. Load by import() what the first screen can do without. What has grown:\n${grown.join('\n')}`,
  )
}

/** Later failures tell what has grown since now. */
function acceptStartSize() {
  const sorted = Object.entries(read(MEASURED).packages).sort(([one], [other]) => (one < other ? -1 : 1))
  writeFileSync(ACCEPTED, `${JSON.stringify(Object.fromEntries(sorted), null, 2)}\n`)
}

module.exports = { acceptStartSize, checkStartSize, noteStartSize }
