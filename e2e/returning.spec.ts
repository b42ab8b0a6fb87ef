import type { Page } from '@playwright/test'
import { signIn } from './session'
import {
  button,
  codeField,
  enterCode,
  enterNumber,
  goOn,
  isBadDay,
  newCustomer,
  openSignIn,
  persist,
  pressUntil,
  scenario,
  soon,
} from './steps'
import { expect, test } from './test'

const PASSWORD = 'Zelvano1'

const passwordField = (page: Page) => page.getByRole('textbox', { name: 'Mật khẩu' })

async function enterPassword(page: Page, password: string): Promise<void> {
  await passwordField(page).fill(password)
  await goOn(page)
}

/** On a bad day the name may come only when the customer looks at the app again. */
const expectHome = (page: Page, name: string) =>
  persist(async () => {
    if (isBadDay) await page.evaluate(() => window.dispatchEvent(new Event('focus')))
    await expect(page.getByText(name).filter({ visible: true }).first()).toBeVisible(soon)
  })

const nameField = (page: Page) => page.getByRole('textbox', { name: 'Họ và tên' })

const saveName = (page: Page) =>
  persist(async () => {
    if (await nameField(page).isVisible()) await button(page, 'Tiếp tục').click(soon)
    await expect(nameField(page)).toBeHidden(soon)
  })

/** Gives whether the customer is greeted afterwards. */
async function signOut(page: Page): Promise<boolean> {
  await button(page, 'Tài khoản').last().click() // the tab; the picture in the header has the same name
  await button(page, 'Thoát tài khoản').click()
  await button(page, 'Đăng xuất').click()

  // Where the answer was lost, another call may find that the sign-in has ended, and then nobody is greeted.
  const hasEnded = button(page, 'ĐỒNG Ý TRỞ VỀ ĐĂNG NHẬP')
  await expect(hasEnded.or(page.getByText(/^Xin chào/))).toBeVisible()
  if (!isBadDay || !(await hasEnded.isVisible())) return true
  await hasEnded.click()
  return false
}

test('a customer who comes back is greeted, corrects a wrong password and is in', async ({ page }) => {
  const phone = await newCustomer(page, { fullName: 'Trần Hoàng Yến', gender: 0, password: PASSWORD })
  await openSignIn(page)
  await enterNumber(page, phone)
  await enterPassword(page, PASSWORD)
  await expectHome(page, 'Hoàng Yến')

  if (!(await signOut(page))) return
  await expect(page.getByText('Xin chào Chị!')).toBeVisible()
  await expect(page.getByText('Trần Hoàng Yến')).toBeVisible()
  await expect(page.getByText(phone)).toBeVisible()

  // A sign-out whose first answer got lost has also made the phone forget that there is a password.
  if (isBadDay && (await passwordField(page).isHidden())) await button(page, 'Đăng nhập').click()
  await enterPassword(page, 'Zelvano2')
  await expect(page.getByText('Mật khẩu không đúng, vui lòng nhập lại')).toBeVisible()
  await enterPassword(page, PASSWORD)
  await expectHome(page, 'Hoàng Yến')

  await page.reload()
  await expectHome(page, 'Hoàng Yến')
})

test('a forgotten password is replaced by a code, and no longer asked for', async ({ page }) => {
  const phone = await newCustomer(page, { fullName: 'Phạm Gia Huy', gender: 1, password: PASSWORD })
  await openSignIn(page)
  await enterNumber(page, phone)
  await expect(page.getByText('Quên mật khẩu?')).toHaveCount(0)
  await enterPassword(page, 'Zelvano2')
  await page.getByRole('link', { name: 'Quên mật khẩu?' }).click()

  await enterNumber(page, '0912345678')
  await expect(page.getByText('Số điện thoại đã nhập chưa trùng khớp')).toBeVisible()
  await enterNumber(page, phone)
  await enterCode(page, phone)
  await expectHome(page, 'Gia Huy')

  if (!(await signOut(page))) return
  await expect(page.getByText('Xin chào Anh!')).toBeVisible()
  await expect(passwordField(page)).toHaveCount(0)
  const next = codeField(page).or(page.getByTestId('till-code')).first()
  await pressUntil(button(page, 'Đăng nhập'), next)
  // A sign-out without an answer may have released the phone all the same, and then a code is needed again.
  if (isBadDay && (await codeField(page).isVisible())) await enterCode(page, phone)
  await expectHome(page, 'Gia Huy')
})

