import { signIn } from './session'
import { button, isBadDay, loseNextAnswer, openNotifications, PIXEL } from './steps'
import { expect, test } from './test'

test.skip(isBadDay, 'Loses answers of its own; a bad day would lose others.')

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
  const open = () => button(page, 'Đánh giá dịch vụ').first().click()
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
  await open()
  await expect(page.getByText('Nên gọi trước.')).toBeVisible()
  await expect(follows).toBeHidden()
})
