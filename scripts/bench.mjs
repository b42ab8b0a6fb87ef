// `npm run bench`: how fast the app is at the till, on a cheap phone (a quarter of this machine's speed, 4G network).
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { chromium } from '@playwright/test'
import { signIn } from '../e2e/session.ts'
import { buildWeb, findBrowser, root } from './lib.mjs'

const RUNS = 5
const SLOWDOWN = 4
const NETWORK = { offline: false, latency: 60, downloadThroughput: 1.2e6, uploadThroughput: 4e5 }
const PHONE = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true, locale: 'vi-VN' }

const welcome = (page) => page.getByRole('button', { name: 'Bắt đầu sử dụng' })
const tillCode = (page) => page.getByText(/^\d{4}$/)

async function startBackEnd() {
  const port = process.env.PORT ?? '8799'
  const server = spawn('npx', ['tsx', 'backend/main.ts'], {
    cwd: root,
    env: { ...process.env, PORT: port },
    stdio: ['ignore', 'pipe', 'inherit'],
    detached: true,
  })
  await once(server.stdout, 'data')
  return { url: `http://127.0.0.1:${port}`, stop: () => process.kill(-server.pid) }
}

const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** Opens the app and waits for `target`. Gives what that took, in milliseconds, bytes and requests. */
async function start(page, target) {
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Network.enable')
  await cdp.send('Network.emulateNetworkConditions', NETWORK)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  const kinds = new Map()
  const calls = []
  let scriptBytes = 0
  cdp.on('Network.requestWillBeSent', ({ requestId, type, request }) => {
    kinds.set(requestId, type)
    if (type === 'Fetch' || type === 'XHR') calls.push(new URL(request.url).pathname)
  })
  cdp.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (kinds.get(requestId) === 'Script') scriptBytes += encodedDataLength
  })

  await page.goto('/', { waitUntil: 'commit' })
  await target(page).waitFor()
  const [shown, firstPaint] = await page.evaluate(() => [
    performance.now(),
    performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? performance.now(),
  ])
  const result = { shown, firstPaint, scriptBytes, requests: kinds.size, calls: [...calls] }
  await cdp.detach()
  return result
}

async function measure(browser, baseURL, target, prepare) {
  const results = []
  for (let run = 0; run < RUNS; run++) {
    const context = await browser.newContext({ ...PHONE, baseURL })
    const page = await context.newPage()
    await prepare?.(page)
    results.push(await start(page, target))
    await context.close()
  }
  const middle = (name) => Math.round(median(results.map((result) => result[name])))
  return {
    shown: middle('shown'),
    firstPaint: middle('firstPaint'),
    scriptBytes: middle('scriptBytes'),
    requests: middle('requests'),
    calls: results.at(-1).calls,
  }
}

/** The second start of a customer: the app's files lie in the browser's cache. */
async function known(page) {
  await signIn(page)
  // The browser keeps no files while a route is watched.
  await page.unrouteAll()
  await page.goto('/')
  await tillCode(page).waitFor()
  await page.goto('about:blank')
}

/** Tokens that live shorter than a month are renewed at each start, and the back-end keeps silent about it. */
async function knownWithOldTokens(page) {
  await page.request.post('/dev/scenario/fine-service')
  const { phone } = await signIn(page)
  await page.unrouteAll()
  await page.request.post('/dev/scenario/one-day-tokens', { data: { phone } })
  const renewal = page.waitForResponse('**/oauth/token')
  await page.goto('/')
  await (await renewal).finished()
  await tillCode(page).waitFor()
  await page.goto('about:blank')
  await page.request.post('/dev/scenario/silent-service')
}

const say = (name, value) => console.log(`  ${name.padEnd(44)}${value}`)
const kilobytes = (bytes) => `${Math.round(bytes / 1024)} KB`

if (!process.env.WEB_DIR) buildWeb()
const backEnd = await startBackEnd()
const browser = await chromium.launch({ executablePath: findBrowser() })
try {
  const first = await measure(browser, backEnd.url, welcome)
  console.log(`\nFirst start, nothing cached (median of ${RUNS})`)
  say('launch picture', `${first.firstPaint} ms`)
  say('welcome screen', `${first.shown} ms`)
  say('scripts, as sent', kilobytes(first.scriptBytes))
  say('requests until then', `${first.requests}, to the back-end: ${first.calls.join(', ') || 'none'}`)

  const next = await measure(browser, backEnd.url, tillCode, known)
  console.log('\nNext start of a customer')
  say('launch picture', `${next.firstPaint} ms`)
  say('code for the till', `${next.shown} ms`)
  say('requests until then', `${next.requests}, to the back-end: ${next.calls.join(', ') || 'none'}`)

  const silent = await measure(browser, backEnd.url, tillCode, knownWithOldTokens)
  console.log('\nThe same with tokens to renew, while the back-end does not answer')
  say('code for the till', `${silent.shown} ms`)
  say('to the back-end until then', silent.calls.join(', ') || 'nothing')
} finally {
  await browser.close()
  backEnd.stop()
}
