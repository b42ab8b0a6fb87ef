// `npm test -- web`: builds the browser app, and refuses one whose start has grown too heavy, or that older
// iPhones can't read.
// `node scripts/web.mjs --accept` notes what each package weighs now, so that a later failure can name what has grown.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { acceptStartSize, checkStartSize } from './bundler/startSize.js'
import { copyBrowserFiles, exportWeb, root } from './lib.mjs'

/** iPhones know look-behinds since iOS 16.4. Before, they refuse the whole script. */
function checkPatterns() {
  const folder = join(root, 'dist/_expo/static/js/web')
  const refused = readdirSync(folder).filter((name) =>
    /\(\?<[=!]/.test(readFileSync(join(folder, name), 'utf8')),
  )
  if (refused.length > 0)
    throw new Error(`Patterns with a look-behind, "(?<!" or "(?<=", are in ${refused.join(', ')}.`)
}

copyBrowserFiles()
const { status } = exportWeb({ stdio: 'inherit' })
if (status !== 0) process.exit(status ?? 1)

if (process.argv.includes('--accept')) acceptStartSize()
try {
  checkPatterns()
  checkStartSize()
} catch (error) {
  console.error(error.message)
  process.exit(1)
}
