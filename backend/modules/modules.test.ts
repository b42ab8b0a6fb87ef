/** @jest-environment node */
import { execFileSync } from 'node:child_process'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { published } from '../../modules/published'
import { ROOT } from '../settings'
import { buildModule, type Scripts } from './buildModule'

const folder = mkdtempSync(join(tmpdir(), 'modules-'))
afterAll(() => rmSync(folder, { recursive: true }))

const systems: Record<string, string> = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }
const compiler = join(ROOT, 'node_modules/hermes-compiler/hermesc', systems[process.platform], 'hermesc')

/** The compiler of the phones' engine refuses scripts that the engine can't read. */
function compile(scripts: Scripts): void {
  for (const [id, text] of Object.entries(scripts)) {
    const file = join(folder, `${id}.js`)
    // The app runs a script as the body of a function.
    writeFileSync(file, `(function (module, exports, require, loadScript) {${text}\n})`)
    execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', `${file}.hbc`, file], { stdio: 'pipe' })
  }
}

test.each([...new Set(Object.entries(published))])('phones can read %s', async (feature, source) => {
  const scripts = await buildModule(feature, source)
  expect(Object.keys(scripts).length).toBeGreaterThan(1)
  compile(scripts)
})
