import { signIn } from './session'
import { button, persist, scenario, soon } from './steps'
import { expect, test } from './test'

test('a refused voucher changes nothing, and another one lowers the price of a cleaning', async ({
  page,
}) => {
  const { phone } = await signIn(page)
  await scenario(page, 'saved-addresses', { phone })
  await page.goto('/cleanschedule')
  await button(page, 'Máy lạnh').click()
  await button(page, 'Thêm Vệ sinh máy lạnh treo tường').click()
  await button(page, 'Tiếp tục').click()
  const due = (price: string) => expect(page.getByText(price, { exact: true }).last()).toBeVisible(soon)
  await due('199.000₫')

  const openVouchers = () => button(page, 'Phiếu mua hàng (4)').click()
  await openVouchers()
  await page.getByRole('textbox', { name: 'Phiếu mua hàng' }).fill('hetHan')
  await persist(async () => {
    await button(page, 'Sử dụng').click()
    await expect(page.getByText('Phiếu mua hàng đã hết hạn.')).toBeVisible(soon)
  })
  await button(page, 'ĐÓNG').click()
  await due('199.000₫')

  await persist(async () => {
    await openVouchers()
    await page.getByRole('checkbox', { name: 'Phiếu giảm giá vệ sinh máy lạnh' }).check()
    await button(page, 'HOÀN TẤT').click()
    await expect(page.getByText('Áp dụng phiếu mua hàng thành công')).toBeVisible(soon)
  })
  await button(page, 'ĐÓNG').click()
  await due('149.000₫')
})
