import type { Page } from '@playwright/test'
import { signIn } from './session'
import { button, isBadDay, loseNextAnswer, scenario } from './steps'
import { expect, test } from './test'

test.skip(isBadDay, 'The home tab leaves campaigns out that could not be loaded.')

const card = (page: Page, name: string) => page.getByText(name).first()
const heading = (page: Page, name: string) => page.getByRole('heading', { name })

test('who taps twice, and whose answer gets lost, has exchanged once', async ({ page }) => {
  const { phone } = await signIn(page)
  const exchange = button(page, 'Đổi 36 nắp')
  const open = () => card(page, 'Tích nắp chai, đổi quà xanh').click()
  await page.goto('/')
  await open()
  await exchange.click()
  await expect(page.getByText('Bạn chưa tích đủ nắp để đổi phần quà này.')).toBeVisible()
  await button(page, 'OK').click()
  await expect(page.getByText('30/36')).toBeVisible()

  await page.goBack()
  await scenario(page, 'campaign-purchase', { phone })
  await loseNextAnswer(page, phone, 'createRedeemTransactionManual')
  await open()
  await expect(page.getByText('42/36')).toBeVisible()
  await exchange.dblclick()
  await expect(page.getByText('Đổi quà thành công.')).toBeVisible()
  await button(page, 'OK').click()
  await expect(page.getByText('6/36')).toBeVisible()
  await expect(page.getByText('*Lưu ý: Bạn đã đổi 1/5 phần quà.')).toBeVisible()
  await expect(page.getByText('Đã nhận', { exact: true })).toHaveCount(1)
  await button(page, 'Xem quà').click()
  await expect(page.getByText('Thùng sữa tươi 48 hộp').last()).toBeVisible()
})

test('a campaign never shows what belongs to another one', async ({ page }) => {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/')
  await isConnected
  await card(page, 'Đua top kỳ trước').click()
  await expect(page.getByText('Chúc mừng Anh/Chị đã nhận được quà')).toBeVisible()

  // The ranking of the race that still goes on opens above.
  const data = { typeNotifyVudiver: 'CAMPAIGN_RANKING', campaignID: 502 }
  await page.request.post('/dev/push', { data: { phone, title: 'Đua top', body: 'Bạn đã lên hạng', data } })
  await page.getByText('Bạn đã lên hạng').click()
  await expect(heading(page, 'Đua top tích điểm')).toBeVisible()
  await expect(page.getByText('#12', { exact: true }).first()).toBeVisible()
  await page.goBack()
  await expect(heading(page, 'Đua top kỳ trước')).toBeVisible()
  await expect(page.getByText('Chúc mừng Anh/Chị đã nhận được quà')).toBeVisible()

  // Late answers about one campaign don't show on the next, which the customer has opened meanwhile.
  await page.goBack()
  let letGo = () => {}
  const held = new Promise<void>((resolve) => {
    letGo = resolve
  })
  await page.route('**/graphql', async (route) => {
    if (/"campaignID":503\b/.test(route.request().postData() ?? '')) await held
    await route.fallback()
  })
  await card(page, 'Mua 5 lốc sữa tươi').click()
  await expect(page.getByText('Đang tải dữ liệu ...')).toBeVisible()
  await page.goBack()
  await card(page, 'Đi chợ 10 lần').click()
  letGo()
  await expect(page.getByText('3/10')).toBeVisible()
  await expect(heading(page, 'Đi chợ 10 lần')).toBeVisible()
  await expect(page.getByText('Hộp giữ nhiệt hai ngăn 1,2 lít')).toHaveCount(0)
})

test('what is bought brings customers forward, up to the gift and to the podium', async ({ page }) => {
  const { phone } = await signIn(page)
  for (let times = 0; times < 2; times += 1) await scenario(page, 'campaign-purchase', { phone })
  await scenario(page, 'race-over', { phone })
  await page.goto('/')
  await card(page, 'Mua 5 lốc sữa tươi').click()
  await expect(page.getByText('0/5')).toBeVisible()
  await expect(page.getByLabel('2/2')).toBeVisible()
  await page.goBack()
  await button(page, 'Bảng xếp hạng').first().click()
  await expect(page.getByText('Chúc mừng Anh/Chị đã nhận được quà')).toBeVisible()
})

/** The demo customer's street. */
const HOME = { longitude: 106.68896, latitude: 10.76848 }

async function lookForStores(page: Page): Promise<void> {
  await signIn(page)
  await page.goto('/')
  await card(page, 'Mua 5 lốc sữa tươi').click()
  await page.getByRole('link', { name: 'Chọn cửa hàng để nhận quà' }).click()
}
const storeLink = (page: Page, name: string) => page.getByRole('link', { name: `Chi tiết cửa hàng ${name}` })

test('a received gift leads to the nearest store, and the map shows the way', async ({ page, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation(HOME)
  await lookForStores(page)
  await page.getByText('Lấy vị trí hiện tại').click()
  await button(page, 'Xác nhận').click()
  await storeLink(page, 'Pellora Cống Quỳnh').click()
  await button(page, 'Chỉ đường').click()
  await expect(page.getByRole('radio', { name: 'Xe máy' })).toBeChecked()
  await page.getByRole('radio', { name: 'Đi bộ' }).click()
  await expect(page.getByRole('radio', { name: 'Đi bộ' })).toBeChecked()

  // The next visit begins with the stores.
  await page.goBack()
  await button(page, 'Xác nhận').click()
  await storeLink(page, 'Pellora Cống Quỳnh').click()
  await expect(button(page, 'Chỉ đường')).toBeVisible()
})

test('who refuses the location finds the stores of an area', async ({ page }) => {
  // Also where the app was opened on a phone's side, the sheet has room for its button.
  await page.setViewportSize({ width: 568, height: 320 })
  await lookForStores(page)
  await expect(button(page, 'Xác nhận')).toBeInViewport({ ratio: 1 })
  await page.getByText('Lấy vị trí hiện tại').click()
  await expect(page.getByText('Vui lòng vào cài đặt cấp quyền ứng dụng để tiếp tục')).toBeVisible()
  await button(page, 'Mở cài đặt').click()
  await page.getByText('Chọn khu vực thuận tiện cho bạn').click()
  // On a phone's side the sheet is as high as the screen at most.
  await page.setViewportSize({ width: 844, height: 390 })
  await expect(button(page, 'Đóng')).toBeInViewport({ ratio: 1 })
  await page.setViewportSize({ width: 390, height: 844 })
  await button(page, 'Xác nhận').click()
  await expect(page.getByText('Anh/Chị vui lòng chọn Tỉnh/ Thành phố')).toBeVisible()
  await page.getByRole('button', { name: /^Tỉnh/ }).click()
  await page.getByPlaceholder('Tìm kiếm').fill('tp ho chi minh')
  await page.getByText('TP. Hồ Chí Minh').click()
  await page.getByText('Quận 4', { exact: true }).click()
  await page.goBack()
  await button(page, 'Xác nhận').click()
  await button(page, 'Pellora Khánh Hội').click()
  await expect(heading(page, 'Pellora Khánh Hội')).toBeVisible()
  await expect(page.getByText('70 Khánh Hội, Quận 4, TP. Hồ Chí Minh')).toBeVisible()
})
