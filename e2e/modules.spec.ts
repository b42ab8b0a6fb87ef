import type { Page } from '@playwright/test'
import { moduleFailure } from './reflexes'
import { signIn } from './session'
import { isBadDay, loseNextAnswer, persist, pressUntil, scenario, soon } from './steps'
import { expect, test } from './test'

/** Waits for a failure that is meant. On other bad days customers load the page again at once. */
async function expectFailure(page: Page): Promise<void> {
  await page.removeLocatorHandler(moduleFailure(page))
  await expect(moduleFailure(page)).toBeVisible()
}

const open = (page: Page, path: string, text: string) =>
  persist(async () => {
    await page.goto(path)
    await expect(page.getByText(text)).toBeVisible(soon)
  })

/** Whether the phone has kept a release of the module, which it does just after the module is drawn. */
const isKept = (page: Page, module: string) =>
  page.evaluate(
    (place) =>
      new Promise<boolean>((resolve, reject) => {
        const opening = indexedDB.open('app-vault')
        opening.onerror = () => reject(opening.error)
        opening.onsuccess = () => {
          const counting = opening.result.transaction('items').objectStore('items').count(place)
          counting.onsuccess = () => resolve(counting.result > 0)
          opening.result.close()
        }
      }),
    `older/SCRIPTS/${module}`,
  )

/** From then on the phone needs no line for the module. */
const openAndKeep = (page: Page, path: string, text: string, module: string) =>
  persist(async () => {
    await page.goto(path)
    await expect(page.getByText(text)).toBeVisible(soon)
    await expect.poll(() => isKept(page, module), soon).toBe(true)
  })

const wasChanged = (page: Page) => page.evaluate(() => 'wasChanged' in globalThis)

test('on a slow line the customer sees which feature comes, and how far it is', async ({ page }) => {
  test.skip(isBadDay, 'A download that breaks begins again at 0 %.')
  await signIn(page)
  await scenario(page, 'slow-modules', { module: 'NearbyStore' })
  await page.goto('/mapscreen')
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '25')
  await expect(page.getByText('Cửa hàng gần bạn')).toBeVisible()
  await expect(page.getByText(/^Phiên bản: 1\.0\.\d+$/)).toBeVisible()
  await page.getByPlaceholder('Tên cửa hàng').fill('le van sy')
  await expect(page.getByText('Velmora Lê Văn Sỹ')).toBeVisible()
  await expect(page.getByText('Pellora Đa Kao')).toBeHidden()
  // Its mark on the map, which lay out of sight before.
  await expect(page.getByRole('button', { name: 'Velmora Lê Văn Sỹ', exact: true })).toBeInViewport()
})

test('where the line breaks halfway a feature can be loaded again; from then on it needs no line', async ({
  page,
}) => {
  const TICKET = 'Nhân viên tư vấn rất nhiệt tình!'
  const { phone } = await signIn(page)
  await scenario(page, 'cut-modules', { module: 'CustomerFeedback' })
  await page.goto('/suggestions')
  await expectFailure(page)
  await scenario(page, 'new-modules', { module: 'CustomerFeedback' })
  await pressUntil(page.getByText('Tải lại trang'), page.getByText(TICKET))

  // A feature that has failed is stored on the phone only at the next start.
  await openAndKeep(page, '/suggestions', TICKET, 'CustomerFeedback')
  await page.route('**/micro-service/**', (route) => route.abort())
  await open(page, '/suggestions', TICKET)

  // What was written waits for customers who look at something else before they send it.
  const field = page.getByPlaceholder(/^Ví dụ: hàng giao thiếu/)
  await field.fill('Giao thiếu một hộp sữa')
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: /^Liên hệ/ }).click()
  await page.getByRole('button', { name: /^Góp ý,/ }).click()
  await expect(field).toHaveValue('Giao thiếu một hộp sữa')

  // What has reached the group counts as sent, although the answer gets lost.
  await loseNextAnswer(page, phone, 'createFeedBackRequest')
  await pressUntil(page.getByText('Gửi yêu cầu'), page.getByText('Xin cảm ơn!'))

  // Where the app can't even look for it, the next try does, and doesn't send it twice.
  await page.getByText('Gửi góp ý khác').click()
  let isLineGone = !isBadDay
  await page.route('**/api/**', (route) =>
    isLineGone && route.request().postData()?.includes('getListFeedBack') ? route.abort() : route.fallback(),
  )
  await loseNextAnswer(page, phone, 'createFeedBackRequest')
  await field.fill('Thiếu cả hộp thứ hai')
  if (isLineGone) {
    await page.getByText('Gửi yêu cầu').click()
    await expect(page.getByText('Hệ thống chưa phản hồi')).toBeVisible()
    isLineGone = false
  }
  await pressUntil(page.getByText('Gửi yêu cầu'), page.getByText('Xin cảm ơn!'))
  await expect(page.getByRole('button', { name: /^Thiếu cả hộp thứ hai/ })).toHaveCount(1)
})

