import type { Page } from '@playwright/test'
import { signIn } from './session'
import {
  button,
  cancelVisit,
  isBadDay,
  loseAnswers,
  loseNextAnswer,
  openNotifications,
  PIXEL,
  persist,
  pressUntil,
  scenario,
  soon,
} from './steps'
import { expect, test } from './test'

async function openOrders(page: Page): Promise<void> {
  await page.goto('/')
  await button(page, 'Lịch sử').click()
  await page.getByRole('tab', { name: 'Đơn hàng', exact: true }).click()
}

test('an order is followed to the door, and its points arrive', async ({ page }) => {
  const { phone } = await signIn(page)
  // This window is higher than the first page of the list, so nobody can scroll to its end.
  await page.setViewportSize({ width: 390, height: 1300 })
  await page.goto('/trackorder')
  await expect(page.getByRole('button', { name: /Đang giao hàng/ })).toHaveCount(11)
  await scenario(page, 'order-moves-on', { phone })
  await openNotifications(page)
  const title = page.getByRole('heading', { name: 'Chi tiết đơn hàng' })
  await persist(async () => {
    // Points that could not be loaded come when the order is opened again.
    if (await title.isVisible()) await button(page, 'Quay lại').click(soon)
    await page.getByText('Giao hàng thành công').first().click(soon)
    await expect(title).toBeVisible(soon)
    await expect(page.getByText('SO24100040', { exact: true })).toBeVisible(soon)
    await expect(page.getByText('+62.900')).toBeVisible(soon)
  })
})

test('the list of orders is where it was, also when it still rolled as an order was opened', async ({
  page,
}) => {
  test.skip(isBadDay, 'The list scrolls on, past the month, while a failure beside it is dealt with.')
  const { phone } = await signIn(page)
  await scenario(page, 'thousand-orders', { phone })
  await openOrders(page)
  const orders = page.getByRole('button', { name: /Thời gian đặt hàng/ })
  const [year, month] = new Date(Date.now() - 490 * 86_400_000).toISOString().split('-')
  await expect(async () => {
    await orders.last().scrollIntoViewIfNeeded()
    await expect(page.getByText(`Tháng ${month}/${year}`)).toBeVisible({ timeout: 200 })
  }).toPass()
  const text = await orders.nth(-6).evaluate(async (order: HTMLElement) => {
    order.click()
    for (let turn = 0; order.offsetHeight > 0; turn += 1) {
      order.scrollIntoView({ block: turn % 2 ? 'center' : 'end' })
      await new Promise(requestAnimationFrame)
    }
    return order.textContent ?? ''
  })
  const [time] = /\d\d:\d\d - [\d/]+/.exec(text) ?? []
  await expect(page.getByText('Tổng tiền hàng:')).toBeVisible()
  // Time for the browser to report the hidden list's position, and below for the list to draw again. Either could move
  // it.
  await page.waitForTimeout(200)
  await page.goBack()
  await page.waitForTimeout(800)
  await expect(orders.filter({ hasText: time })).toBeInViewport()
})

test('the codes of top-up cards are shown when asked for, and lie nowhere on the phone', async ({ page }) => {
  await signIn(page)
  await openOrders(page)
  await page.getByRole('button', { name: /Giao thành công.*80\.800/ }).click()
  await button(page, 'Xem chi tiết').first().click()
  await pressUntil(button(page, 'Xem mã').first(), button(page, 'Sao chép 482177550912'))
  const stored = await page.evaluate(() => JSON.stringify(Object.entries(localStorage)))
  expect(stored).not.toContain('48217755')
  await button(page, 'Ẩn mã').first().click()
  await expect(page.getByText('482177550912')).toHaveCount(0)
})

test('an invoice opens from its order, and another one from its notification', async ({ page }) => {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await openOrders(page)
  await isConnected
  await page.getByRole('button', { name: /Giao thành công.*80\.800/ }).click()
  await button(page, 'Xem hoá đơn').click()
  await expect(page.getByRole('heading', { name: 'Hoá đơn điện tử' })).toBeVisible()
  const invoice = page.frameLocator('iframe[title="Hoá đơn điện tử"]')
  await expect(invoice.getByText('SO24100017')).toBeVisible()
  await page.getByRole('radio', { name: /^Biên nhận/ }).click()
  await expect(invoice.getByText('BIÊN NHẬN')).toBeVisible()
  await page.goBack()
  await button(page, 'Xem hoá đơn').click()
  await expect(invoice.getByText('SO24100017')).toBeVisible()

  const data = { typeNotifyVudiver: 'E_BILL', billID: 'SO24100012', tempID: '1' }
  await page.request.post('/dev/push', { data: { phone, title: 'Hoá đơn mới', body: 'SO24100012', data } })
  await page.getByRole('alert').filter({ hasText: 'Hoá đơn mới' }).getByRole('button').first().click()
  await expect(invoice.getByText('SO24100012')).toBeVisible()
  await button(page, 'Quay lại').click()
  await expect(button(page, 'Xem hoá đơn')).toBeVisible()
})

