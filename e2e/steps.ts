/** What customers do in several journeys. */
import { expect, type Locator, type Page, type Response } from '@playwright/test'

export const isBadDay = Boolean(process.env.BAD_DAY)

/** On a bad day customers do a step again until it leads somewhere. On others the first time must do. */
export const persist = (step: () => Promise<void>): Promise<void> =>
  isBadDay ? expect(step).toPass({ timeout: 70_000 }) : step()

/** For a step that `persist` does again: how long customers wait for its outcome before they do. */
export const soon = isBadDay ? { timeout: 8000 } : {}

/** The outcome may come later than customers wait for it. Then nothing is left to press. */
export const pressUntil = (target: Locator, outcome: Locator): Promise<void> =>
  persist(async () => {
    if (await outcome.isHidden()) await target.click(soon)
    await expect(outcome).toBeVisible(soon)
  })

/** The smallest picture. */
export const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
)

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const phoneField = (page: Page) => page.getByRole('textbox', { name: 'Nhập số điện thoại' })
export const codeField = (page: Page) => page.getByRole('textbox', { name: 'Nhập mã xác thực' })
export const resend = (page: Page) => page.getByRole('link', { name: 'Gửi lại mã xác thực' })
export const goOn = (page: Page) => button(page, 'Tiếp tục').click()

/**
 * Most buttons take two presses within half a second for one, as of a quick thumb. Customers need longer to come back to
 * the same button; a journey on a fast machine may not.
 */
export const pauseBeforeSamePress = (page: Page) => page.waitForTimeout(500)

/** Puts the server's customer into a named situation, and gives the phone number. */
export async function scenario(page: Page, name: string, data: object): Promise<string> {
  return (await (await page.request.post(`/dev/scenario/${name}`, { data })).json()).phone
}

/** The customer's next request of this name does its work, but its answer gets lost; what follows is answered again. */
export const loseNextAnswer = (page: Page, phone: string, answer: string): Promise<string> =>
  scenario(page, 'lost-answer', { phone, answer })

/**
 * From now on requests with this text still reach the server, but their answers get lost. For reads, which the app
 * repeats by itself.
 */
export async function loseAnswers(page: Page, text: string): Promise<void> {
  await page.route('**/api/**', async (route) => {
    if (!route.request().postData()?.includes(text)) return route.fallback()
    // On a bad day it may get lost by itself.
    await route.fetch().catch(() => {})
    await route.abort()
  })
}

/** Each test has a number of its own, since they share the server. */
export const newCustomer = (page: Page, facts: object = { fullName: 'Nguyễn Thảo Vy' }) =>
  scenario(page, 'new-customer', facts)

/** The codes that the number was sent, the newest first. */
export async function codesOf(page: Page, phone: string): Promise<string[]> {
  const { codes } = await (await page.request.get('/dev/state')).json()
  return codes
    .filter((sent: { phone: string }) => sent.phone === phone)
    .map(({ digits }: { digits: string }) => digits)
}

/** Opens the app for a customer with saved addresses. On a bad day it may hear of them only at another start. */
export async function openWithAddresses(page: Page, phone: string, path = '/'): Promise<void> {
  await scenario(page, 'saved-addresses', { phone })
  const hasThem = (answer: Response) => answer.ok() && !!answer.request().postData()?.includes('SHIPADDRESS')
  await persist(async () => {
    await Promise.all([page.waitForResponse(hasThem, soon), page.goto(path)])
  })
}

/** Ends when notices of messages reach the page, a few seconds after its start. */
export async function openForNotices(page: Page, path = '/'): Promise<void> {
  const subscribed = page.waitForEvent('websocket', (socket) => socket.url().includes('notifyloyalty'))
  await page.goto(path)
  await (await subscribed).waitForEvent('framereceived')
}

export async function openNotifications(page: Page): Promise<void> {
  await page.goto('/')
  await page.getByRole('button', { name: /^Thông báo/ }).click()
  // This browser allows no notifications, which the app reminds of once.
  await button(page, 'Bỏ qua').click()
}

