import { isBadDay } from './steps'
import { expect, test } from './test'

test.skip(isBadDay, 'Waits for failures that customers mend at once on such a day.')

test('a new customer reads the rules before agreeing, also after a failed download', async ({ page }) => {
  await page.goto('/')
  const terms = page.getByText('Điều khoản & Điều kiện').first()
  await expect(terms).toBeVisible()

  await page.context().setOffline(true)
  await terms.tap()
  const retry = page.getByRole('button', { name: 'Tải lại trang' })
  await expect(retry).toBeVisible()

  await page.context().setOffline(false)
  await retry.tap()
  // Each page of a document tells screen readers its text.
  await expect(page.getByRole('img', { name: /Phạm vi áp dụng/ })).toBeVisible()
  await expect(retry).toBeHidden()

  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(terms).toBeVisible()
})

test('a document that failed opens once the connection is back, also after others were read', async ({
  page,
}) => {
  await page.goto('/')
  await page.getByText('Điều khoản & Điều kiện').first().tap()
  await expect(page.getByRole('img', { name: /Phạm vi áp dụng/ })).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toBeHidden()

  await page.context().setOffline(true)
  await page.getByText('Chính sách xử lý dữ liệu cá nhân').first().tap()
  const retry = page.getByRole('button', { name: 'Tải lại trang' })
  await expect(retry).toBeVisible()
  await page.context().setOffline(false)
  await retry.tap()
  await expect(page.getByRole('img', { name: /dữ liệu cá nhân/i })).toBeVisible()
})
