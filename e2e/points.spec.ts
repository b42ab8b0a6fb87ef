import { signIn } from './session'
import { button, compose, isBadDay, loseNextAnswer, persist, pressUntil, soon } from './steps'
import { expect, test } from './test'

test('all waiting points are accepted at once and add to the balance', async ({ page }) => {
  await signIn(page, { openingPoints: 1_000_000 })
  await persist(async () => {
    // Points that could not be loaded come with the next start.
    await page.goto('/')
    await expect(page.getByText('1.000.000')).toBeVisible()
    await button(page, 'XEM TẤT CẢ').click(soon)
  })
  await pressUntil(button(page, 'ĐỒNG Ý').last(), page.getByText(/vừa tích thành công 2 đơn hàng/))
  await button(page, 'OK').click()
  await expect(page.getByText('Hiện tại không có điểm cần xác nhận')).toBeVisible()
  await button(page, 'Quay lại').click()
  await persist(async () => {
    // On a bad day the new balance may come only with a later start.
    if (isBadDay) await page.goto('/')
    await expect(page.getByText('1.020.650')).toBeVisible(soon)
  })
  await expect(button(page, 'XEM TẤT CẢ')).toHaveCount(0)
})

test('points whose acceptance was never answered leave the list', async ({ page }) => {
  test.skip(isBadDay, 'Loses an answer itself; a bad day would lose others.')
  const { phone } = await signIn(page)
  await page.goto('/')
  await loseNextAnswer(page, phone, 'accepPointPending')
  await button(page, 'XEM TẤT CẢ').click()
  await button(page, 'ĐỒNG Ý').last().click()
  await expect(page.getByText(/vừa tích thành công/)).toBeVisible()
  await button(page, 'OK').click()
  await expect(page.getByText('Hiện tại không có điểm cần xác nhận')).toBeVisible()
})

test('who rejects some of the waiting points reads how many these are', async ({ page }) => {
  test.skip(isBadDay, "Plays the server's refusal itself.")
  await signIn(page)
  await page.goto('/')
  await button(page, 'XEM TẤT CẢ').click()
  await page.route('**/graphql', (route) =>
    route.request().postData()?.includes('accepPointPending')
      ? route.fulfill({ json: { data: { accepPointPending: { isError: true } } } })
      : route.fallback(),
  )
  const reject = async (index: number) => {
    await button(page, 'TỪ CHỐI').nth(index).click()
    await button(page, 'VẪN TỪ CHỐI').click()
    await expect(page.getByText('vừa từ chối 18.500 điểm')).toBeVisible()
  }
  await reject(0)
  const reason = page.getByRole('textbox', { name: 'Lý do' })
  await compose(reason, 'N', 'Nh', 'Nhâ', 'Nhầm')
  await expect(reason).toHaveValue('Nhầm')
  await button(page, 'GỬI').click()
  await button(page, 'OK').click()
  // The refused entry is still chosen, so the button below the list is about it alone.
  await reject(2)
})

test('the history of points goes back as far as the customer scrolls', async ({ page }) => {
  await signIn(page)
  await page.goto('/')
  await button(page, 'Lịch sử').click()
  const rows = page.getByRole('button', { name: /Tích điểm mua hàng|Điểm tặng thành viên mới/ })
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded()
    await expect(page.getByText('Điểm tặng thành viên mới')).toBeVisible({ timeout: 500 })
  }).toPass()
  await page
    .getByRole('button', { name: /Tích điểm mua hàng/ })
    .last()
    .click()
  await expect(page.getByText('Mã đơn hàng:')).toBeVisible()
})
