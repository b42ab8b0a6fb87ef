// Deals the browser app's modules out to script files. The bundler alone puts whatever two screens share into one file
// that loads before the first screen, so each new screen would slow down every start. Here a screen loads what it needs.
const assert = require('node:assert')
const { createHash } = require('node:crypto')
const { basename, dirname, extname } = require('node:path')
const { noteStartSize } = require('./startSize')

/**
 * Characters. Modules that the very same screens share get a file of their own from this size on. Smaller ones are
 * written into the file of each of these screens: a second definition is ignored, and costs less than a request.
 */
const WORTH_A_FILE = 10_000

/** Where a module names the files that the bundler alone would have written. */
const FILES = /,"paths":\{[^{}]*\}\}\);$/gm
/** A module's number and those of the modules that it imports. */
const NUMBERS = /,(\d+),(?:\[[^[\]]*\]|\{"0":[^{}]*\})\);$/

/** The text of each module of a script, by the module's number. */
function textsOf(source) {
  const texts = []
  for (const line of source.split(/\n(?=__[dr]\()/)) {
    const text = line.trimEnd()
    const [, id] = NUMBERS.exec(text) ?? []
    if (id) texts.push([Number(id), text])
  }
  return texts
}

const importsOf = (module, isLater) =>
  [...module.dependencies.values()]
    .filter(({ absolutePath, data }) => absolutePath && Boolean(data.data.asyncType) === isLater)
    .map(({ absolutePath }) => absolutePath)

/** A module and all that must be there before it runs. */
function closureOf(path, modules) {
  const found = new Set([path])
  for (const one of found) for (const next of importsOf(modules.get(one), false)) found.add(next)
  return found
}

/**
 * Gives the text of each file, and for each module that is imported by `import()` the files that it needs. A file is
 * named by the module that it was made for, or by all that share it. `users` are these modules, by what they need.
 */
function deal(modules, textOf, isAtStart) {
  const later = new Set([...modules.values()].flatMap((module) => importsOf(module, true)))
  const users = new Map()
  for (const user of later) {
    for (const path of closureOf(user, modules)) {
      if (!isAtStart(path)) users.set(path, [...(users.get(path) ?? []), user])
    }
  }

  const groups = new Map()
  for (const [path, together] of users) {
    const name = together.join()
    const text = `${groups.get(name)?.text ?? ''}${textOf(path)}\n`
    groups.set(name, { together, text })
  }

  const files = new Map()
  const needs = new Map([...later].map((path) => [path, new Set()]))
  for (const [name, { together, text }] of groups) {
    const isApart = together.length > 1 && text.length >= WORTH_A_FILE
    for (const file of isApart ? [name] : together) files.set(file, (files.get(file) ?? '') + text)
    for (const user of together) needs.get(user).add(isApart ? name : user)
  }
  return { files, needs, users }
}

/** A browser keeps a file for as long as its name stays, so the name changes with the text. */
function fileOf(script, source, name = basename(script.filename).replace(/-[^-]*$/, '')) {
  const hash = createHash('md5').update(source).digest('hex').slice(0, 20)
  return { ...script, source, filename: `${dirname(script.filename)}/${name}-${hash}.js` }
}

/** `scripts` are what the bundler alone has made of the modules. */
function split(scripts, modules, idOf) {
  const runtime = scripts.find(({ filename }) => basename(filename).startsWith('__expo-metro-runtime'))
  const entry = scripts.find(({ source }) => /\n__r\(\d+\);/.test(source))
  assert(runtime && entry, 'The bundler names or ends its scripts in another way than it did.')

  const texts = new Map(scripts.flatMap(({ source }) => textsOf(source.replace(FILES, '});'))))
  const textOf = (path) => texts.get(idOf(path))
  const atStart = new Set(entry.metadata.modulePaths)
  const { files, needs, users } = deal(modules, textOf, (path) => atStart.has(path))

  const metadata = { ...entry.metadata, isAsync: true, requires: [], modulePaths: [] }
  const later = [...files].map(([name, source]) =>
    fileOf({ ...entry, metadata }, source, modules.has(name) ? basename(name, extname(name)) : 'shared'),
  )
  const names = [...files.keys()]
  const table = {
    files: later.map(({ filename }) => `/${filename}`),
    needs: Object.fromEntries(
      [...needs].map(([path, needed]) => [idOf(path), [...needed].map((name) => names.indexOf(name))]),
    ),
  }
  const first = fileOf(runtime, `${runtime.source}\n__screenFiles=${JSON.stringify(table)};`)
  const app = fileOf(entry, entry.source.replace(FILES, '});'))
  app.metadata = { ...entry.metadata, requires: [first.filename] }

  noteStartSize({ scripts: [first.source, app.source], atStart, files, needs, users, textOf })
  return [first, app, ...later]
}

/** Changes the bundler's configuration. Phones have all in one script, and the development server splits nothing. */
function splitScreens(config) {
  const serialize = config.serializer.customSerializer
  config.serializer.customSerializer = async (...args) => {
    const result = await serialize(...args)
    const [, , graph, { createModuleId, serializerOptions }] = args
    if (graph.transformOptions.platform !== 'web' || !serializerOptions?.splitChunks) return result

    const scripts = result.artifacts.filter(({ type }) => type === 'js')
    const others = result.artifacts.filter(({ type }) => type !== 'js')
    assert(!others.some(({ type }) => type === 'map'), 'Source maps would not fit the files of this build.')
    return { ...result, artifacts: [...others, ...split(scripts, graph.dependencies, createModuleId)] }
  }
}

module.exports = { deal, splitScreens }
