import type { Page } from '@playwright/test'
import { signIn } from './session'
import {
  button,
  compose,
  isBadDay,
  openWithAddresses,
  pauseBeforeSamePress,
  persist,
  pressUntil,
  soon,
} from './steps'
import { expect, test } from './test'

/** The catalogue of a customer in Ho Chi Minh City who wants one air conditioner cleaned. */
async function chooseService(page: Page): Promise<void> {
  const { phone } = await signIn(page)
  await openWithAddresses(page, phone, '/cleanschedule')
  await button(page, 'Máy lạnh').click()
  await button(page, 'Thêm Vệ sinh máy lạnh treo tường').click()
}

/** The last line of the bill, which the bar below it repeats. */
const isDue = (page: Page, price: string) =>
  expect(page.getByText(price, { exact: true }).last()).toBeVisible()

test('a refused voucher changes nothing, and another one lowers the price of a cleaning', async ({
  page,
}) => {
  await chooseService(page)
  await button(page, 'Tiếp tục').click()
  await isDue(page, '199.000₫')

  const openVouchers = () => page.getByRole('button', { name: /^Phiếu mua hàng/ }).click()
  await openVouchers()
  await compose(page.getByRole('textbox', { name: 'Phiếu mua hàng' }), 'h', 'he', 'het', 'hetHan')
  await pressUntil(button(page, 'Sử dụng'), page.getByText('Phiếu mua hàng đã hết hạn.'))
  await button(page, 'ĐÓNG').click()
  await isDue(page, '199.000₫')

  await pauseBeforeSamePress(page)
  await persist(async () => {
    await openVouchers()
    await page.getByRole('checkbox', { name: 'Phiếu giảm giá vệ sinh máy lạnh' }).check()
    await button(page, 'HOÀN TẤT').click()
    await expect(page.getByText('Áp dụng phiếu mua hàng thành công')).toBeVisible(soon)
  })
  await button(page, 'ĐÓNG').click()
  await isDue(page, '149.000₫')
})

test('an address in another province brings its prices, and leaves out what is not offered there', async ({
  page,
}) => {
  test.skip(
    isBadDay,
    'A customer whose addresses could not be loaded finds another button for the address book.',
  )
  await chooseService(page)
  await button(page, 'Tủ lạnh').click()
  await button(page, 'Thêm Vệ sinh tủ lạnh nhiều cửa').click()
  await button(page, 'Tiếp tục').click()
  await button(page, 'Đổi địa chỉ').click()
  await page.getByText('9 Phố Huế').click()
  await button(page, 'Đồng ý đổi').click()
  await expect(page.getByText('Khuyến mãi áp dụng tại Hà Nội').first()).toBeVisible(soon)
  await button(page, 'Tiếp tục').click()
  await isDue(page, '179.000₫')
})
