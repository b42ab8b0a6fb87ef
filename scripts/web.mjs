// `npm test -- web`: builds the browser app, and refuses one whose start has grown too heavy.
// `node scripts/web.mjs --accept` notes what each package weighs now, so that a later failure can name what has grown.
import { spawnSync } from 'node:child_process'
import { acceptStartSize, checkStartSize } from './bundler/startSize.js'
import { copyBrowserFiles, root, webEnv, webExport } from './lib.mjs'

copyBrowserFiles()
const [command, ...args] = webExport
const { status } = spawnSync(command, args, { cwd: root, env: webEnv, stdio: 'inherit' })
if (status !== 0) process.exit(status ?? 1)

if (process.argv.includes('--accept')) acceptStartSize()
try {
  checkStartSize()
} catch (error) {
  console.error(error.message)
  process.exit(1)
}
