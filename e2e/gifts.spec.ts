import type { Page } from '@playwright/test'
import { signIn } from './session'
import { button, expectAbove, isBadDay, openBirthdayGifts, pressUntil, scenario } from './steps'
import { expect, test } from './test'

const WITHOUT_BUBBLE = 'The bubble stays away until the next start when its gifts could not be loaded.'

const bubble = (page: Page) => button(page, 'Nhận quà')
const claim = (page: Page) => button(page, 'Nhận quà ngay')

async function openLastVoucher(page: Page): Promise<string> {
  const { phone } = await signIn(page)
  await scenario(page, 'last-voucher', { phone })
  await page.goto('/')
  await bubble(page).click()
  await expect(page.getByText('1/30')).toBeVisible()
  return phone
}

test('who claims the last voucher has it in the wallet', async ({ page }) => {
  test.skip(isBadDay, WITHOUT_BUBBLE)
  await openLastVoucher(page)
  await claim(page).click()
  await expect(page.getByText('Lấy quà thành công')).toBeVisible()
  await button(page, 'Xem quà').click()
  await expect(page.getByText('Phiếu mua hàng 50.000₫').first()).toBeVisible()
})

test('the last voucher goes to somebody else while the customer looks at it', async ({ page }) => {
  test.skip(isBadDay, WITHOUT_BUBBLE)
  const phone = await openLastVoucher(page)
  await scenario(page, 'no-vouchers', { phone })
  await claim(page).click()
  await expect(page.getByText('Quà vừa được phát hết')).toBeVisible()
  await button(page, 'Đóng').last().click()
  await expect(page.getByText('đã phát hết')).toBeVisible()
  await expect(claim(page)).toBeHidden()
})

test('a full wallet shows every gift', async ({ page }) => {
  const { phone } = await signIn(page)
  await scenario(page, 'hundred-gifts', { phone })
  await page.goto('/GiftScreen')
  await expect(page.getByRole('button', { name: /^Phiếu mua hàng 50\.000₫/ })).toHaveCount(100)
})

test('a birthday brings one gift of several, and only one', async ({ page }) => {
  const { phone } = await signIn(page, { fullName: 'Nguyễn Thảo Vy', gender: 0 })
  await scenario(page, 'birthday-card', { phone })
  await openBirthdayGifts(page)

  await expect(page.getByText('Mời Chị Vy chọn một món quà')).toBeVisible()
  const order = button(page, 'Xác nhận quà')
  await expect(order).toBeDisabled()
  const [headphones, bag] = [/^Tai nghe/, /^Túi/].map((name) => page.getByRole('radio', { name }))
  await headphones.click()
  await bag.click()
  await expect(headphones).not.toBeChecked()
  await expect(order).toBeEnabled()

  await scenario(page, 'birthday-gift-taken', { phone })
  await pressUntil(headphones, page.getByText('Chị Vy đã được nhận quà của chương trình này'))
  await expect(order).toBeDisabled()
})

test('the bubble can be dragged out of the way, and closed', async ({ page }) => {
  test.skip(isBadDay, WITHOUT_BUBBLE)
  await signIn(page)
  await page.goto('/')
  const box = async () => (await bubble(page).boundingBox()) ?? { x: Number.NaN, y: Number.NaN }
  await bubble(page).waitFor()
  const from = await box()
  await page.mouse.move(from.x + 60, from.y + 60)
  await page.mouse.down()
  await page.mouse.move(from.x - 160, from.y - 140, { steps: 8 })
  await page.mouse.up()
  await expect.poll(async () => (await box()).x).toBeCloseTo(0, 0)
  expect((await box()).y).toBeLessThan(from.y - 100)
  await expect(page.getByText('Điều lệ thử thách')).toBeHidden()

  // On its side the phone has room for the code alone, which the bubble would cover.
  await page.setViewportSize({ width: 844, height: 390 })
  await expect(bubble(page)).toBeHidden()
  await page.setViewportSize({ width: 390, height: 844 })

  const { x, y } = await box()
  await page.mouse.click(x + 118, y + 12)
  await expect(bubble(page)).toBeHidden()
})

test('the report button stays clear of the cross of the bubble', async ({ page }) => {
  test.skip(isBadDay, WITHOUT_BUBBLE)
  // No points wait for a new customer.
  await signIn(page, { openingPoints: 0 })
  for (const [width, height] of [
    [390, 844],
    [360, 640],
  ]) {
    await page.setViewportSize({ width, height })
    await page.goto('/')
    const [cross, report] = [button(page, 'Đóng quà'), button(page, 'Góp ý và báo lỗi')]
    await cross.waitFor()
    const { y = 0 } = (await report.boundingBox()) ?? {}
    await expectAbove(cross, y)
  }
})
