// `npm run bench`: how fast the app is at the till, on a cheap phone (a quarter of this machine's speed, 4G network).
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { chromium } from '@playwright/test'
import { signIn } from '../e2e/session.ts'
import { buildWeb, ensureBrowser, findBrowser, root } from './lib.mjs'

const RUNS = 5
const SLOWDOWN = 4
const NETWORK = { offline: false, latency: 60, downloadThroughput: 1.2e6, uploadThroughput: 4e5 }
const PHONE = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true, locale: 'vi-VN' }

/** These two run in the page, each time that it changes. */
const welcome = () => document.body?.textContent.includes('Bắt đầu sử dụng')
const tillCode = () => Boolean(document.querySelector('[data-testid="till-code"]'))

async function startBackEnd() {
  const port = process.env.PORT ?? '8799'
  const server = spawn('node_modules/.bin/tsx', ['backend/main.ts'], {
    cwd: root,
    env: { ...process.env, PORT: port },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  await once(server.stdout, 'data')
  return { url: `http://127.0.0.1:${port}`, stop: () => server.kill() }
}

const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** Notes when `target` is first drawn. From outside one would learn it later: the page is still busy then. */
const noteWhenDrawn = (page, target) =>
  page.addInitScript(`{
    const changes = new MutationObserver(() => {
      if (!(${target})()) return
      changes.disconnect()
      requestAnimationFrame(() => setTimeout(() => { window.drawnAt = performance.now() }))
    })
    changes.observe(document, { childList: true, subtree: true })
  }`)

/** Opens the app and waits for `target`. Gives what that took, in milliseconds, bytes and requests. */
async function start(page, target) {
  await noteWhenDrawn(page, target)
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Network.enable')
  await cdp.send('Network.emulateNetworkConditions', NETWORK)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  const requests = new Map()
  cdp.on('Network.requestWillBeSent', ({ requestId, type, request, wallTime }) => {
    requests.set(requestId, { type, path: new URL(request.url).pathname, sentAt: wallTime * 1000, bytes: 0 })
  })
  cdp.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    const request = requests.get(requestId)
    if (request) request.bytes = encodedDataLength
  })

  await page.goto('/', { waitUntil: 'commit' })
  await page.waitForFunction(() => window.drawnAt)
  const { shown, firstPaint, origin } = await page.evaluate(() => ({
    shown: window.drawnAt,
    firstPaint: performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? window.drawnAt,
    origin: performance.timeOrigin,
  }))
  const sent = [...requests.values()].filter(({ sentAt }) => sentAt < origin + shown)
  const scripts = sent.filter(({ type }) => type === 'Script')
  const result = {
    shown,
    firstPaint,
    scriptBytes: scripts.reduce((sum, { bytes }) => sum + bytes, 0),
    requests: sent.length,
    calls: sent.filter(({ type }) => ['Fetch', 'XHR'].includes(type)).map(({ path }) => path),
  }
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
  await page.getByTestId('till-code').waitFor()
  await page.goto('about:blank')
}

/** Tokens that live shorter than a month are renewed at each start. Here the back-end never answers that. */
async function knownWithOldTokens(page) {
  await page.request.post('/dev/scenario/fine-service')
  const { phone } = await signIn(page)
  await page.unrouteAll()
  await page.request.post('/dev/scenario/one-day-tokens', { data: { phone } })
  const renewal = page.waitForResponse('**/oauth/token')
  await page.goto('/')
  await (await renewal).finished()
  await page.getByTestId('till-code').waitFor()
  await page.goto('about:blank')
  await page.request.post('/dev/scenario/silent-service')
}

/** A frame that takes longer is seen as a jerk, in milliseconds: three times the screen's own. */
const JERK = 50
const WAY = 10_000

/** Scrolls as fast as a thumb does, on the phone's slow processor, and tells how evenly the page was drawn meanwhile. */
async function scroll(page, list) {
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  const from = await list.evaluate((element) => {
    const times = []
    window.drawn = times
    let last = performance.now()
    const note = (now) => {
      times.push(now - last)
      last = now
      if (window.drawn === times) requestAnimationFrame(note)
    }
    requestAnimationFrame(note)
    return element.scrollTop
  })
  const gesture = { x: 195, y: 600, yDistance: -WAY, speed: 2000, gestureSourceType: 'mouse' }
  await cdp.send('Input.synthesizeScrollGesture', gesture)
  const { times, to } = await list.evaluate((element) => {
    const { drawn } = window
    window.drawn = undefined
    return { times: drawn, to: element.scrollTop }
  })
  await cdp.detach()
  const jerks = times.filter((time) => time > JERK).length
  const longest = Math.round(Math.max(...times))
  return `${jerks} of ${times.length} frames late, the longest ${longest} ms, over ${Math.round(to - from)} points`
}

/** Goes to the end until no further page comes, then back to the middle. */
const loadAll = (list) =>
  list.evaluate(async (element) => {
    for (let height = 0; height < element.scrollHeight; ) {
      height = element.scrollHeight
      element.scrollTop = height
      for (let waits = 0; waits < 100 && element.scrollHeight <= height; waits++) {
        await new Promise((resolve) => setTimeout(resolve, 100))
      }
    }
    element.scrollTop /= 2
  })

/** The history of a customer with a thousand orders: while its first pages come, and with all of them there. */
async function scrollOrders(browser, baseURL) {
  const context = await browser.newContext({ ...PHONE, baseURL, reducedMotion: 'reduce' })
  const page = await context.newPage()
  await page.request.post('/dev/scenario/fine-service')
  const { phone } = await signIn(page)
  await page.request.post('/dev/scenario/thousand-orders', { data: { phone } })
  await page.goto('/')
  await page.getByRole('button', { name: 'Lịch sử' }).click()
  await page.getByRole('tab', { name: 'Đơn hàng', exact: true }).click()
  await page.getByRole('button', { name: 'Lịch sử đơn hàng' }).click()
  await page.getByRole('heading', { name: 'Lịch sử đơn hàng' }).waitFor()
  const list = await page.waitForFunction(() => {
    let element = document.elementFromPoint(195, 600)
    while (element && element.scrollHeight <= element.clientHeight + 1) element = element.parentElement
    return element
  })
  const coming = await scroll(page, list)
  await loadAll(list)
  const there = await scroll(page, list)
  await context.close()
  return { coming, there }
}

const say = (name, value) => console.log(`  ${name.padEnd(44)}${value}`)
const kilobytes = (bytes) => `${Math.round(bytes / 1024)} KB`

ensureBrowser()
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

  const { coming, there } = await scrollOrders(browser, backEnd.url)
  console.log('\nA history of 1,000 orders, scrolled fast')
  say('while further pages come', coming)
  say('with all of them loaded', there)
} finally {
  await browser.close()
  backEnd.stop()
}
