// `npm test`: everything that CI runs. `npm test -- unit types` runs some of the steps only.
import { spawn } from 'node:child_process'
import { stripVTControlCharacters } from 'node:util'
import { copyBrowserFiles, ensureBrowser, ensureInstalled, findPort, root } from './lib.mjs'
import { loadSettings } from './settings.js'

/** Takes two seconds. The older compiler beside it is for Expo and for editors. */
const tsc = ['node', 'node_modules/ts7/bin/tsc', '--noEmit']
const phone = (platform) => ['npx', 'tsx', 'scripts/phone/start.ts', platform]

/**
 * Steps start when those they wait for have ended. The large ones run one after another: beside each other they take as
 * long, and on a small machine browsers and tests then run into their time limits. The two phone builds run together,
 * since each keeps one core busy for most of its time.
 */
const steps = {
  lint: { command: ['npx', 'biome', 'check', '.'] },
  types: { command: tsc },
  'types-web': { command: [...tsc, '-p', 'tsconfig.web.json'] },
  web: { command: ['node', 'scripts/web.mjs'] },
  unit: { command: ['npx', 'jest'], after: ['lint', 'types', 'types-web', 'web'] },
  journeys: { command: ['npx', 'playwright', 'test'], after: ['web', 'unit'] },
  android: { command: phone('android'), after: ['web', 'journeys'] },
  ios: { command: phone('ios'), after: ['web', 'journeys'] },
  /** Says more about the app than about a change, and takes long: runs when it is named. */
  'bad-day': {
    command: ['npx', 'playwright', 'test', '--output', '.cache/bad-day'],
    env: { BAD_DAY: process.env.BAD_DAY ?? '7' },
    after: ['web', 'journeys'],
    onDemand: true,
  },
}

/** Lines by which the tools name a test, a file or a place that failed. */
const NAMES_FAILURE = /^ ?FAIL |^ +● (?!Console)|✘|error TS\d|^[^ ]+ .*━━/
const MOST_NAMES = 20

/** What failed, in a few lines. */
function failuresIn(lines) {
  const names = new Set(
    lines.filter((line) => NAMES_FAILURE.test(line)).map((line) => line.replace(/ ━+.*/, '')),
  )
  return names.size > 0 ? [...names].slice(0, MOST_NAMES) : lines.slice(-MOST_NAMES)
}

/** Gives what failed, or nothing. */
async function execute(name) {
  const started = Date.now()
  const [command, ...args] = steps[name].command
  // Where journeys find the back-end. Another clone may have the usual port, or the preview of another project.
  const E2E_PORT = process.env.E2E_PORT ?? (await findPort(4173))
  const env = { ...process.env, E2E_PORT, ...steps[name].env, FORCE_COLOR: process.env.CI ? '0' : '1' }
  const child = spawn(command, args, { cwd: root, env, stdio: ['ignore', 'pipe', 'pipe'] })
  const output = []
  child.stdout.on('data', (data) => output.push(data))
  child.stderr.on('data', (data) => output.push(data))
  return new Promise((resolve) => {
    child.on('close', (code) => {
      const passed = code === 0
      const seconds = Math.round((Date.now() - started) / 1000)
      console.log(`\n=== ${name}: ${passed ? 'passed' : 'FAILED'} after ${seconds} s`)
      const text = Buffer.concat(output).toString().trimEnd()
      console.log(passed ? text.split('\n').slice(-12).join('\n') : text)
      resolve(passed ? undefined : { name, lines: failuresIn(stripVTControlCharacters(text).split('\n')) })
    })
  })
}

// The tests ask the local back-end, wherever the services of `.env.local` lie.
loadSettings(root, ['.env'])

await ensureInstalled()
copyBrowserFiles()
const wanted = process.argv.slice(2)
const unknown = wanted.filter((name) => !steps[name])
if (unknown.length) {
  console.error(`No such step: ${unknown.join(', ')}. There are: ${Object.keys(steps).join(', ')}.`)
  process.exit(1)
}
const chosen = Object.keys(steps).filter((name) =>
  wanted.length ? wanted.includes(name) : !steps[name].onDemand,
)
if (chosen.includes('journeys') || chosen.includes('bad-day')) ensureBrowser()

const running = {}
const start = (name) => {
  running[name] ??= Promise.all(
    (steps[name].after ?? []).filter((other) => chosen.includes(other)).map(start),
  ).then(() => execute(name))
  return running[name]
}
const results = await Promise.all(chosen.map(start))
const failed = results.filter(Boolean)
for (const { name, lines } of failed) console.log(`\n${name} failed:\n${lines.join('\n')}`)
console.log(`\nchecks: ${results.length - failed.length} passed, ${failed.length} failed`)
process.exitCode = failed.length ? 1 : 0