test('a script that somebody has changed never runs: the last good one does, or none', async ({ page }) => {
  const FIELD = 'Số hợp đồng'
  await signIn(page)
  const change = () => scenario(page, 'changed-modules', { module: 'PostPaidPayment' })
  await change()
  await page.goto('/postpaidpayment')
  await expectFailure(page)
  expect(await wasChanged(page)).toBe(false)

  await scenario(page, 'new-modules', { module: 'PostPaidPayment' })
  await openAndKeep(page, '/postpaidpayment', FIELD, 'PostPaidPayment')
  await change()
  await open(page, '/postpaidpayment', FIELD)
  expect(await wasChanged(page)).toBe(false)
})

test('a gift is found in the wallet by its link, and a bill paid in a feature module shows in the app', async ({
  page,
}) => {
  const { phone } = await signIn(page)
  await page.goto('/GiftScreen/detailgift/5001')
  await expect(page.getByText('Phiếu mua hàng 200.000₫')).toBeVisible()
  await expect(page.getByRole('img', { name: 'Mã vạch' })).toBeVisible()

  await page.goto('/electricitypayment')
  await page.getByPlaceholder('Có trên hoá đơn').fill('PE0123456')
  const pay = page.getByRole('button', { name: 'Thanh toán', exact: true })
  await pressUntil(page.getByText('Tìm hoá đơn'), pay)
  if (!isBadDay) {
    // Nothing is paid when a gateway answers in place of the provider.
    const nothing = { data: { payProviderBill: { isError: null, saleOrderId: null } } }
    await page.route('**/api/**', (route) =>
      route.request().postData()?.includes('payProviderBill')
        ? route.fulfill({ json: nothing })
        : route.fallback(),
    )
    await pay.click()
    await expect(page.getByText('Hệ thống chưa phản hồi')).toBeVisible()
    await page.unroute('**/api/**')
  }
  // The bill is paid although the answer gets lost.
  await loseNextAnswer(page, phone, 'payProviderBill')
  const payment = page.getByText('Xem giao dịch')
  await pressUntil(pay, payment)
  // Screen readers say it.
  await expect(page.getByRole('status').filter({ hasText: 'Đã thanh toán' })).toBeVisible()
  await payment.click()
  await expect(page.getByText('Chi tiết hóa đơn')).toBeVisible()
  await expect(page.getByText('PE0123456').last()).toBeVisible()
})

test('a notification about another gift opens that one, while a gift is open', async ({ page }) => {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/GiftScreen/detailgift/5001')
  await expect(page.getByText('Phiếu mua hàng 200.000₫')).toBeVisible()
  await isConnected
  const data = { typeNotifyVudiver: 'GIFT_DETAIL', giftID: '5002' }
  await page.request.post('/dev/push', { data: { phone, title: 'Quà tươi', body: 'Còn hai ngày.', data } })
  await page.getByRole('alert').filter({ hasText: 'Quà tươi' }).getByRole('button').first().click()
  await expect(page.getByText('Giảm 15% rau củ tươi')).toBeVisible()
})
