// What the commands share. Only Node's own modules: on a fresh clone nothing else is installed yet.
import { execFileSync, spawn, spawnSync } from 'node:child_process'
import { copyFileSync, existsSync, mkdirSync, readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))
const at = (...parts) => join(root, ...parts)
const changed = (path) => (existsSync(path) ? statSync(path).mtimeMs : 0)

export function ensureInstalled() {
  if (changed(at('node_modules', '.package-lock.json')) >= changed(at('package-lock.json'))) return
  console.log('Installing packages (about a minute) ...')
  execFileSync('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error'], { cwd: root, stdio: 'inherit' })
}

/** Decoders that the browser loads on demand, and that their packages would else fetch from a public address. */
const BROWSER_FILES = [
  ['zxing-wasm/dist/reader/zxing_reader.wasm', 'zxing_reader.wasm'],
  ['pdfjs-dist/build/pdf.worker.min.mjs', 'pdf.worker.js'],
]

export function copyBrowserFiles() {
  mkdirSync(at('public'), { recursive: true })
  for (const [from, to] of BROWSER_FILES) {
    const source = at('node_modules', from)
    if (existsSync(source)) copyFileSync(source, at('public', to))
  }
}

function newest(path) {
  const stat = statSync(path)
  if (!stat.isDirectory()) return stat.mtimeMs
  return Math.max(0, ...readdirSync(path).map((name) => newest(join(path, name))))
}

export function isWebBuildStale() {
  const sources = [
    'src',
    'assets',
    'public',
    'index.ts',
    'app.json',
    'metro.config.js',
    'package-lock.json',
    '.env',
  ]
  const built = changed(at('dist', 'index.html'))
  return built === 0 || sources.some((name) => existsSync(at(name)) && newest(at(name)) > built)
}

export const webExport = ['npx', 'expo', 'export', '--platform', 'web', '--output-dir', 'dist']

export function buildWeb() {
  copyBrowserFiles()
  if (!isWebBuildStale()) return
  console.log('Building the browser app ...')
  const [command, ...args] = webExport
  // The bundler keeps what it has built, also when only a setting has changed since.
  if (changed(at('.env')) > changed(at('dist', 'index.html'))) args.push('--clear')
  const { status, stdout, stderr } = spawnSync(command, args, { cwd: root, encoding: 'utf8' })
  if (status !== 0) {
    console.error(stdout, stderr)
    process.exit(1)
  }
}

/** Runs a command and hands its signals on, so that Ctrl-C ends both. */
export function run(command, args, env = {}) {
  const child = spawn(command, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } })
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal))
  child.on('exit', (code) => process.exit(code ?? 0))
  return child
}

export function findBrowser() {
  const found = spawnSync('sh', ['-c', 'command -v chromium-headless-shell || command -v chromium'], {
    encoding: 'utf8',
  })
  return found.stdout.trim()
}
