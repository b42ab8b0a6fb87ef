import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import QRCode from 'qrcode'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { signIn } from './session'
import { enterCode, enterNumber, isBadDay, newCustomer, openSignIn, persist, soon } from './steps'
import { expect, test } from './test'

prepareZXingModule({
  overrides: { wasmBinary: readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')) as never },
})

/** What a scanner reads from the screen. */
async function scanScreen(page: Page): Promise<string | undefined> {
  const picture = await page.screenshot()
  const [found] = await readBarcodes(new Blob([new Uint8Array(picture)]), { tryHarder: true })
  return found?.text
}

async function sell(page: Page, scanned = '') {
  return (await page.request.post('/dev/till', { data: { scanned, amount: 250_000 } })).status()
}

async function printInvoice(page: Page): Promise<string> {
  const invoice = await page.request.post('/dev/invoice', { data: { amount: 1_500_000 } })
  return (await invoice.json()).code
}

/** Holds a QR code before the camera. */
async function showToCamera(page: Page, text: string) {
  const { data, size } = QRCode.create(text, {}).modules
  await page.addInitScript(
    ({ modules, size }) => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 })
      const context = canvas.getContext('2d') as CanvasRenderingContext2D
      const draw = () => {
        context.fillStyle = 'white'
        context.fillRect(0, 0, 640, 480)
        context.fillStyle = 'black'
        modules.forEach((isDark, index) => {
          if (isDark) context.fillRect(200 + (index % size) * 10, 120 + Math.floor(index / size) * 10, 10, 10)
        })
      }
      setInterval(draw, 100)
      navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(10)
    },
    { modules: [...data], size },
  )
}

const openScanner = (page: Page) => page.getByRole('button', { name: 'Tích điểm' }).click()

/** The codes that the app sends from now on. */
function listenForCodes(page: Page): string[] {
  const codes: string[] = []
  page.on('request', (request) => {
    const { query = '', variables } = request.postDataJSON?.() ?? {}
    if (query.includes('createAccumulatePoint')) codes.push(variables.baseQRCode || variables.identifier)
  })
  return codes
}

test('the home tab shows a code at once, also when the service is silent; the till takes it', async ({
  page,
}) => {
  const { phone } = await signIn(page, { openingPoints: 1000 })
  // Many phones darken pages at night.
  await page.emulateMedia({ colorScheme: 'dark' })
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setAutoDarkModeOverride', { enabled: true })
  await page.route('**/graphql', () => {})
  await page.goto('/')
  const code = await page.getByTestId('till-code').textContent()
  const barcode = await scanScreen(page)
  expect(barcode).toBe(`STOTP:${phone}:${code}`)
  expect(await sell(page, barcode)).toBe(200)
  // So do customers who have chosen colours for all that their machine shows.
  await page.emulateMedia({ colorScheme: 'dark', forcedColors: 'active' })
  expect(await scanScreen(page)).toContain(phone)

  await page.unroute('**/graphql')
  await persist(async () => {
    await page.reload()
    await expect(page.getByText('3.500', { exact: true })).toBeVisible(soon)
  })
})

test('the till takes the first code after a sign-in, also where the clock of the phone is wrong', async ({
  page,
}) => {
  test.skip(isBadDay, 'When the request for the right time gets lost, only the code of the service helps.')
  await page.clock.install({ time: Date.now() + 600_000 })
  let answerTime = () => {}
  const isCodeShown = new Promise<void>((resolve) => {
    answerTime = resolve
  })
  await page.route('**/graphql', async (route) => {
    const question = route.request().postData() ?? ''
    // The code of the service itself never comes.
    if (question.includes('createIdentity')) return
    if (question.includes('getDeltaTimeIdentify')) await isCodeShown
    await route.fallback()
  })
  const phone = await newCustomer(page)
  await openSignIn(page)
  await enterNumber(page, phone)
  await enterCode(page, phone)

  const code = page.getByTestId('till-code')
  await expect(code).toHaveText(/^\d{4}$/)
  expect(await sell(page, `${phone} ${await code.textContent()}`)).toBe(404)
  answerTime()
  await expect.poll(async () => sell(page, `${phone} ${await code.textContent()}`)).toBe(200)
})

