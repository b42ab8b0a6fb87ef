import type { Page } from '@playwright/test'
import { signIn } from './session'
import { button, isBadDay, loseNextAnswer, openNotifications, PIXEL, pauseBeforeSamePress } from './steps'
import { expect, test } from './test'

test.skip(isBadDay, 'Loses answers of its own; a bad day would lose others.')

/** Taps the notice of one of the example notifications. */
async function openNotice(page: Page, example: string): Promise<void> {
  const { phone } = await signIn(page)
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/')
  await isConnected
  await page.request.post('/dev/push', { data: { phone, example } })
  await page.getByRole('alert').filter({ hasText: example }).getByRole('button').first().click()
}

test('a review keeps its text and photos until they have arrived', async ({ page }) => {
  const { phone } = await signIn(page)
  await openNotifications(page)
  await button(page, 'Đánh giá ngay').first().click()
  await page.getByRole('radio', { name: '4 sao, Tốt' }).click()
  await page.getByRole('textbox', { name: 'Cảm nhận' }).fill('Âm trong, đeo êm.')
  const choosing = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: /tải ảnh lên/i }).click()
  const photos = ['a.png', 'b.png'].map((name) => ({ name, mimeType: 'image/png', buffer: PIXEL }))
  await (await choosing).setFiles(photos)
  await expect(page.getByRole('button', { name: 'Xoá ảnh' })).toHaveCount(2)

  await page.route('**/upload/image', (route) => route.abort(), { times: 1 })
  await button(page, 'Gửi đánh giá').click()
  await expect(page.getByText('Lỗi Upload hình')).toBeVisible()
  await loseNextAnswer(page, phone, 'insertCommentProduct')
  const sending = page.waitForRequest((request) => !!request.postData()?.includes('insertCommentProduct('))
  await button(page, 'GỬI LẠI ĐÁNH GIÁ').click()
  const { inputRequest } = (await sending).postDataJSON().variables
  expect(inputRequest).toMatchObject({ content: 'Âm trong, đeo êm.', score: 4 })
  expect(inputRequest.commentAttachedFileBOList).toHaveLength(2)

  await expect(page.getByText('Cảm ơn bạn đã đánh giá sản phẩm')).toBeVisible()
  await button(page, 'ĐÓNG').click()
  await button(page, 'Quay lại').last().click()
  await expect(page.getByText('Sản phẩm đã được đánh giá thành công')).toBeVisible()
})

test('a survey asks what follows from each answer, and is sent once', async ({ page }) => {
  const { phone } = await signIn(page)
  await openNotifications(page)
  // By key: a card that is still leaving takes the press of a finger, and trying again would turn the page.
  const open = () => button(page, 'Đánh giá dịch vụ').first().press('Enter')
  const tick = (name: string) => page.getByRole('checkbox', { name }).click()
  const follows = page.getByText('Thợ cần thay đổi điều gì khi phục vụ?')
  await open()
  await page.getByRole('radio', { name: 'Bình thường' }).click()
  await page.getByRole('radio', { name: 'Thợ đến đúng giờ' }).click()
  await tick('Thái độ phục vụ')
  await tick('Tác phong')
  await tick('Thái độ phục vụ')
  await expect(follows).toBeHidden()
  await tick('Ý kiến khác')
  await expect(button(page, 'Gửi đánh giá')).toBeDisabled()
  await page.getByRole('textbox', { name: 'Ý kiến khác' }).fill('Nên gọi trước.')

  await loseNextAnswer(page, phone, 'sendQuestionUpdateSurvey')
  await button(page, 'Gửi đánh giá').click()
  await expect(page.getByText('Cảm ơn bạn đã góp ý!')).toBeVisible()
  await button(page, 'Đóng').last().click()
  await pauseBeforeSamePress(page)
  await open()
  await expect(page.getByText('Nên gọi trước.')).toBeVisible()
  await expect(follows).toBeHidden()
})

test('products of a list are reviewed one after the other', async ({ page }) => {
  await openNotice(page, 'Đánh giá các sản phẩm')
  const done = page.getByText('Sản phẩm đã được đánh giá thành công')
  const stars = page.getByRole('radio', { name: '5 sao, Rất tốt' })
  await expect(stars).toHaveCount(2)
  await expect(done).toHaveCount(1)

  await stars.first().click()
  await button(page, 'Gửi đánh giá').click()
  await expect(page.getByText('chưa được nhập')).toContainText('Điện thoại Nova 12 128GB')
  await button(page, 'Không').click()
  await button(page, 'Đóng').last().click()
  await expect(done).toHaveCount(2)

  await stars.click()
  await expect(page.getByRole('textbox', { name: 'Cảm nhận' })).toBeVisible()
  await page.goBack()
  await expect(page.getByText(/quên chưa gửi đánh giá của mình rồi/)).toBeVisible()
  await button(page, 'Không').click()
  await expect(stars).not.toBeChecked()
  await expect(done).toHaveCount(2)
})

test('who answers a survey again then reads the new answers', async ({ page }) => {
  await openNotice(page, 'Đánh giá bảo hành')
  await button(page, 'Bỏ qua').click()
  await button(page, 'Đánh giá dịch vụ').first().click()
  await expect(page.getByText('Anh thợ giải thích rất dễ hiểu.')).toBeVisible()
  await button(page, 'ĐÁNH GIÁ LẠI').click()
  await page.getByRole('radio', { name: 'Bình thường' }).click()
  await page.getByRole('textbox').fill('Nên gọi trước.')
  await button(page, 'Gửi đánh giá').click()
  await button(page, 'Đóng').last().click()
  await expect(page.getByRole('heading', { name: 'Kết quả đánh giá dịch vụ' })).toBeVisible()
  await expect(page.getByText('Nên gọi trước.')).toBeVisible()
})

test('a survey on the web opens inside the app', async ({ page }) => {
  await openNotice(page, 'Khảo sát bảo hành')
  await button(page, 'Bỏ qua').click()
  await button(page, 'Đánh giá dịch vụ').first().click()
  await expect(page.frameLocator('iframe').getByRole('button', { name: 'Gửi khảo sát' })).toBeVisible()
})
