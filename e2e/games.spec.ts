import type { Page } from '@playwright/test'
import { signIn } from './session'
import {
  button,
  compose,
  isBadDay,
  loseNextAnswer,
  openNotifications,
  persist,
  scenario,
  soon,
} from './steps'
import { expect, test } from './test'

const OWN_TROUBLE = 'Loses answers of its own; a bad day would lose others.'

const turn = (page: Page, product: string) => page.getByRole('button', { name: product })
const prize = (page: Page) => page.getByText(/^Chúc mừng bạn đã quay thành công/)
const owed = (page: Page, text: string) => page.getByRole('heading', { name: `Bạn đang có ${text}` })

async function openWheel(page: Page, product: string): Promise<void> {
  await page.goto('/')
  await button(page, 'Xem thêm').click()
  await button(page, 'Vòng quay may mắn').click()
  await turn(page, product).click()
}

test('a turn of the lucky wheel brings its prize to the order, and is gone', async ({ page }) => {
  await signIn(page)
  await openWheel(page, 'Máy giặt Oska 9 kg')
  await persist(async () => {
    // When the wheel closes after a failure, it is opened again and has the same prize.
    if (isBadDay && !(await button(page, 'QUAY').isVisible()))
      await turn(page, 'Máy giặt Oska 9 kg').click(soon)
    await button(page, 'QUAY').click(soon)
    await expect(prize(page)).toContainText(/trị giá (-\d+%|[\d.]+₫) cho Máy giặt Oska 9 kg$/, soon)
  })
  await button(page, 'ĐÓNG').click()
  await expect(owed(page, '3 lượt quay may mắn')).toBeVisible()
  await expect(turn(page, 'Máy giặt Oska 9 kg')).toBeHidden()
})

test('a prize whose answer got lost is shown once the line is back, and counts once', async ({ page }) => {
  test.skip(isBadDay, OWN_TROUBLE)
  const { phone } = await signIn(page)
  await openWheel(page, 'Thẻ nạp 100.000₫')
  let isLineGone = true
  await button(page, 'QUAY').waitFor()
  await page.route('**/api/**', (route) =>
    isLineGone && !isUpdate(route.request()) ? route.abort() : route.fallback(),
  )
  await loseNextAnswer(page, phone, 'updateSaleOrderRotation')
  await button(page, 'QUAY').click()
  await expect(page.getByText('chưa rõ yêu cầu đã được ghi nhận hay chưa')).toBeVisible()
  isLineGone = false
  await button(page, 'TẢI LẠI').click()
  await expect(prize(page)).toBeVisible()
  await button(page, 'ĐÓNG').click()
  await expect(owed(page, '2 lượt quay may mắn')).toBeVisible()
})

const isUpdate = (request: { postData: () => string | null }) =>
  request.postData()?.includes('updateSaleOrderRotation(') ?? false

test('the seasonal card leads to the wheel, the form and the voucher, also after a break', async ({
  page,
}) => {
  test.skip(isBadDay, OWN_TROUBLE)
  const { phone } = await signIn(page)
  await scenario(page, 'christmas-card', { phone })
  await page.goto('/')
  await button(page, 'Mở quà').click()
  await button(page, 'Quay ngay').click()
  await loseNextAnswer(page, phone, 'updateSaleOrderAndProcessCurrentChallenges')
  await button(page, 'Quay').click()
  await expect(page.getByText('đã trúng thưởng')).toBeVisible()
  const won = await page
    .getByRole('dialog')
    .getByText(/^\d+(K| Triệu)$/)
    .innerText()

  // The app was closed before the form; a notification brings the card again.
  await openNotifications(page)
  await button(page, 'Xem thiệp').click()
  await button(page, 'Quay ngay').click()
  await expect(page.getByText(`PMH ${won} áp dụng`)).toBeVisible()
  await expect(button(page, 'Cập nhật')).toBeDisabled()

  await page.getByRole('button', { name: /^Ngày sinh/ }).click()
  await page.getByRole('radio', { name: 'Năm 1990', exact: true }).click()
  await button(page, 'Xác nhận').click()
  await page.getByRole('button', { name: /^Tỉnh/ }).click()
  await compose(page.getByPlaceholder(/^Tìm kiếm/), 'H', 'Ha', 'Hà')
  await button(page, 'Hà Nội').click()
  await loseNextAnswer(page, phone, 'updateSaleOrderAndProcessCurrentChallenges')
  await button(page, 'Cập nhật').click()
  await expect(page.getByText(`PMH ${won} sẽ được gửi vào mục "Quà của tôi"`)).toBeVisible()
  await button(page, 'Xác nhận').click()
  await expect(page.getByText('Đưa mã cho nhân viên')).toBeVisible()

  const amount = Number.parseFloat(won) * (won.endsWith('K') ? 1000 : 1_000_000)
  await page.goto('/GiftScreen')
  // The example gifts have a voucher of such an amount too, for one chain.
  const voucher = `Phiếu mua hàng ${amount.toLocaleString('vi-VN')}₫ Áp dụng tại mọi cửa hàng`
  await expect(page.getByRole('button', { name: voucher })).toBeVisible()
})
