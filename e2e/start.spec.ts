import type { Locator, Page } from '@playwright/test'
import { signIn } from './session'
import { button, isBadDay } from './steps'
import { expect, test } from './test'

const start = (page: Page) => page.getByRole('button', { name: 'Bắt đầu sử dụng' })
const phoneField = (page: Page) => page.getByPlaceholder('Số điện thoại của bạn')
const tab = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** The customer's picture on the home tab. A tab has the same name, and is there earlier. */
async function findAvatar(page: Page): Promise<Locator> {
  const buttons = tab(page, 'Tài khoản')
  await expect(buttons).toHaveCount(2)
  return buttons.first()
}

test('a new customer is welcomed until they have agreed and gone on', async ({ page }) => {
  await page.goto('/')
  await expect(start(page)).toBeDisabled()

  await page.reload()
  await page.getByRole('checkbox').click()
  await start(page).click()
  await expect(phoneField(page)).toBeVisible()

  // The way back does not lead to the welcome.
  await page.keyboard.press('Escape')
  await page.keyboard.press('Escape')
  await expect(phoneField(page)).toBeVisible()

  await page.reload()
  await expect(phoneField(page)).toBeVisible()
  await expect(start(page)).toHaveCount(0)
})

test('reading the terms neither agrees nor leaves the page', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('link', { name: 'Chính sách xử lý dữ liệu cá nhân' }).press('Enter')
  await expect(page.getByRole('dialog')).toContainText('Chính sách xử lý dữ liệu')
  const lastPage = page.getByRole('img', { name: '5. Bảo vệ dữ liệu' })
  await expect(lastPage).not.toBeInViewport()
  await page.keyboard.press('PageDown')
  await expect(lastPage).toBeInViewport()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByRole('checkbox')).not.toBeChecked()
})

test("the browser's back button closes what is open, and then leaves the page", async ({ page }) => {
  // Not /dev itself, where a hotline would ring that a customer of another journey calls.
  await page.goto('/dev/state')
  await page.goto('/')
  await page.getByRole('link', { name: 'Chính sách xử lý dữ liệu cá nhân' }).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.getByRole('checkbox').click()
  await start(page).click()
  await expect(phoneField(page)).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/dev/state')
})

test('browsers of 2021 open the app, and older ones say that they are too old', async ({ page }) => {
  await page.addInitScript(() => {
    const newer: [object, string[]][] = [
      [Object, ['groupBy', 'hasOwn']],
      [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']],
      [Promise, ['try', 'withResolvers']],
      [AbortSignal, ['any', 'timeout']],
      [window, ['Iterator', 'structuredClone']],
    ]
    for (const [owner, names] of newer) for (const name of names) Reflect.deleteProperty(owner, name)
  })
  await signIn(page)
  await page.goto('/')
  await tab(page, 'Lịch sử').click()
  await expect(page.getByText('Tổng điểm:')).toBeVisible()

  await page.route('**/index-*.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: 'newer syntax' }),
  )
  await page.reload()
  await expect(page.getByText('Trình duyệt này đã quá cũ')).toBeVisible()
})

test('a tab that is first opened without a connection says so, and comes once that is back', async ({
  page,
  context,
}) => {
  await signIn(page)
  await page.goto('/')
  await expect(tab(page, 'Trang chủ')).toHaveAttribute('aria-current', 'page')
  await context.setOffline(true)
  await tab(page, 'Lịch sử').click()
  const failure = page.getByText('Vui lòng kiểm tra lại mạng di động hoặc WIFI.')
  // On a bad day customers press "Tải lại trang" all the time, which takes these words away again.
  if (!isBadDay) await expect(failure).toBeVisible()
  await context.setOffline(false)
  await expect(page.getByText('Tổng điểm:')).toBeVisible()
})

test('a known customer is home at once, and Escape leads back there', async ({ page }) => {
  await signIn(page)
  await page.goto('/')
  await expect(tab(page, 'Trang chủ')).toHaveAttribute('aria-current', 'page')

  await tab(page, 'Lịch sử').click()
  await expect(tab(page, 'Lịch sử')).toHaveAttribute('aria-current', 'page')
  await page.keyboard.press('Escape')
  await expect(tab(page, 'Trang chủ')).toHaveAttribute('aria-current', 'page')
})

test('the app fills the screen again when a phone is turned back after a look at another screen', async ({
  page,
}) => {
  await signIn(page)
  await page.goto('/')
  await page.getByRole('button', { name: 'Liên hệ' }).click()
  await page.setViewportSize({ width: 844, height: 390 })
  // This button now lies below the edge, where keyboards still reach it.
  await button(page, 'Góp ý và báo lỗi').focus()
  expect((await page.locator('#root').boundingBox())?.y).toBe(0)
  await button(page, 'Góp ý, khiếu nại').click()
  await expect(page.getByRole('heading', { name: 'Góp ý, khiếu nại' })).toBeVisible()
  await button(page, 'Quay lại').last().click()
  await expect(page.getByRole('heading', { name: 'Liên hệ hỗ trợ' })).toBeVisible()
  await page.setViewportSize({ width: 390, height: 844 })
  await expect.poll(async () => (await page.locator('#root').boundingBox())?.height).toBe(844)
})

test('two quick taps open one screen, and go back from one', async ({ page }) => {
  await signIn(page)
  await page.goto('/')
  const avatar = await findAvatar(page)
  const back = page.getByRole('button', { name: 'Quay lại' }).first()
  const tapTwice = async (target: Locator) => {
    // The avatar itself ignores a second press for half a second, wherever it comes from.
    await page.waitForTimeout(600)
    const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {}
    const finger = [x + width / 2, y + height / 2] as const
    // A finger doesn't wait until the app has dealt with the first tap.
    const first = page.touchscreen.tap(...finger)
    await page.waitForTimeout(100)
    await Promise.all([first, page.touchscreen.tap(...finger)])
  }

  await tapTwice(avatar)
  await expect(back).toBeVisible()
  await tapTwice(back)
  await page.waitForTimeout(300)
  await expect(back).toBeHidden()
})

test('whose session has ended signs in again, and is not welcomed anew', async ({ page }) => {
  const { phone } = await signIn(page)
  await page.request.post('/dev/scenario/ended-sign-in', { data: { phone } })
  await page.goto('/')
  await page.getByRole('button', { name: 'ĐỒNG Ý TRỞ VỀ ĐĂNG NHẬP' }).click()
  await expect(phoneField(page)).toBeVisible()
  await expect(tab(page, 'Trang chủ')).toHaveCount(0)
})

test('the customer hears when the connection goes and comes back', async ({ page, context }) => {
  // Whoever is offline before the app first looks reads nothing.
  await Promise.all([page.waitForResponse('**/generate_204'), page.goto('/')])
  await context.setOffline(true)
  await expect(page.getByText('Bạn đang offline.')).toBeVisible()
  await context.setOffline(false)
  await expect(page.getByText('Đã khôi phục kết nối internet.')).toBeVisible()
})

test('the welcome works without its picture, by keyboard, and without cookies', async ({ page }) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('The operation is insecure.', 'SecurityError')
    }
    for (const name of ['localStorage', 'BroadcastChannel'])
      Object.defineProperty(window, name, { get: refuse })
  })
  await page.route('**/static/vudiver/**', (route) => route.abort())
  await page.goto('/')
  await page.getByRole('checkbox').press('Space')
  await expect(start(page)).toBeEnabled()
})

