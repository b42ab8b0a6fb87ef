import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { transform } from '@swc/core'
import { build, type Plugin } from 'esbuild'
import { parse } from 'graphql'
import { ROOT } from '../settings'

/** Texts by the names of the scripts. */
export type Scripts = Record<string, string>

/** The app lends these to all modules. */
const LENT = ['react', 'react/jsx-runtime', 'react-native', 'react-redux', '@krv-kits/components']

/**
 * The phones' engine knows no newer syntax. In loops it gives all rounds the same variable, unless loops are rewritten.
 */
const FOR_PHONES = { targets: { chrome: '100' }, include: ['transform-block-scoping'] }

/**
 * A module uses few of the app's colours. With these settings only those that it names stay, and the rest of the table
 * goes.
 */
const SMALL = {
  compress: { toplevel: true, hoist_props: true, pure_getters: true, passes: 3 },
  mangle: { toplevel: true },
}

/** What a module imports by `import()` becomes a script of its own, which the app fetches when it is needed. */
const laterScripts = (scripts: Scripts): Plugin => ({
  name: 'later scripts',
  setup(bundler) {
    bundler.onResolve({ filter: /^\./ }, async ({ kind, path, resolveDir }) => {
      if (kind !== 'dynamic-import') return undefined
      const found = await bundler.resolve(path, { kind: 'import-statement', resolveDir })
      return { ...found, namespace: 'later' }
    })
    bundler.onLoad({ filter: /./, namespace: 'later' }, async ({ path }) => {
      const text = await buildScript(path, scripts)
      // A script keeps its name, and stays on the phones, for as long as it is the same.
      const id = createHash('sha256').update(text).digest('hex').slice(0, 12)
      scripts[id] = text
      // `import()` of something that has a `then` function gives what that function resolves to.
      return { contents: `export const then = (...next) => loadScript('${id}').then(...next)` }
    })
  },
})

/** Operations are parsed here, so that modules need no parser. */
const operations: Plugin = {
  name: 'operations',
  setup: (bundler) =>
    bundler.onLoad({ filter: /\.graphql$/ }, async ({ path }) => {
      const document = parse(await readFile(path, 'utf8'), { noLocation: true })
      return { contents: JSON.stringify(document), loader: 'json' }
    }),
}

/** Build settings, written into the modules as into the app. Only what a module names gets there. */
const settings = () =>
  Object.fromEntries(
    Object.entries(process.env).flatMap(([name, value]) =>
      name.startsWith('EXPO_PUBLIC_') ? [[`process.env.${name}`, JSON.stringify(value)]] : [],
    ),
  )

async function buildScript(file: string, scripts: Scripts): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    format: 'cjs',
    jsx: 'automatic',
    target: 'es2022',
    define: settings(),
    external: LENT,
    plugins: [laterScripts(scripts), operations],
  })
  const { code } = await transform(outputFiles[0].text, {
    env: FOR_PHONES,
    jsc: { minify: SMALL },
    isModule: false,
    minify: true,
    swcrc: false,
  })
  return code
}

/** The scripts of a feature module: its container, under the feature's name, and those that this one asks for. */
export async function buildModule(feature: string, folder: string): Promise<Scripts> {
  const scripts: Scripts = {}
  scripts[feature] = await buildScript(join(ROOT, 'modules', folder, 'module.ts'), scripts)
  return scripts
}
