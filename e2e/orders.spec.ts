import type { Page } from '@playwright/test'
import { signIn } from './session'
import { button, isBadDay, scenario } from './steps'
import { expect, test } from './test'

/** These are about what customers find; what they do when something fails is told in the other journeys. */
test.skip(isBadDay)

async function openOrders(page: Page): Promise<void> {
  await page.goto('/')
  await button(page, 'Lịch sử').click()
  await page.getByRole('tab', { name: 'Đơn hàng', exact: true }).click()
}

test('an order is followed to the door, and its points arrive', async ({ page }) => {
  const { phone } = await signIn(page)
  await page.goto('/trackorder')
  await expect(page.getByRole('button', { name: /Đang giao hàng/ })).toHaveCount(10)
  await scenario(page, 'order-moves-on', { phone })
  await page.goto('/')
  await page.getByRole('button', { name: /^Thông báo/ }).click()
  await page.getByText('Giao hàng thành công').first().click()
  await expect(page.getByRole('heading', { name: 'Chi tiết đơn hàng' })).toBeVisible()
  await expect(page.getByText('SO24100040', { exact: true })).toBeVisible()
  await expect(page.getByText('+62.900')).toBeVisible()
})

test('the codes of top-up cards are shown when asked for, and lie nowhere on the phone', async ({ page }) => {
  await signIn(page)
  await openOrders(page)
  await page.getByRole('button', { name: /Giao thành công.*45\.900/ }).click()
  await button(page, 'Xem chi tiết').first().click()
  await button(page, 'Xem mã').first().click()
  await expect(button(page, 'Sao chép 482177550912')).toBeVisible()
  const stored = await page.evaluate(() => JSON.stringify(Object.entries(localStorage)))
  expect(stored).not.toContain('48217755')
  await button(page, 'Ẩn mã').first().click()
  await expect(page.getByText('482177550912')).toHaveCount(0)
})

test('an invoice opens from its order', async ({ page }) => {
  await signIn(page)
  await openOrders(page)
  await page.getByRole('button', { name: /Giao thành công.*45\.900/ }).click()
  await button(page, 'Xem hoá đơn').click()
  await expect(page.getByRole('heading', { name: 'Hoá đơn điện tử' })).toBeVisible()
  await expect(page.frameLocator('iframe').getByText('SO24100017').first()).toBeVisible()
})

test('a booked visit is cancelled with a reason', async ({ page }) => {
  await signIn(page)
  await openOrders(page)
  await page.getByRole('button', { name: /Thợ Velmora/ }).click()
  await page.getByRole('button', { name: /Đang đến/ }).click()
  await button(page, 'HUỶ ĐƠN HÀNG').click()
  await page.getByRole('dialog').getByRole('radio').first().click()
  await button(page, 'GỬI').click()
  await expect(button(page, 'HUỶ ĐƠN HÀNG')).toHaveCount(0)
})