test('a new customer gives a name and a form of address', async ({ page }) => {
  const phone = await newCustomer(page, { fullName: '' })
  await openSignIn(page)
  await enterNumber(page, phone)
  await enterCode(page, phone)

  await nameField(page).fill('Lê 2')
  await goOn(page)
  await expect(page.getByRole('dialog')).toContainText('họ và tên chỉ bao gồm các chữ cái')
  await button(page, 'OK').click()
  await expect(nameField(page)).toBeFocused()
  // Some keyboards send a letter and its accent as two characters.
  await nameField(page).fill('  Lê Thị Ánh Nguyệt '.normalize('NFD'))
  await page.getByRole('radio', { name: 'Chị' }).click()
  await saveName(page)
  await expectHome(page, 'Ánh Nguyệt')

  const { customers } = await (await page.request.get('/dev/state')).json()
  expect(customers).toContainEqual(expect.objectContaining({ phone, name: 'Lê Thị Ánh Nguyệt' }))
})

test('a touch right after the back key opens nothing beside the question', async ({ page }) => {
  const phone = await newCustomer(page, { fullName: '' })
  await openSignIn(page)
  await enterNumber(page, phone)
  await enterCode(page, phone)
  await expect(nameField(page)).toBeFocused()
  // The screen before has a button of this name too, and may go at any moment.
  await page.waitForTimeout(1000)
  const { x, y, width, height } = (await button(page, 'Tiếp tục').last().boundingBox()) as DOMRect
  await page.keyboard.press('Escape')
  await page.waitForTimeout(60)
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  await expect(page.getByText('Anh/chị có muốn thoát ứng dụng không?')).toBeVisible()
  await page.waitForTimeout(500)
  await expect(page.getByRole('dialog')).toHaveCount(1)
})

test('who closes the app instead of giving a name is asked at the next start', async ({ page }) => {
  const phone = await newCustomer(page, { fullName: '' })
  await openSignIn(page)
  await enterNumber(page, phone)
  await enterCode(page, phone)
  await expect(nameField(page)).toBeVisible()
  await page.reload()
  await nameField(page).fill('Hồ Minh Quân')
  await page.getByRole('radio', { name: 'Anh' }).click()
  await saveName(page)
  await expectHome(page, 'Minh Quân')
  await expect(nameField(page)).toBeHidden()
})

test('nothing of a customer is shown or sent once another one uses the phone', async ({ page }) => {
  const first = await newCustomer(page, { fullName: 'Đặng Thu Hà', gender: 0, password: PASSWORD })
  const second = await newCustomer(page, { fullName: 'Vũ Đình Khôi', gender: 1, password: 'Khoi2024' })
  const traces = [first, 'Thu Hà', PASSWORD]
  page.on('response', async (response) => {
    if (!response.url().endsWith('/oauth/token') || !response.ok() || traces.length > 3) return
    // On a bad day the app may have given up on this answer, and asked again.
    const tokens = await response.json().catch(() => undefined)
    if (!tokens) return
    const { access_token, refresh_token, DeviceToken } = tokens
    traces.push(access_token, refresh_token, DeviceToken)
  })
  await openSignIn(page)
  await enterNumber(page, first)
  await enterPassword(page, PASSWORD)
  await expectHome(page, 'Thu Hà')
  expect(traces.filter(Boolean)).toHaveLength(6)

  const other = page.getByRole('link', { name: 'Đăng nhập bằng số điện thoại khác' })
  if (await signOut(page)) await other.click()
  await expect(page.getByPlaceholder('Số điện thoại của bạn')).toHaveValue('')

  const sent: string[] = []
  page.on('request', (request) => sent.push(JSON.stringify([request.headers(), request.postData()])))
  await enterNumber(page, second)
  await expect(passwordField(page)).toBeVisible()
  for (const trace of [first, 'Thu Hà']) await expect(page.getByText(trace)).toHaveCount(0)
  await enterPassword(page, 'Khoi2024')
  await expectHome(page, 'Đình Khôi')
  await page.waitForLoadState('networkidle')
  for (const trace of [first, 'Thu Hà']) await expect(page.getByText(trace)).toHaveCount(0)
  expect(sent.length).toBeGreaterThan(3)
  for (const trace of traces) expect(sent.filter((request) => request.includes(trace))).toEqual([])
})

