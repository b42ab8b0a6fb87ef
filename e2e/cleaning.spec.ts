import type { Locator, Page } from '@playwright/test'
import { signIn } from './session'
import {
  button,
  cancelVisit,
  isBadDay,
  loseNextAnswer,
  openWithAddresses,
  PIXEL,
  persist,
  pressUntil,
  scenario,
  soon,
} from './steps'
import { expect, test } from './test'

/** From the home tab to the form of a booking for one air conditioner. */
async function openForm(page: Page): Promise<string> {
  const { phone } = await signIn(page)
  await openWithAddresses(page, phone)
  await button(page, 'Dịch vụ tiện ích').click()
  await page.getByRole('button', { name: /^Vệ sinh\s+máy lạnh/ }).click()
  await button(page, 'Máy lạnh').click()
  await button(page, 'Thêm Vệ sinh máy lạnh treo tường').click()
  await button(page, 'Tiếp tục').click()
  return phone
}

const book = (page: Page) => button(page, 'Đặt lịch').click()
const bookUntil = (page: Page, outcome: Locator) => pressUntil(button(page, 'Đặt lịch'), outcome)
const success = (page: Page) => page.getByRole('heading', { name: 'Đặt lịch thành công' })

test('a cleaning is booked for a relative, paid by transfer, and cancelled', async ({ page }) => {
  await openForm(page)
  await page.getByRole('radio', { name: 'Người thân' }).click()
  await page.getByRole('textbox', { name: 'Họ và tên' }).fill('Ánh Nguyệt')
  await page.getByRole('radio', { name: 'Chị', exact: true }).click()
  await page.getByPlaceholder('Ghi chú thêm (nếu có)').fill('Nhà có chó')
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'tải ảnh lên').click()
  await (await chooser).setFiles({ name: 'may-lanh.png', mimeType: 'image/png', buffer: PIXEL })
  await expect(button(page, 'Xoá ảnh')).toBeVisible()

  // More services can be added without losing any of it.
  await button(page, 'Đặt thêm').click()
  await button(page, 'Tiếp tục').click()
  await expect(button(page, 'Xoá ảnh')).toBeVisible()
  await page.getByRole('button', { name: /^Chọn phương thức thanh toán/ }).click()
  await page.getByRole('radio', { name: 'Chuyển khoản ngân hàng' }).click()
  await page.getByRole('button', { name: /^Giờ/ }).click()
  await page.getByRole('radio', { name: '10:00 - 12:00' }).click()

  await book(page)
  await page.getByRole('dialog').getByText('Vui lòng nhập số điện thoại người thân').waitFor()
  await button(page, 'OK').click()
  await page.getByRole('textbox', { name: 'Số điện thoại' }).fill('0912 345 678')
  // The buttons come back when the keyboard goes.
  await page.keyboard.press('Enter')
  await bookUntil(page, success(page))
  await expect(page.getByText('Chị Ánh Nguyệt')).toBeVisible()
  await expect(page.getByText(/^10:00 - 12:00/)).toBeVisible()
  await expect(page.getByText('Nhà có chó')).toBeVisible()
  const isWithout = page.getByText(/^Hiện không lấy được thông tin mã QR/)
  await expect(page.getByRole('img', { name: 'Mã QR' }).or(isWithout)).toBeVisible()
  // On a bad day the customer may have to pay later.
  if (isBadDay && (await isWithout.isVisible())) await button(page, 'OK').click()
  else await expect(button(page, 'Sao chép số tiền')).toBeVisible()

  await persist(async () => {
    await cancelVisit(page, 'HỦY ĐƠN HÀNG')
    await expect(page.getByText('Huỷ đơn thành công')).toBeVisible(soon)
  })
  await button(page, 'OK').click()
  await expect(button(page, 'Dịch vụ tiện ích')).toBeVisible()
})

test('who was too late for an hour books another one', async ({ page }) => {
  const phone = await openForm(page)
  await expect(button(page, 'Đặt lịch')).toBeEnabled()
  await scenario(page, 'taken-hour', { phone })
  const refusal = page.getByText(/^Thời gian đã chọn không còn nhận lịch/)
  await bookUntil(page, refusal)
  await button(page, 'CHỌN GIỜ KHÁC').click()
  const hour = page.getByRole('radio', { name: '10:00 - 12:00' })
  // While the hours load again, or when that has failed, their list doesn't open by itself.
  if (isBadDay) await pressUntil(page.getByRole('button', { name: /^Giờ, / }), hour)
  await hour.click()
  await bookUntil(page, success(page))
  await expect(page.getByText(/^10:00 - 12:00/)).toBeVisible()
})

test('a line that breaks at the last tap books once, and the customer knows it', async ({ page }) => {
  test.skip(isBadDay, 'Breaks the line itself, at one certain moment.')
  const phone = await openForm(page)
  await page.getByRole('checkbox', { name: 'Sử dụng 20.000 điểm Zelvano' }).click()
  await expect(button(page, 'Đặt lịch')).toBeEnabled()
  await expect(page.getByText('179.000₫').last()).toBeVisible()
  await loseNextAnswer(page, phone, 'createCareProductV2')
  // For as long as it is down, the app can't look whether the visit was booked.
  await page.route('**/api/**', (route) =>
    route.request().postData()?.includes('getListHistoryByCustomer') ? route.abort() : route.fallback(),
  )
  await book(page)
  await expect(page.getByText('Chưa rõ kết quả đặt lịch')).toBeVisible()
  await page.unroute('**/api/**')
  await button(page, 'GỬI LẠI').click()
  await expect(success(page)).toBeVisible()
  await button(page, 'Xem lịch sử đặt lịch').click()
  // The new visit, and the one that the example customer has from the start.
  const visits = page.getByRole('button', { name: /Đang đến/ })
  await expect(visits).toHaveCount(2)
  // The price is the one that the form has shown.
  await visits.first().click()
  await expect(page.getByText('179.000₫').last()).toBeVisible()
})