test('a bill that was paid is paid in the list, too, also when that fails to load at first', async ({
  page,
}) => {
  await signIn(page)
  await openOrders(page)
  await button(page, 'Thanh toán hoá đơn').click()
  const open = page.getByText('Chưa thanh toán')
  await expect(open).toHaveCount(3)
  const pay = button(page, 'Thanh toán')
  await pressUntil(button(page, 'THANH TOÁN NGAY').first(), pay)
  await pressUntil(pay, button(page, 'Xem giao dịch'))

  await loseAnswers(page, 'historyPaymentCollectionService')
  await button(page, 'Quay lại').click()
  await expect(page.getByRole('status')).toBeVisible()
  await expect(open).toHaveCount(3)
  await page.unroute('**/api/**')
  await persist(async () => {
    await button(page, 'THANH TOÁN NGAY').first().click()
    await expect(open).toHaveCount(2, soon)
  })
})

for (const answer of ['arrives', 'gets lost']) {
  test(`a booked visit is cancelled with a reason, and the answer ${answer}`, async ({ page }) => {
    await signIn(page)
    await openOrders(page)
    await page.getByRole('button', { name: /Thợ Velmora/ }).click()
    await page.getByRole('button', { name: /Đang đến/ }).click()
    if (answer === 'gets lost') await loseAnswers(page, 'cancelSaleOrder')
    await persist(async () => {
      await cancelVisit(page, 'HUỶ ĐƠN HÀNG')
      await expect(button(page, 'HUỶ ĐƠN HÀNG')).toHaveCount(0, soon)
    })
    if (!isBadDay) await expect(page.getByText('Huỷ đơn thành công')).toBeVisible()
  })
}

test('maintenance that is due, all products and finished repairs are listed', async ({ page }) => {
  await signIn(page)
  await page.goto('/guarantee')
  await expect(page.getByText('Lõi lọc số 1')).toBeVisible()
  await page.getByRole('tab', { name: 'Danh sách sản phẩm' }).click()
  // The last one comes with the second page.
  await page
    .getByRole('button', { name: /^Quạt đứng Gió Nhẹ|^Loa tháp Sora Home/ })
    .first()
    .scrollIntoViewIfNeeded()
  await expect(page.getByRole('button', { name: /^Tủ lạnh Frosta 180 lít/ })).toBeVisible()
  await page.getByRole('tab', { name: 'Lịch sử bảo hành' }).click()
  await page.getByRole('button', { name: /^Điện thoại Nova 10.*Hoàn tất/ }).click()
  await expect(page.getByRole('heading', { name: 'Chi tiết bảo hành' })).toBeVisible()
  await expect(page.getByText('Không nhận sạc').last()).toBeVisible()
})

test('a repair is asked for with two photos, over a line that breaks', async ({ page }) => {
  const { phone } = await signIn(page)
  await page.goto('/guarantee')
  await page.getByRole('tab', { name: 'Danh sách sản phẩm' }).click()
  const product = page.getByRole('button', { name: /^Tai nghe chụp tai Sora/ })
  await product.click()
  const text = page.getByPlaceholder('Ví dụ: máy không lên nguồn')
  await text.fill('Tai bên trái không có tiếng')
  await page.keyboard.press('Escape')
  await product.click()
  await expect(text).toHaveValue('Tai bên trái không có tiếng')
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('Thêm ảnh').click()
  const photo = { mimeType: 'image/png', buffer: PIXEL }
  await (await chooser).setFiles([
    { name: 'left.png', ...photo },
    { name: 'right.png', ...photo },
  ])
  await expect(page.getByLabel('Xem ảnh')).toHaveCount(2)

  await page.route(/upload/, (route) => route.abort())
  await page.getByText('Gửi yêu cầu').click()
  await expect(page.getByText(/vui lòng|Vui lòng/)).toBeVisible()
  await page.unroute(/upload/)
  // What has reached the service counts as sent, although the answer gets lost.
  await loseNextAnswer(page, phone, 'createWarrantyRequest')
  const sent = page.waitForRequest((request) => !!request.postData()?.includes('createWarrantyRequest'))
  await pressUntil(page.getByText('Gửi yêu cầu'), page.getByText('Chúng tôi đã nhận yêu cầu'))
  const { ERPRequestCreateCare } = (await sent).postDataJSON().variables
  expect(ERPRequestCreateCare).toMatchObject({
    description: 'Tai bên trái không có tiếng',
    listURLImage: [{ imageType: 1 }, { imageType: 1 }],
  })
  await button(page, 'Quay lại').click()
  await expect(page.getByRole('button', { name: /^Tai nghe chụp tai Sora.*Đang bảo hành/ })).toBeVisible()
})
