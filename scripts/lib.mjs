// What the commands share. Only Node's own modules: on a fresh clone nothing else is installed yet.
import { spawn, spawnSync } from 'node:child_process'
import { once } from 'node:events'
import {
  copyFileSync,
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import { createRequire } from 'node:module'
import { connect } from 'node:net'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { loadSettings, markSettings } from './settings.js'

export const root = fileURLToPath(new URL('..', import.meta.url))
const at = (...parts) => join(root, ...parts)
const changed = (path) => (existsSync(path) ? statSync(path).mtimeMs : 0)
const LOCK = at('package-lock.json')
const SIGNALS = ['SIGINT', 'SIGTERM']

// Expo would count its users, for which it writes into their home folder, and fails where it may not.
process.env.EXPO_NO_TELEMETRY = '1'

const packagesIn = (lock) => (existsSync(lock) ? JSON.parse(readFileSync(lock, 'utf8')).packages : {})

/** Compares what is installed, not dates: in a fresh clone the list of packages is newer than any installation. */
function isInstalled() {
  const installed = packagesIn(at('node_modules', '.package-lock.json'))
  // Optional packages are for other machines, and the one without a path is the app itself.
  return Object.entries(packagesIn(LOCK)).every(
    ([path, { optional, version }]) => !path || optional || installed[path]?.version === version,
  )
}

/** An old Node would fail only after the installation, and in words that don't name the cause. */
function refuseOldNode() {
  const needed = JSON.parse(readFileSync(at('package.json'), 'utf8')).engines.node.replace('>=', '')
  const { node } = process.versions
  if (node.localeCompare(needed, 'en', { numeric: true }) >= 0) return
  console.error(`This needs Node ${needed} or newer. Here it runs on Node ${node}.`)
  process.exit(1)
}

export async function ensureInstalled() {
  refuseOldNode()
  if (isInstalled()) return
  console.log('Installing packages (about a minute) ...')
  const npm = spawn('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
  })
  // After Ctrl-C npm alone would go on for a minute, and then take away what the next start has installed meanwhile.
  const stop = () => {
    npm.kill('SIGKILL')
    process.exit(130)
  }
  for (const signal of SIGNALS) process.on(signal, stop)
  const [status] = await once(npm, 'exit')
  for (const signal of SIGNALS) process.off(signal, stop)
  if (status === 0) return
  console.error(
    'The packages could not be installed, for the reason above. To try again, run the command again.',
  )
  process.exit(1)
}

/** What the browser loads when it needs it. The packages would fetch some of it from a public address. */
const BROWSER_FILES = [
  ['zxing-wasm/dist/reader/zxing_reader.wasm', 'zxing_reader.wasm'],
  ['pdfjs-dist/legacy/build/pdf.worker.min.mjs', 'pdf.worker.js'],
  ['maplibre-gl/dist/maplibre-gl-worker.mjs', 'map.worker.js'],
]

/** What older browsers lack. The page loads it for itself. */
const MISSING = at('public', 'older-browsers.js')

/** The bundler doesn't see these scripts, and iPhones with iOS 16 don't know all of their syntax. */
function copyScript(from, to) {
  const { transformSync } = createRequire(import.meta.url)('esbuild')
  const text = [MISSING, from].map((file) => readFileSync(file, 'utf8')).join('\n')
  writeFileSync(to, transformSync(text, { target: 'safari16', minify: true }).code)
}

export function copyBrowserFiles() {
  // Only after an installation: a copy has a newer date, which would make `buildWeb` build the app again.
  const latest = Math.max(changed(LOCK), changed(at('scripts', 'lib.mjs')), changed(MISSING))
  for (const [from, to] of BROWSER_FILES) {
    if (changed(at('public', to)) > latest) continue
    const copy = to.endsWith('.js') ? copyScript : copyFileSync
    copy(at('node_modules', from), at('public', to))
  }
}

function newest(path) {
  const stat = statSync(path)
  if (!stat.isDirectory()) return stat.mtimeMs
  return Math.max(0, ...readdirSync(path).map((name) => newest(join(path, name))))
}

/** What the built app depends on. */
const SOURCES = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.json',
  'metro.config.js',
  'scripts/bundler',
  'package-lock.json',
]

/** Notes which settings the built app has. Dates of files don't tell: a file may be taken away, or be none at all. */
const BUILT_WITH = at('.cache', 'settings')

function markOfSettings() {
  loadSettings(root)
  return markSettings()
}

/** The built app is the one that customers get. `npm run dev` has the testers' buttons too. */
const webEnv = { EXPO_PUBLIC_TESTER_TOOLS: 'off', ...process.env }

/** The new app takes the place of the last one when it is whole: builds are interrupted, and disks get full. */
export function exportWeb(options) {
  const part = at('.cache', 'dist')
  const result = spawnSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', part], {
    cwd: root,
    env: webEnv,
    ...options,
  })
  if (result.status === 0) {
    rmSync(at('dist'), { recursive: true, force: true })
    renameSync(part, at('dist'))
    writeFileSync(BUILT_WITH, markOfSettings())
  }
  return result
}

export function buildWeb() {
  copyBrowserFiles()
  const built = changed(at('dist', 'index.html'))
  const hasSettings = existsSync(BUILT_WITH) && readFileSync(BUILT_WITH, 'utf8') === markOfSettings()
  if (hasSettings && SOURCES.every((name) => newest(at(name)) < built)) return
  console.log('Building the browser app ...')
  const { status, stdout, stderr } = exportWeb({ encoding: 'utf8' })
  if (status !== 0) {
    console.error(stdout, stderr)
    process.exit(1)
  }
}

/** Runs a package's command and hands signals on. Not by `npx`, which would leave it running when it is ended itself. */
export function run(command, args, env = {}) {
  const child = spawn(at('node_modules', '.bin', command), args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
  })
  for (const signal of SIGNALS) process.on(signal, () => child.kill(signal))
  // `npm run dev` runs several commands. When one of them ends, this ends the others.
  process.on('exit', () => child.kill())
  child.on('exit', (code) => process.exit(code ?? 0))
  return child
}

/**
 * The first free port from this one on: another project may have it, or `npm start`. Asks whether somebody answers there:
 * a Mac lets two servers listen on one port when only one of them names its address.
 */
export const findPort = (port) =>
  new Promise((resolve) => {
    const trial = connect(port)
    trial.once('error', () => resolve(port))
    trial.once('connect', () => {
      trial.destroy()
      resolve(findPort(port + 1))
    })
  })

/** Chromium as the system has it. Without one, Playwright takes its own. */
export function findBrowser() {
  const found = spawnSync('sh', ['-c', 'command -v chromium-headless-shell || command -v chromium'], {
    encoding: 'utf8',
  })
  return found.stdout.trim() || undefined
}

export function ensureBrowser() {
  if (findBrowser()) return
  console.log('Installing Chromium ...')
  const isRoot = process.getuid?.() === 0
  // Debian has a package of it, which a mirror may serve where Playwright's download is out of reach.
  if (isRoot)
    spawnSync('sh', ['-c', 'apt-get update -q && apt-get install -y -q chromium-headless-shell'], {
      stdio: 'ignore',
    })
  if (findBrowser()) return
  const install = ['playwright', 'install', '--only-shell', ...(isRoot ? ['--with-deps'] : []), 'chromium']
  const { status } = spawnSync('npx', install, { cwd: root, stdio: 'inherit' })
  if (status === 0) return
  console.error('This needs Chromium: install the package "chromium" and run this again.')
  process.exit(1)
}