/** Opens the gifts of a birthday by the card that the home tab shows. */
export async function openBirthdayGifts(page: Page): Promise<void> {
  // A card that could not be loaded comes with the next start.
  await persist(async () => {
    const isAsked = (answer: Response) => !!answer.request().postData()?.includes('getPopupProgramByCustomer')
    await Promise.all([page.waitForResponse(isAsked), page.goto('/')])
    await button(page, 'Mở quà').waitFor(soon)
  })
  // Not in the step above: a card that was opened doesn't come again.
  await button(page, 'Mở quà').click()
  await page.getByRole('heading', { name: 'CHÚC MỪNG SINH NHẬT' }).waitFor()
  await button(page, 'Mở quà').click()
}

export async function openSignIn(page: Page): Promise<void> {
  await page.goto('/')
  await page.getByRole('checkbox').click()
  await button(page, 'Bắt đầu sử dụng').click()
}

export async function enterNumber(page: Page, phone: string): Promise<void> {
  await phoneField(page).fill(phone)
  await goOn(page)
}

/** The code that the number was sent. Where the request for it has failed, customers ask for another one. */
async function askForCode(page: Page, phone: string): Promise<string> {
  if (await resend(page).isVisible()) await resend(page).click(soon)
  await expect(codeField(page)).toBeFocused(soon)
  await expect.poll(() => codesOf(page, phone)).not.toEqual([])
  return (await codesOf(page, phone))[0]
}

/** The same for customers who don't enter it yet. */
export async function receiveCode(page: Page, phone: string): Promise<string> {
  let code = ''
  await persist(async () => {
    code = await askForCode(page, phone)
  })
  return code
}

export async function enterCode(page: Page, phone: string): Promise<void> {
  await expect(codeField(page)).toBeVisible()
  await persist(async () => {
    // An answer that came late has led on.
    if (await codeField(page).isHidden()) return
    await codeField(page).fill(await askForCode(page, phone))
    // The code may be taken without an answer: only another one helps then.
    if (isBadDay) await expect(codeField(page)).toBeHidden(soon)
  })
}

/** Writes as keyboards for Vietnamese do, which replace a word until it has its marks. */
export async function compose(field: Locator, ...words: string[]): Promise<void> {
  await field.click()
  const keyboard = await field.page().context().newCDPSession(field.page())
  for (const text of words) {
    const caret = { selectionStart: text.length, selectionEnd: text.length }
    await keyboard.send('Input.imeSetComposition', { text, ...caret })
  }
}

/** Cancels a booked visit. When the list of reasons could not be loaded, customers write one. */
export async function cancelVisit(page: Page, start: string): Promise<void> {
  const reasons = page.getByRole('dialog', { name: 'Lý do huỷ đơn' })
  if (await reasons.isHidden()) await button(page, start).click()
  const own = reasons.getByRole('textbox', { name: 'Lý do khác' })
  await reasons.getByRole('radio').first().or(own).first().waitFor()
  if (await own.isVisible()) await own.fill('Bận')
  else await reasons.getByRole('radio').first().click()
  await button(page, 'GỬI').click()
}

/** Gives the page the keyboard of a phone's browser, which lies over it. It opens with `openKeyboard`. */
export const withKeyboard = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    const visible = Object.assign(new EventTarget(), { height: window.innerHeight, scale: 1 })
    Object.defineProperty(window, 'visualViewport', { value: visible })
  })

/** Leaves this height of the page in sight. */
export const openKeyboard = (page: Page, height: number): Promise<void> =>
  page.evaluate((height) => {
    Object.assign(window.visualViewport as object, { height })
    window.visualViewport?.dispatchEvent(new Event('resize'))
  }, height)

export const expectAbove = (item: Locator, height: number): Promise<void> =>
  expect
    .poll(async () => {
      const box = await item.boundingBox()
      return box && box.y + box.height
    })
    .toBeLessThanOrEqual(height)
