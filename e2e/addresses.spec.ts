import type { Page } from '@playwright/test'
import { signIn } from './session'
import {
  button,
  isBadDay,
  loseNextAnswer,
  openBirthdayGifts,
  persist,
  pressUntil,
  scenario,
  soon,
} from './steps'
import { expect, test } from './test'

const ONE_LOSS = 'Exactly one answer gets lost here.'

async function openProfile(page: Page): Promise<string> {
  const { phone } = await signIn(page)
  await scenario(page, 'saved-addresses', { phone })
  await page.goto('/')
  await page.getByText('Tài khoản', { exact: true }).click()
  await button(page, 'Thông tin cá nhân').click()
  return phone
}
const addressField = (page: Page) => page.getByRole('button', { name: /^Địa chỉ,/ })
const savedAddresses = (page: Page) => page.getByRole('dialog').getByRole('radio')

test('another address is chosen with two taps', async ({ page }) => {
  await openProfile(page)
  await persist(async () => {
    await addressField(page).click()
    await savedAddresses(page).filter({ hasText: '9 Phố Huế' }).click(soon)
    await expect(addressField(page)).toHaveAccessibleName(/9 Phố Huế/, soon)
  })
})

test('a new address is found by typing without marks, and saved once though the answer gets lost', async ({
  page,
}) => {
  test.skip(isBadDay, ONE_LOSS)
  const phone = await openProfile(page)
  await addressField(page).click()
  await expect(savedAddresses(page)).toHaveCount(3)
  await button(page, 'Thêm địa chỉ mới').click()
  await page.getByRole('button', { name: /^Tỉnh/ }).press('Enter')
  const search = page.getByPlaceholder('Tìm kiếm')
  for (const [typed, name] of [
    ['ba ria vung', 'Bà Rịa - Vũng Tàu'],
    ['tp vung', 'TP. Vũng Tàu'],
    ['thang tam', 'Phường Thắng Tam'],
  ]) {
    await expect(search).toHaveValue('')
    await search.fill(typed)
    await button(page, name).click()
  }
  await page.getByRole('textbox', { name: 'Số nhà, tên đường' }).fill('8 Hạ Long')
  await page.getByRole('checkbox', { name: 'Đặt làm địa chỉ mặc định' }).click()
  await loseNextAnswer(page, phone, 'updateShipAddress')
  await button(page, 'Lưu lại').click()
  await expect(savedAddresses(page)).toHaveCount(4)
  await expect(savedAddresses(page).filter({ hasText: '8 Hạ Long' })).toBeChecked()
})

/** From the birthday card to the order of the headphones. */
async function openGiftOrder(page: Page): Promise<string> {
  const { phone } = await signIn(page, { fullName: 'Nguyễn Thảo Vy', gender: 0 })
  await scenario(page, 'saved-addresses', { phone })
  await scenario(page, 'birthday-card', { phone })
  await openBirthdayGifts(page)
  await page.getByRole('radio', { name: /^Tai nghe/ }).click()
  await button(page, 'Xác nhận quà').click()
  return phone
}
/**
 * On a bad day the gateway may repeat an order by itself, and the answer to the second one is that the gift was ordered
 * already.
 */
const ORDERED = isBadDay
  ? /đã được tạo thành công|Bạn đã nhận quà/
  : 'Đơn hàng quà tặng của Chị Vy đã được tạo thành công!'
const isOrdered = (page: Page) => expect(page.getByText(ORDERED)).toBeVisible(soon)

test('a gift whose order gets no answer is ordered once, and no longer on offer', async ({ page }) => {
  test.skip(isBadDay, ONE_LOSS)
  const phone = await openGiftOrder(page)
  await button(page, 'Đổi thời gian').click()
  await page.getByRole('radio', { name: '14:00 - 18:00' }).click()
  await expect(page.getByText(/\(\d\d\/\d\d\) 14:00 - 18:00/)).toBeVisible()

  await loseNextAnswer(page, phone, 'createSaleOrderAndAddRewardTransaction')
  // The line is down from the order on. For so long nobody can say whether the gift is on its way.
  let isDown = false
  await page.route('**/api/**', (route) => {
    const asked = route.request().postData() ?? ''
    isDown ||= asked.includes('createSaleOrderAndAddRewardTransaction')
    return isDown && asked.includes('getRewardProgramLimit') ? route.abort() : route.fallback()
  })
  await button(page, 'Xác nhận').click()
  await expect(page.getByText('Chưa nhận được phản hồi từ hệ thống')).toBeVisible()
  await button(page, 'OK').click()
  await page.unroute('**/api/**')
  await button(page, 'Xác nhận').click()
  await isOrdered(page)
})

test('a form that was open for too long gets new delivery times', async ({ page }) => {
  test.skip(isBadDay, 'A repeated request would bring the new times sooner.')
  let isOld = true
  await page.route('**/api/**', async (route) => {
    if (!isOld || !route.request().postData()?.includes('getStoreDeliveryTime')) return route.fallback()
    isOld = false
    const answer = await route.fetch()
    await route.fulfill({ response: answer, body: (await answer.text()).replace(/\b20\d\d-/g, '2020-') })
  })
  await openGiftOrder(page)
  const time = page.getByText(/\(\d\d\/\d\d\) \d\d:00 - \d\d:00/)
  await expect(time).not.toHaveText(/^(Hôm nay|Ngày mai)/)
  await button(page, 'Xác nhận').click()
  await expect(page.getByText('Thời gian nhận hàng không còn phù hợp')).toBeVisible()
  await button(page, 'OK').click()
  await expect(time).toHaveText(/^(Hôm nay|Ngày mai)/)
  await button(page, 'Xác nhận').click()
  await isOrdered(page)
})

test('a gift is picked up at a store of the chosen area', async ({ page }) => {
  await openGiftOrder(page)
  await page.getByRole('radio', { name: 'Nhận tại siêu thị' }).click()
  const order = button(page, 'Xác nhận')
  const choose = (field: RegExp, name: string) =>
    persist(async () => {
      // Customers close a list that could not be loaded.
      if (await button(page, name).isHidden()) await page.getByRole('button', { name: field }).click(soon)
      await button(page, name).click(soon)
    })
  // The last province can be reached by a mouse's wheel, too. On a bad day the list may not be there.
  if (!isBadDay) {
    await page.getByRole('button', { name: /^Tỉnh/ }).click()
    await page.mouse.move(195, 700)
    await expect(async () => {
      await page.mouse.wheel(0, 2000)
      await expect(button(page, 'Yên Bái')).toBeInViewport({ ratio: 1, timeout: 500 })
    }).toPass({ timeout: 15_000 })
    await button(page, 'Đóng').click()
  }
  await choose(/^Tỉnh/, 'Hà Nội')
  await choose(/^Quận/, 'Quận Hoàn Kiếm')
  await page.getByRole('radio', { name: /^Pellora Hàng Bài/ }).click()
  await expect(order).toBeEnabled()
  // The chosen store is no longer listed, so nothing may be ordered there.
  await choose(/^Tỉnh/, 'TP. Hồ Chí Minh')
  await expect(order).toBeDisabled()
  await choose(/^Quận/, 'Quận 1')
  await page.getByRole('radio', { name: /Đa Kao/ }).click()
  await pressUntil(order, page.getByText(ORDERED))
})
