import type { Page } from '@playwright/test'
import { signIn } from './session'
import { button, enterCode, enterNumber, isBadDay, newCustomer, openNotifications } from './steps'
import { expect, test } from './test'

const push = (page: Page, phone: string, data: object) =>
  page.request.post('/dev/push', { data: { phone, ...data } })

const notice = (page: Page, title: string) => page.getByRole('alert').filter({ hasText: title })

test('a notification that comes on any screen opens with a tap', async ({ page }) => {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/utilitiesservice/1')
  await expect(page.getByRole('heading', { name: 'Liên hệ hỗ trợ' })).toBeVisible()
  await isConnected
  await push(page, phone, { example: 'Ví quà tặng' })
  await notice(page, 'Bạn có quà sắp hết hạn.').getByRole('button').first().click()
  await expect(page.getByRole('heading', { name: 'Liên hệ hỗ trợ' })).toBeHidden()
})

test('a notice leads to its page also on the screen that has it', async ({ page }) => {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/Main/History')
  await isConnected
  await page.getByRole('tab', { name: 'Đơn hàng' }).click()
  const points = page.getByRole('tab', { name: 'Tích điểm / Dùng điểm' })
  await expect(points).toHaveAttribute('aria-selected', 'false')
  await push(page, phone, { example: 'Lịch sử tích điểm' })
  await notice(page, 'Lịch sử tích điểm').getByRole('button').first().click()
  await expect(points).toHaveAttribute('aria-selected', 'true')

  for (const title of ['Quy chế hoạt động', 'Thông tin đối tác']) {
    await push(page, phone, { example: title })
    await notice(page, title).getByRole('button').first().click()
  }
  await expect(page.getByRole('dialog', { name: 'Thông tin đối tác' })).toBeVisible()
})

test('a tapped notice opens above an open sheet, which is there again afterwards', async ({ page }) => {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/profile')
  await isConnected
  await page.getByRole('button', { name: 'Chọn Tỉnh/Thành' }).click()
  const sheet = page.getByRole('dialog')
  await expect(sheet).toBeVisible()
  await push(page, phone, { example: 'Ví quà tặng' })
  await notice(page, 'Bạn có quà sắp hết hạn.').getByRole('button').first().click()
  await expect(page.getByRole('heading', { name: 'Quà của tôi' })).toBeVisible()
  await expect(sheet).toBeHidden()
  await button(page, 'Quay lại').click()
  await expect(sheet).toBeVisible()
})

test('the back key closes the form for reports before the screen that a notice has opened below it', async ({
  page,
}) => {
  test.skip(isBadDay, 'What could not be loaded below the form waits there for a press.')
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/')
  await isConnected
  await button(page, 'Góp ý và báo lỗi').click()
  const form = page.getByRole('dialog', { name: 'Góp ý và báo lỗi' })
  await expect(form).toBeVisible()
  await push(page, phone, { example: 'Ví quà tặng' })
  await notice(page, 'Bạn có quà sắp hết hạn.').getByRole('button').first().click()
  const gifts = page.getByRole('heading', { name: 'Quà của tôi' })
  await expect(gifts).toBeVisible()
  await page.evaluate(() => history.back())
  await expect(form).toBeHidden()
  await expect(gifts).toBeVisible()
})

test('the open notification centre shows what has just come', async ({ page }) => {
  test.skip(isBadDay, 'What could not be loaded comes when the customer is back on this tab.')
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await openNotifications(page)
  await isConnected
  await push(page, phone, { title: 'Ưu đãi đêm nay', body: 'Đến 24 giờ.' })
  await button(page, 'Đóng thông báo').click()
  await expect(page.getByText('Ưu đãi đêm nay')).toBeVisible()
})

test('what came while the app was closed is shown once, when it opens', async ({ page }) => {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/')
  await isConnected
  await page.goto('about:blank')
  await push(page, phone, { title: 'Ưu đãi đêm nay', body: 'Đến 24 giờ.' })
  await page.goto('/')
  await expect(notice(page, 'Ưu đãi đêm nay')).toBeVisible()
  await button(page, 'Đóng thông báo').click()
  await page.reload()
  await page.waitForEvent('websocket')
  await push(page, phone, { title: 'Ưu đãi ngày mai', body: 'Từ 8 giờ.' })
  await expect(notice(page, 'Ưu đãi ngày mai')).toBeVisible()
  await expect(notice(page, 'Ưu đãi đêm nay')).toHaveCount(0)
})

test('where the customer allows pushes, each notification still comes once', async ({ page }) => {
  await page.addInitScript({
    content: "Object.defineProperty(Notification, 'permission', { get: () => 'granted' })",
  })
  const { phone } = await signIn(page)
  const isRegistered = page.waitForRequest(/\/push\//)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/')
  await Promise.all([isRegistered, isConnected])
  await push(page, phone, { title: 'Ưu đãi hôm nay', body: 'Nhân đôi điểm.' })
  await expect(notice(page, 'Ưu đãi hôm nay')).toHaveCount(1)
  await push(page, phone, { title: 'Ưu đãi ngày mai', body: 'Từ 8 giờ.' })
  await expect(notice(page, 'Ưu đãi ngày mai')).toHaveCount(1)
  // By now the first may have gone by itself.
  expect(await notice(page, 'Ưu đãi hôm nay').count()).toBeLessThan(2)
})

test('a link opens its screen after the sign-in that it had to wait for', async ({ page }) => {
  const phone = await newCustomer(page)
  await page.goto('/utilitiesservice/2')
  await page.getByRole('checkbox').click()
  await button(page, 'Bắt đầu sử dụng').click()
  await enterNumber(page, phone)
  await enterCode(page, phone)
  await expect(page.getByRole('heading', { name: 'Dịch vụ tiện ích' })).toBeVisible()
  await button(page, 'Quay lại').click()
  await expect(page.getByTestId('till-code')).toBeVisible()
})

test('a customer reports from the screen that troubles them', async ({ page }) => {
  await signIn(page, { fullName: 'Nguyễn "Bi" Quỳnh' })
  await page.goto('/')
  await button(page, 'Góp ý và báo lỗi').click()
  const form = page.frameLocator('iframe[title="Góp ý và báo lỗi"]')
  await expect(form.getByText('Nguyễn "Bi" Quỳnh')).toBeVisible()
  await form.getByLabel('Nội dung').fill('Mã tích điểm không hiện')
  await form.getByRole('button', { name: 'Gửi' }).click()
  await expect(page.frameLocator('iframe[title="Kết quả"]').getByText('Cảm ơn Anh/Chị!')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(button(page, 'Góp ý và báo lỗi')).toBeVisible()
})