test('a second page of the browser follows who leaves and comes on the first', async ({ page, context }) => {
  const next = await newCustomer(page, { fullName: 'Vũ Đình Khôi', password: 'Khoi2024' })
  const { phone } = await signIn(page, { fullName: 'Nguyễn Minh Anh' })
  await page.goto('/')
  const other = await context.newPage()
  await other.goto('/')
  await expectHome(other, 'Minh Anh')

  await scenario(page, 'ended-sign-in', { phone })
  for (const each of [other, page]) {
    await persist(async () => {
      await each.reload()
      await expect(each.getByRole('dialog')).toContainText('đã hết phiên đăng nhập')
    })
  }
  await button(page, 'ĐỒNG Ý TRỞ VỀ ĐĂNG NHẬP').click()
  await enterNumber(page, next)
  await enterPassword(page, 'Khoi2024')
  await expectHome(page, 'Đình Khôi')

  await other.evaluate(() => window.dispatchEvent(new Event('focus')))
  await expectHome(other, 'Đình Khôi')
  for (const trace of [phone, 'Minh Anh']) await expect(other.getByText(trace)).toHaveCount(0)
  await expect(other.getByRole('dialog')).toHaveCount(0)
})

test('what one page is sending never reaches the customer who signs in on another one', async ({
  page,
  context,
}) => {
  test.skip(isBadDay, 'Counts what is sent.')
  const next = await newCustomer(page, { fullName: 'Vũ Đình Khôi', password: 'Khoi2024' })
  await signIn(page, { fullName: 'Nguyễn Minh Anh' })
  await page.goto('/')
  const other = await context.newPage()
  await other.goto('/')
  const sent: string[] = []
  let answer = () => {}
  const slow = new Promise<void>((resolve) => {
    answer = resolve
  })
  await other.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('accepPointPending')) return route.fallback()
    sent.push(route.request().headers().authorization)
    await slow
    await route.continue()
  })
  const request = other.waitForRequest((asked) => !!asked.postData()?.includes('accepPointPending'))
  await button(other, 'XEM TẤT CẢ').click()
  await button(other, 'ĐỒNG Ý').last().click()
  await expect.poll(() => sent).toHaveLength(1)

  await signOut(page)
  await page.getByRole('link', { name: 'Đăng nhập bằng số điện thoại khác' }).click()
  await enterNumber(page, next)
  await enterPassword(page, 'Khoi2024')
  await expectHome(page, 'Đình Khôi')
  // The token that it was sent with counts no more. A slow machine comes here only after the app has given up on it.
  answer()
  expect((await (await request).response())?.status() ?? 401).toBe(401)
  await expectHome(other, 'Đình Khôi')
  await other.waitForLoadState('networkidle')
  expect(sent).toHaveLength(1)
})

test('a page that still asks for a number follows who signs in on another one', async ({ page, context }) => {
  const next = await newCustomer(page)
  const phone = await newCustomer(page, { fullName: 'Vũ Đình Khôi', password: 'Khoi2024' })
  await openSignIn(page)
  const other = await context.newPage()
  let answer = () => {}
  const slow = new Promise<void>((resolve) => {
    answer = resolve
  })
  await other.route('**/oauth/token', (route) => slow.then(() => route.continue()), { times: 1 })
  await other.goto('/')
  const asked = other.waitForRequest('**/oauth/token')
  await enterNumber(other, next)
  await asked

  await enterNumber(page, phone)
  await enterPassword(page, 'Khoi2024')
  await expectHome(page, 'Đình Khôi')
  await expectHome(other, 'Đình Khôi')
  // Nor does the late answer sign out the customer.
  answer()
  await other.waitForLoadState('networkidle')
  for (const each of [page, other]) {
    await each.reload()
    await expectHome(each, 'Đình Khôi')
  }
})

test('who never hears of the new tokens stays signed in', async ({ page }) => {
  const { phone } = await signIn(page, { fullName: 'Nguyễn Minh Anh' })
  await scenario(page, 'one-day-tokens', { phone })
  await page.goto('/')
  await expectHome(page, 'Minh Anh')
  await page.waitForLoadState('networkidle')

  // Tokens of one day are renewed at each start; this time the answer gets lost.
  let isAsked = false
  await page.route('**/oauth/token', async (route) => {
    await route.fetch().catch(() => {})
    isAsked = true
    await route.abort()
  })
  await page.reload()
  await expectHome(page, 'Minh Anh')
  await expect.poll(() => isAsked).toBe(true)

  await page.unroute('**/oauth/token')
  const answer = isBadDay ? undefined : page.waitForResponse('**/oauth/token')
  await page.reload()
  expect((await answer)?.ok()).not.toBe(false)
  await expectHome(page, 'Minh Anh')
  await page.waitForTimeout(500)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
