// `npm test`: everything that CI runs. `npm test -- unit types` runs some of the steps only.
import { spawn, spawnSync } from 'node:child_process'
import { copyBrowserFiles, ensureInstalled, findBrowser, root, webExport } from './lib.mjs'

const tsc = ['node', 'node_modules/ts7/bin/tsc', '--noEmit']
const phone = (platform) => ['npx', 'tsx', 'scripts/phone/start.ts', platform]

/** Steps start when those they wait for have passed; the two phone builds go one after the other to spare memory. */
const steps = {
  lint: { command: ['npx', 'biome', 'check', '.'] },
  types: { command: tsc },
  'types-web': { command: [...tsc, '-p', 'tsconfig.web.json'] },
  web: { command: webExport },
  unit: { command: ['npx', 'jest', '--maxWorkers=5'], after: ['types-web'] },
  journeys: { command: ['npx', 'playwright', 'test'], after: ['web', 'unit'] },
  android: { command: phone('android'), after: ['web'] },
  ios: { command: phone('ios'), after: ['android'] },
}

function ensureBrowser() {
  if (findBrowser()) return
  const mayInstall = process.getuid?.() === 0 && spawnSync('sh', ['-c', 'command -v apt-get']).status === 0
  if (mayInstall) {
    console.log('Installing Chromium for the browser tests ...')
    spawnSync('sh', ['-c', 'apt-get update -q && apt-get install -y -q chromium-headless-shell'], {
      stdio: 'ignore',
    })
  }
  if (!findBrowser()) {
    console.error('The browser tests need Chromium: install the package "chromium" and run this again.')
    process.exit(1)
  }
}

function execute(name) {
  const started = Date.now()
  const [command, ...args] = steps[name].command
  const env = { ...process.env, FORCE_COLOR: process.env.CI ? '0' : '1' }
  const child = spawn(command, args, { cwd: root, env, stdio: ['ignore', 'pipe', 'pipe'] })
  const output = []
  child.stdout.on('data', (data) => output.push(data))
  child.stderr.on('data', (data) => output.push(data))
  return new Promise((resolve) => {
    child.on('close', (code) => {
      const passed = code === 0
      console.log(
        `\n=== ${name}: ${passed ? 'passed' : 'FAILED'} after ${Math.round((Date.now() - started) / 1000)} s`,
      )
      const lines = Buffer.concat(output).toString().trimEnd().split('\n')
      console.log((passed ? lines.slice(-12) : lines).join('\n'))
      resolve(passed)
    })
  })
}

ensureInstalled()
copyBrowserFiles()
const wanted = process.argv.slice(2)
const unknown = wanted.filter((name) => !steps[name])
if (unknown.length) {
  console.error(`No such step: ${unknown.join(', ')}. There are: ${Object.keys(steps).join(', ')}.`)
  process.exit(1)
}
const chosen = Object.keys(steps).filter((name) => wanted.length === 0 || wanted.includes(name))
if (chosen.includes('journeys')) ensureBrowser()

const running = {}
const start = (name) => {
  running[name] ??= Promise.all(
    (steps[name].after ?? []).filter((other) => chosen.includes(other)).map(start),
  ).then(() => execute(name))
  return running[name]
}
const results = await Promise.all(chosen.map(start))
const failed = results.filter((passed) => !passed).length
console.log(`\nchecks: ${results.length - failed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
