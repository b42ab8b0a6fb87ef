import { expect, type Page } from '@playwright/test'
import { signIn } from './session'
import { button, isBadDay, loseNextAnswer, openForNotices, PIXEL, scenario } from './steps'
import { test } from './test'

const newTicket = (page: Page) => button(page, 'NHẬP NỘI DUNG HỖ TRỢ KỸ THUẬT')

/** The field of the conversation that lies on top. */
const field = (page: Page) => page.getByRole('textbox', { name: 'Nhập nội dung' }).last()

async function write(page: Page, text: string): Promise<void> {
  await expect(button(page, 'Gửi').last()).toBeEnabled({ timeout: 15_000 })
  await field(page).fill(text)
  await button(page, 'Gửi').last().click()
}

test('a new ticket with a photo stays in the form until it has arrived, is opened once, and gets an answer', async ({
  page,
}) => {
  test.skip(isBadDay, 'Loses an answer itself; a bad day would lose others.')
  const { phone } = await signIn(page, { openingPoints: 0 })
  await openForNotices(page)
  await page.getByRole('button', { name: /^Liên hệ hỗ trợ/ }).click()
  await page.getByRole('button', { name: /^Hỗ trợ\s+kỹ thuật/ }).click()
  // For customers without any ticket the form opens by itself.
  const text = page.getByPlaceholder('Nhập nội dung cần hỗ trợ')
  await text.fill('Tủ lạnh kêu to')
  await page.getByRole('radio', { name: 'Tủ lạnh' }).click()
  await page.goBack()
  await newTicket(page).click()
  await expect(text).toHaveValue('Tủ lạnh kêu to')
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'tải ảnh lên').click()
  const photo = { name: 'a.png', mimeType: 'image/png', buffer: PIXEL }
  const film = { name: 'a.mp4', mimeType: 'video/mp4', buffer: PIXEL }
  await (await chooser).setFiles([...Array(5).fill(photo), film])
  // Six files are wider than the card. A mouse drags them into sight, and presses none by that.
  const cross = page.getByLabel('Xoá video')
  const { x = 0, y = 0 } = (await page.getByLabel('Xem ảnh').last().boundingBox()) ?? {}
  await page.mouse.move(x + 20, y + 20)
  await page.mouse.down()
  await page.mouse.move(x - 80, y + 20, { steps: 5 })
  await page.mouse.up()
  await expect(cross).toBeInViewport({ ratio: 1 })
  await cross.click()
  await expect(cross).toBeHidden()

  await scenario(page, 'refused-ticket', { phone })
  await button(page, 'GỬI').click()
  await expect(page.getByText('Gửi không thành công')).toBeVisible()
  await button(page, 'Đóng').click()
  // On such a line the topics are still loading when the form is sent.
  await page.route('**/api/**', async (route) => {
    if (route.request().postData()?.includes('getCategoryTopicById')) await page.waitForTimeout(1500)
    await route.fallback()
  })
  await newTicket(page).click()
  await expect(text).toHaveValue('Tủ lạnh kêu to')
  // The button has opened one screen only, so one press leads back.
  await page.keyboard.press('Escape')
  await newTicket(page).click()
  await expect(text).toHaveValue('Tủ lạnh kêu to')
  await expect(page.getByLabel('Xem ảnh')).toHaveCount(5)

  await loseNextAnswer(page, phone, 'createFeedBackChatRequest')
  await button(page, 'GỬI').click()
  await expect(page.getByText('Đã gửi thành công')).toBeVisible()
  await page.unroute('**/api/**')
  await button(page, 'ĐÓNG').click()
  const ticket = page.getByRole('button', { name: /^Tủ lạnh kêu to/ })
  await expect(ticket).toHaveCount(1)
  await ticket.click()
  await expect(page.getByLabel('Xem ảnh')).toHaveCount(5)

  // The first answer begins a conversation, before the customer's eyes.
  await scenario(page, 'staff-writes-ticket', { phone, text: 'Em hẹn chiều mai ạ' })
  await expect(page.getByText('Em hẹn chiều mai ạ')).toBeVisible()
  await write(page, 'Được em')
  await expect(page.getByText(/Đã (nhận|xem)$/)).toBeVisible()
})

test('a notice leads from one conversation to another, and each keeps what was said in it', async ({
  page,
}) => {
  const { phone } = await signIn(page)
  await openForNotices(page, '/supportticket')
  await page.getByRole('button', { name: /^Tivi không kết nối/ }).click()
  await write(page, 'Vẫn chưa được em ơi')
  await scenario(page, 'staff-writes-ticket', { phone, text: 'Máy giặt còn rung không ạ?' })
  await page
    .getByRole('alert')
    .getByRole('button', { name: /Máy giặt còn rung/ })
    .click()
  await expect(page.getByText('Máy giặt còn rung không ạ?').last()).toBeVisible()
  await write(page, 'Còn rung em')
  await expect(page.getByText(/Đang gửi/)).toHaveCount(0)
  await expect(page.getByText('Vẫn chưa được em ơi')).toBeHidden()

  await button(page, 'Quay lại').last().click()
  await expect(page.getByText('Vẫn chưa được em ơi')).toBeVisible()
  await expect(page.getByText('Còn rung em')).toHaveCount(0)
})

test('a ticket that the staff took up meanwhile stays, and another one is deleted', async ({ page }) => {
  test.skip(isBadDay, 'One deletion has to fail, and the other not.')
  const { phone } = await signIn(page)
  await page.goto('/supportticket')
  const remove = async (text: RegExp) => {
    await page.getByText(text).click({ delay: 800 })
    await button(page, 'XOÁ').click()
    await button(page, 'ĐỒNG Ý').click()
  }
  await expect(page.getByText(/^Máy giặt rung/)).toBeVisible()
  await scenario(page, 'ticket-taken-up', { phone })
  await remove(/^Máy giặt rung/)
  await button(page, 'Đóng').first().click()
  await expect(page.getByRole('button', { name: /^Máy giặt rung.*Đang xử lý/s })).toBeVisible()
  await remove(/^Máy lạnh phòng ngủ/)
  await expect(page.getByText(/^Máy lạnh phòng ngủ/)).toHaveCount(0)
})
