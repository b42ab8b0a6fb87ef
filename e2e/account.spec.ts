import type { Page, Request } from '@playwright/test'
import { signIn } from './session'
import {
  button,
  expectAbove,
  isBadDay,
  loseAnswers,
  openKeyboard,
  PIXEL,
  persist,
  pressUntil,
  scenario,
  soon,
  withKeyboard,
} from './steps'
import { expect, test } from './test'

const PLAYS = "Plays the server's refusals itself; a bad day would add its own to them."

const field = (page: Page, name: string) => page.getByRole('textbox', { name })
/**
 * The customer's own picture. The app loads it with a token, so its address begins with "blob:", unlike that of the
 * drawn stand-in.
 */
const ownPicture = (page: Page) => page.locator('img[src^="blob:"]')
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click()

async function openAccount(page: Page, row?: string): Promise<void> {
  await page.goto('/')
  await page.getByText('Tài khoản', { exact: true }).click()
  if (row) await button(page, row).click()
}

type Answer = { data: object; delay?: number }

/** Answers the calls of one operation in the server's place, as long as the function gives something. */
async function play(page: Page, operation: string, next: () => Answer | undefined): Promise<void> {
  await page.route('**/graphql', async (route) => {
    const answer = route.request().postData()?.includes(operation) ? next() : undefined
    if (!answer) return route.fallback()
    await new Promise((resolve) => setTimeout(resolve, answer.delay ?? 0))
    return route.fulfill({ json: { data: answer.data } })
  })
}

test('name, birth date and picture change everywhere, and a failed save keeps what was typed', async ({
  page,
}) => {
  test.skip(isBadDay, PLAYS)
  await signIn(page, { gender: 1 })
  let isRefused = true
  await play(page, 'updateCustomerInfoV2', () =>
    isRefused
      ? { data: { updateCustomerInfoV2: { isError: true, message: 'Tên đang được dùng.' } } }
      : undefined,
  )
  await openAccount(page, 'Thông tin cá nhân')
  await expect(button(page, 'Cập nhật')).toBeDisabled()

  await field(page, 'Họ và tên').fill('Minh 2')
  await button(page, 'Cập nhật').click()
  await expect(page.getByText('Họ và tên Anh vừa nhập chưa hợp lệ')).toBeVisible()
  await field(page, 'Họ và tên').fill('Trần Bảo Long')
  await page.getByRole('button', { name: /^Ngày sinh/ }).click()
  await choose(page, 'Năm 2000')
  await choose(page, 'Tháng 5')
  await choose(page, 'Ngày 17')
  await button(page, 'Xác nhận').click()

  await button(page, 'Cập nhật').click()
  await expect(page.getByText('Tên đang được dùng.')).toBeVisible()
  await button(page, 'OK').click()
  await expect(field(page, 'Họ và tên')).toHaveValue('Trần Bảo Long')
  isRefused = false
  await button(page, 'Cập nhật').click()
  await expect(button(page, 'Cập nhật')).toBeDisabled()

  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Đổi ảnh đại diện').click()
  await button(page, 'TẢI ẢNH LÊN').click()
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: PIXEL })
  await expect(ownPicture(page)).not.toHaveCount(0)

  await openAccount(page)
  await expect(page.getByText('Trần Bảo Long')).toBeVisible()
  await expect(ownPicture(page)).not.toHaveCount(0)
  await button(page, 'Thông tin cá nhân').click()
  await expect(page.getByText('17 / 05 / 2000')).toBeVisible()
})

test('a name that was changed too often stays as it is', async ({ page }) => {
  const { phone } = await signIn(page)
  await scenario(page, 'locked-name', { phone })
  await persist(async () => {
    await openAccount(page, 'Thông tin cá nhân')
    await expect(field(page, 'Họ và tên')).not.toBeEditable(soon)
  })
  await expect(field(page, 'Email')).toBeEditable()
})

test("a browser's keyboard stays open when the form moves up for it, and leaves its button in sight", async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 640 })
  await withKeyboard(page)
  await signIn(page)
  await openAccount(page, 'Thông tin cá nhân')
  await field(page, 'Email').click()
  await openKeyboard(page, 350)
  await page.keyboard.type('moi@thu.example', { delay: 30 })
  await expect(field(page, 'Email')).toHaveValue('moi@thu.example')
  await expectAbove(button(page, 'Cập nhật'), 350)
})

test('a save keeps what was changed elsewhere while the profile was open', async ({ page }) => {
  const { phone } = await signIn(page)
  await openAccount(page, 'Thông tin cá nhân')
  await field(page, 'Họ và tên').fill('Trần Bảo Long')
  await scenario(page, 'new-email', { phone })
  // A save doesn't undo the change either when it can't load the latest record first.
  if (!isBadDay) {
    await loseAnswers(page, 'customerInfo')
    await button(page, 'Cập nhật').click()
    await button(page, 'OK').click()
    await page.unroute('**/api/**')
  }
  await persist(async () => {
    // After a slow save nothing is left to press.
    if (await button(page, 'Cập nhật').isEnabled()) await button(page, 'Cập nhật').click(soon)
    // While it is being saved a spinner stands in the button, which is disabled then, too.
    await expect(button(page, 'Cập nhật').getByText('Cập nhật')).toBeVisible(soon)
    await expect(button(page, 'Cập nhật')).toBeDisabled(soon)
  })
  await openAccount(page, 'Thông tin cá nhân')
  await expect(field(page, 'Họ và tên')).toHaveValue('Trần Bảo Long')
  await expect(field(page, 'Email')).toHaveValue('moi@thu.example')
})

