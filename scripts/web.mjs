// `npm test -- web`: builds the browser app, and refuses one whose start has grown too heavy.
// `node scripts/web.mjs --accept` notes what each package weighs now, so that a later failure can name what has grown.
import { acceptStartSize, checkStartSize } from './bundler/startSize.js'
import { copyBrowserFiles, exportWeb } from './lib.mjs'

copyBrowserFiles()
const { status } = exportWeb({ stdio: 'inherit' })
if (status !== 0) process.exit(status ?? 1)

if (process.argv.includes('--accept')) acceptStartSize()
try {
  checkStartSize()
} catch (error) {
  console.error(error.message)
  process.exit(1)
}