test('the balance has followed when the customer comes back to the app', async ({ page }) => {
  const { phone } = await signIn(page, { openingPoints: 1000 })
  await page.goto('/')
  await expect(page.getByText('1.000', { exact: true })).toBeVisible()
  await page.waitForLoadState('networkidle')
  expect(await sell(page, `${phone} ${await page.getByTestId('till-code').textContent()}`)).toBe(200)
  await persist(async () => {
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await expect(page.getByText('3.500', { exact: true })).toBeVisible({ timeout: 10_000 })
  })
})

test('the till takes the QR code that the service issued', async ({ page }) => {
  test.skip(isBadDay, 'When the request for a code gets lost, the phone shows its own QR code for a minute.')
  await signIn(page)
  const isIssued = page.waitForResponse((answer) => /createIdentity/.test(answer.request().postData() ?? ''))
  await page.goto('/')
  await isIssued
  await openScanner(page)
  await page.getByRole('tab', { name: 'Mã QR' }).click()
  const code = page.getByRole('img', { name: 'Mã QR' })
  await expect(code).toBeVisible()
  await page.setViewportSize({ width: 844, height: 390 })
  await expect(code).toBeInViewport({ ratio: 1 })
  expect(await sell(page, await scanScreen(page))).toBe(200)
})

test('a QR code before the camera is sent once, and again only when the outcome was read', async ({
  page,
}) => {
  test.skip(isBadDay, 'Counts what is sent.')
  await signIn(page)
  const code = await printInvoice(page)
  await showToCamera(page, code)
  const sent = listenForCodes(page)
  await page.goto('/')
  await openScanner(page)
  await expect(page.getByText('Bạn sẽ được tích điểm sau 24 giờ')).toBeVisible()
  await page.waitForTimeout(1500)
  expect(sent).toEqual([code])

  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByText('Mã xác thực này đã được sử dụng.')).toBeVisible()
  expect(sent).toEqual([code, code])
})

test('the sixth character sends a typed code; a wrong one can be typed again', async ({ page }) => {
  await signIn(page, { openingPoints: 1000 })
  const code = await printInvoice(page)
  const sent = listenForCodes(page)
  await page.goto('/')
  await openScanner(page)
  const field = page.getByRole('textbox', { name: 'Mã trên hóa đơn' })
  const again = page.getByRole('button', { name: 'Nhập lại' })
  const type = (text: string, outcome: string | RegExp) =>
    persist(async () => {
      if (await again.isVisible()) await again.click()
      await field.pressSequentially(text)
      await expect(page.getByText(outcome)).toBeVisible(soon)
    })

  await type('sai000', 'Mã xác thực không đúng. Vui lòng kiểm tra lại.')
  await again.click()
  await expect(field).toBeFocused()
  await expect(field).toHaveValue('')

  // When the first answer was lost the code is typed again, but the points have been booked already.
  await type(code.toLowerCase(), isBadDay ? /thành công|đã được sử dụng/ : 'Xác thực đơn hàng thành công')
  if (!isBadDay) expect(sent).toEqual(['SAI000', code])
  await page
    .getByRole('button', { name: /^(OK|Bỏ qua)$/ })
    .last()
    .click()
  await page.getByRole('button', { name: 'Trang chủ' }).click()
  await expect(page.getByText('16.000', { exact: true })).toBeVisible()
})

test('the camera goes off with its screen, and can be opened again when it was taken away', async ({
  page,
}) => {
  await signIn(page)
  await page.addInitScript(() => {
    const tracks: MediaStreamTrack[] = []
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices)
    navigator.mediaDevices.getUserMedia = async (constraints) => {
      await new Promise((resolve) => setTimeout(resolve, 500))
      const stream = await open(constraints)
      tracks.push(...stream.getTracks())
      return stream
    }
    Object.assign(window, { tracks })
  })
  const countOpen = () =>
    page.evaluate(() => {
      const { tracks } = window as unknown as { tracks: MediaStreamTrack[] }
      return [tracks.filter(({ readyState }) => readyState === 'live').length, tracks.length]
    })
  await page.goto('/')
  await openScanner(page)
  await expect(page.getByText('Tìm mã QR ở cuối hoá đơn')).toBeVisible()
  await page.evaluate(() => {
    const { tracks } = window as unknown as { tracks: MediaStreamTrack[] }
    for (const track of tracks) track.dispatchEvent(new Event('ended'))
  })
  await page.getByRole('button', { name: 'Quét QR' }).click()
  const [, before] = await countOpen()
  await page.getByRole('button', { name: 'Trang chủ' }).click()
  await expect.poll(countOpen).toEqual([0, before + 1])
})