test('all groups of products are chosen at once; products in own words need a name, or go again', async ({
  page,
}) => {
  await signIn(page)
  await openAccount(page, 'Thông tin cá nhân')
  const sheet = page.getByRole('dialog')
  await persist(async () => {
    await page.getByRole('button', { name: /^Nhóm sản phẩm/ }).click(soon)
    await sheet.getByText('Tất cả').click(soon)
  })
  await sheet.getByText('Sản phẩm khác').click()
  await button(page, 'Đóng').click()
  await expect(sheet.getByText('Vui lòng nhập nội dung')).toBeVisible()
  const words = sheet.getByRole('textbox')
  await words.pressSequentially('nước')
  await words.press('Home')
  await words.pressSequentially('máy lọc ')
  await expect(words).toHaveValue('máy lọc nước')
  await sheet.getByText('Sản phẩm khác').click()
  await button(page, 'Đóng').click()
  await expect(sheet).toHaveCount(0)
  const saves: Request[] = []
  page.on('request', (request) => {
    if (request.postData()?.includes('updateCustomerInfoV2')) saves.push(request)
  })
  // Nothing is sent when the latest record can't be loaded first.
  await persist(async () => {
    await button(page, 'Cập nhật').click(soon)
    await expect.poll(() => saves.length, soon).toBeGreaterThan(0)
  })
  const { ProductGroupInfo } = saves[0].postDataJSON().variables.customer
  const groups: { productGroupId: number }[] = ProductGroupInfo.ProductGroupInsert.lstProductGroupsId
  // "Tất cả" also means group 6, which isn't listed at the moment.
  expect(groups.map(({ productGroupId }) => productGroupId)).toEqual([2, 3, 4, 5, 6])
})

test('the settings change the password once, when the old one is right, and register a face', async ({
  page,
}) => {
  await signIn(page)
  await openAccount(page, 'Quản lý ứng dụng')
  await button(page, 'Đổi mật khẩu').click()
  await field(page, 'Mật khẩu cũ').fill('Zelvano9')
  await field(page, 'Mật khẩu mới').first().fill('Moi12345')
  await field(page, 'Xác nhận mật khẩu mới').fill('Moi12345')
  await pressUntil(button(page, 'Cập nhật'), button(page, 'OK'))
  await button(page, 'OK').click()
  await field(page, 'Mật khẩu cũ').fill('Zelvano1')
  const success = page.getByText('Đổi mật khẩu thành công', { exact: true })
  await persist(async () => {
    // On a bad day the change may not have arrived.
    if (await button(page, 'OK').isVisible()) await button(page, 'OK').click()
    if (!(await success.isVisible())) await button(page, 'Cập nhật').click(soon)
    await expect(success).toBeVisible(soon)
  })
  await button(page, 'ĐÓNG').click()
  await expect(page.getByRole('heading', { name: 'Quản lý ứng dụng' })).toBeVisible()

  await persist(async () => {
    if (await button(page, 'OK').isVisible()) await button(page, 'OK').click()
    await button(page, 'Xác thực khuôn mặt').click(soon)
    await button(page, 'Chụp ảnh').click(soon)
    // On a bad day an earlier photo may have arrived: then this one takes its place.
    await expect(page.getByText(/gương mặt (thành công|mới nhất)/)).toBeVisible(soon)
  })
})

test('a switch answers at once, and goes back when a slow server refuses', async ({ page }) => {
  test.skip(isBadDay, PLAYS)
  await signIn(page)
  const name = 'Xác nhận điểm vào tài khoản'
  const points = page.getByRole('switch', { name })
  let answer: Answer | undefined
  await play(page, 'putConfigData', () => answer)
  await openAccount(page, 'Quản lý ứng dụng')
  await expect(points).toHaveAttribute('aria-busy', 'false')
  const before = await points.getAttribute('aria-checked')
  const after = before === 'true' ? 'false' : 'true'

  answer = { data: { putConfigData: { isError: true } }, delay: 1500 }
  await points.click()
  await expect(points).toHaveAttribute('aria-checked', after, { timeout: 1000 })
  await expect(page.getByText('Đã có lỗi xảy ra', { exact: true })).toBeVisible()
  await expect(points).toHaveAttribute('aria-checked', before ?? '')
  await button(page, 'Đóng').last().click()

  answer = undefined
  await points.click()
  await expect(points).toHaveAttribute('aria-busy', 'false')
  await openAccount(page, 'Quản lý ứng dụng')
  await expect(points).toHaveAttribute('aria-checked', after)
})

test('a deleted account leaves the phone as new', async ({ page }) => {
  await signIn(page)
  await openAccount(page, 'Quản lý ứng dụng')
  await button(page, 'Yêu cầu xoá tài khoản').click()
  await expect(button(page, 'Xoá tài khoản')).toBeDisabled()
  await page.getByText('Đồng ý, tôi muốn xoá tài khoản của tôi.').click()
  await persist(async () => {
    await button(page, 'Xoá tài khoản').click()
    await page.getByRole('dialog').getByRole('button', { name: 'Xoá tài khoản' }).click()
    await expect(page.getByText('Tài khoản đã bị xoá!')).toBeVisible(soon)
  })
  await button(page, 'Đóng').last().click()
  await page.reload()
  await expect(button(page, 'Bắt đầu sử dụng')).toBeVisible()
})
