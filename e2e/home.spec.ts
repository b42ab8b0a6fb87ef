import { signIn } from './session'
import { button, isBadDay, openNotifications, pauseBeforeSamePress, persist, scenario, soon } from './steps'
import { expect, test } from './test'

const linkOf = (phone: string) =>
  Buffer.from(
    JSON.stringify({ principal: phone, ismobile: false, id: 'R1', appId: 'krv-thodovreth-app' }),
  ).toString('base64')

test("a partner's request to confirm who the customer is is answered on the web site that asked", async ({
  page,
  context,
}) => {
  test.skip(isBadDay, 'After a failure the web site has a page of its own for the customer.')
  const { phone } = await signIn(page)
  await page.goto(`/#token=${linkOf(phone)}`)
  await expect(page.getByText('Xác nhận bảo mật')).toBeVisible()
  await expect(page.getByText(/từ website Thợ Velmora/)).toBeVisible()
  const isAnswered = context.waitForEvent('request', (request) => request.url().endsWith('/xac-nhan'))
  await button(page, 'Xác nhận').click()
  await isAnswered
})

test('what the home tab has to say comes one after another, and once', async ({ page }) => {
  test.skip(isBadDay, 'News that could not be loaded comes with the next start.')
  const { phone } = await signIn(page)
  await scenario(page, 'home-popups', { phone })
  await scenario(page, 'birthday-card', { phone })
  await page.goto('/')
  const dialogs = page.getByRole('dialog')
  for (const text of [/ưu đãi ĐẶC BIỆT/, 'Chúc mừng sinh nhật!', 'Cuối tuần nhân đôi điểm']) {
    await expect(dialogs.getByText(text)).toBeVisible()
    await expect(dialogs).toHaveCount(1)
    if (text === 'Cuối tuần nhân đôi điểm') await button(page, 'Xem ưu đãi').last().click()
    else await dialogs.getByRole('button', { name: 'Đóng' }).click()
  }
  const offer = page.frameLocator('iframe').getByText(/mỗi hoá đơn được cộng điểm hai lần/)
  await expect(offer).toBeVisible()
  // The customer looks at another app for a moment.
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
    await page.waitForTimeout(100)
  }
  await expect(offer).toBeVisible()
  await button(page, 'Quay lại').click()
  await expect(dialogs).toHaveCount(0)
})

test('a notification that was opened from its notice is read', async ({ page }) => {
  test.skip(isBadDay, 'A number that could not be loaded comes when the customer is back on the home tab.')
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/')
  const tab = page.getByRole('button', { name: /^Thông báo/ })
  await expect(tab).toHaveAccessibleName('Thông báo, 3 tin mới')
  await isConnected
  const notice = {
    phone,
    title: 'Giao hàng',
    body: 'Đơn hàng sắp tới',
    data: { typeNotifyVudiver: 'TRACKING_ORDER' },
  }
  await page.request.post('/dev/push', { data: notice })
  await expect(tab).toHaveAccessibleName('Thông báo, 4 tin mới')
  await page.getByText('Đơn hàng sắp tới').click()
  await expect(page.getByRole('heading', { name: 'Theo dõi đơn hàng' })).toBeVisible()
  await page.goBack()
  await expect(tab).toHaveAccessibleName('Thông báo, 3 tin mới')
})

test('notifications are chosen and deleted, and open what they are about', async ({ page }) => {
  await signIn(page)
  await openNotifications(page)
  const row = (title: string) => page.getByRole('button', { name: title })
  await persist(async () => {
    await row('Đơn hàng đang được giao').click({ delay: 800, ...soon })
    await row('Quà tặng sinh nhật').click(soon)
    await button(page, 'Xoá').click(soon)
    await button(page, 'XOÁ').click(soon)
    await expect(row('Đơn hàng đang được giao')).toHaveCount(0)
    await expect(row('Quà tặng sinh nhật')).toHaveCount(0)
  })
  await page.reload()
  await page.getByRole('button', { name: /^Thông báo/ }).click()
  await expect(row('Lịch sử tích điểm')).toBeVisible()
  await expect(row('Quà tặng sinh nhật')).toHaveCount(0)

  // Keyboards can't hold a notification to choose it.
  await row('Lịch sử tích điểm').press('Delete')
  await expect(button(page, 'Xoá')).toBeVisible()
  await row('Lịch sử tích điểm').press('Enter')
  await expect(button(page, 'Xoá')).toBeHidden()
  await pauseBeforeSamePress(page)
  await row('Lịch sử tích điểm').click()
  await expect(page.getByText('Tổng kết giao dịch điểm (6 tháng)')).toBeVisible()
})

test('points that a notification offers are rejected with a reason', async ({ page }) => {
  await signIn(page)
  await openNotifications(page)
  const sent = page.waitForRequest((request) => !!request.postData()?.includes('Tôi không mua đơn này'))
  await persist(async () => {
    await button(page, 'Từ chối').first().click()
    await button(page, 'VẪN TỪ CHỐI').click()
    await page.getByText('Tôi không mua đơn hàng này').click()
    await button(page, 'GỬI').click()
    await expect(button(page, 'Từ chối')).toHaveCount(1, soon)
  })
  await sent
})

test('a reason that did not get through is there for the next try', async ({ page }) => {
  test.skip(isBadDay, "Plays the server's refusal itself.")
  await signIn(page)
  await openNotifications(page)
  const refusal = { isError: true, applyPointReponse: { status: 'KRV009', statusMessage: '' } }
  await page.route('**/graphql', (route) =>
    route.request().postData()?.includes('doRejectPoint')
      ? route.fulfill({ json: { data: { doRejectPoint: refusal } } })
      : route.fallback(),
  )
  const reason = page.getByPlaceholder('Nhập lý do (nếu có)')
  const reject = async (index: number) => {
    await button(page, 'Từ chối').nth(index).click()
    await button(page, 'VẪN TỪ CHỐI').click()
  }
  await reject(0)
  await reason.fill('Tôi mua hộ bạn')
  await button(page, 'GỬI').click()
  await button(page, 'OK').click()
  await pauseBeforeSamePress(page)
  await reject(0)
  await expect(reason).toHaveValue('Tôi mua hộ bạn')
  await button(page, 'GỬI').click()
  await button(page, 'OK').click()
  // The kept reason isn't shown for other points.
  await reject(1)
  await expect(reason).toHaveValue('')
})

test('a home tab that opened without a connection is whole once that is back', async ({ page, context }) => {
  test.skip(isBadDay, 'Breaks the line itself; a bad day would go on losing answers afterwards.')
  await signIn(page)
  await page.route('**/api/**', (route) => route.abort())
  await page.goto('/')
  // On a busy machine nothing may be loading for a moment before the tab is there.
  await expect(page.getByTestId('till-code')).toBeVisible()
  await page.waitForLoadState('networkidle')
  await context.setOffline(true)
  await expect(page.getByText('Bạn đang offline.')).toBeVisible()
  const [banner, campaign] = [page.getByRole('link').first(), page.getByText('Đua top tích điểm').first()]
  await expect(banner).toBeHidden()
  await expect(campaign).toBeHidden()

  await page.unroute('**/api/**')
  await context.setOffline(false)
  await expect(banner).toBeVisible()
  await expect(campaign).toBeVisible()
})