test('who goes back by keyboard is where they were', async ({ page }) => {
  await signIn(page)
  await page.goto('/')
  const avatar = await findAvatar(page)
  await avatar.press('Enter')
  await page.getByRole('button', { name: 'Quay lại' }).press('Enter')
  await expect(avatar).toBeFocused()
})

test('a screen that broke on wrong data opens once the data are right', async ({ page }) => {
  test.skip(isBadDay, 'The same button also stands where nothing came at all.')
  await signIn(page)
  await page.goto('/')
  await tab(page, 'Lịch sử').click()
  await page.getByRole('tab', { name: 'Đơn hàng', exact: true }).click()
  await tab(page, 'Thanh toán hoá đơn').click()
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('detailHistoryPayment')) return route.fallback()
    const response = await route.fetch()
    const body = (await response.text()).replace(/"expireDate":("[^"]*"|null)/, '"expireDate":5')
    await route.fulfill({ response, body })
  })
  await page.getByText('Chưa thanh toán').first().click()
  const again = tab(page, 'Tải lại trang')
  await expect(again).toBeVisible()
  await page.unroute('**/graphql')
  await again.click()
  await expect(page.getByText('Thông tin dịch vụ')).toBeVisible()
})

test('a page that was opened before a new version came takes that once a screen needs it', async ({
  page,
}) => {
  test.skip(isBadDay, 'The points may come only with a later start.')
  await signIn(page)
  // The first page has scripts of other names, of which the server knows only the first ones.
  const script = /index-(\w+)\.js/
  await page.route('/', async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replace(script, 'index-old.js?$1') })
  })
  await page.route('**/index-old.js?*', (route) => {
    const { pathname, search } = new URL(route.request().url())
    return route.fulfill({ status: 302, headers: { location: pathname.replace('old', search.slice(1)) } })
  })
  await page.route('**/ListEarnPoint-*', (route) => route.fulfill({ status: 404 }))
  await page.goto('/')
  await tab(page, 'XEM TẤT CẢ').click()
  await expect(tab(page, 'Tải lại trang')).toBeVisible()
  await page.unrouteAll()
  await page.route('**/ListEarnPoint-*', (route) => route.fulfill({ status: 404 }), { times: 1 })
  await tab(page, 'Tải lại trang').click()
  await tab(page, 'XEM TẤT CẢ').click()
  await expect(tab(page, 'ĐỒNG Ý').last()).toBeVisible()
})
