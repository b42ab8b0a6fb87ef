import type { Page } from '@playwright/test'
import {
  button,
  codeField,
  codesOf,
  enterCode,
  enterNumber,
  expectAbove,
  goOn,
  isBadDay,
  newCustomer,
  openKeyboard,
  openSignIn,
  phoneField,
  receiveCode,
  resend,
  scenario,
  withKeyboard,
} from './steps'
import { expect, test } from './test'

const OFFLINE = 'Vui lòng kiểm tra lại mạng di động hoặc WIFI.'

const expectHome = (page: Page) => expect(button(page, 'Trang chủ')).toBeVisible()

test('a number is checked before anything is sent', async ({ page }) => {
  test.skip(isBadDay, 'Counts what is sent.')
  const sent: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/oauth/token')) sent.push(String(request.postData()))
  })
  await openSignIn(page)
  await expect(phoneField(page)).toBeFocused()
  await goOn(page)
  await expect(page.getByText('Vui lòng nhập số điện thoại!')).toBeVisible()
  await phoneField(page).fill('912345678')
  await expect(page.getByText('Vui lòng nhập số điện thoại!')).toBeHidden()
  await phoneField(page).press('Enter')
  await expect(page.getByText('Số điện thoại không đúng. Bạn vui lòng nhập lại.')).toBeVisible()
  expect(sent).toEqual([])

  await phoneField(page).fill('')
  await page.keyboard.insertText('(0912) - 345 - 678')
  await expect(phoneField(page)).toHaveValue('0912 345 678')

  const phone = await newCustomer(page)
  // The seventh digit is wrong, and is corrected where it stands.
  await phoneField(page).fill(phone.replace(/.(...)$/, phone[6] === '5' ? '6$1' : '5$1'))
  for (const key of ['ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Backspace', phone[6]]) {
    await phoneField(page).press(key)
  }
  await expect(phoneField(page)).toHaveValue(phone.replace(/(....)(...)(...)/, '$1 $2 $3'))
  for (let press = 0; press < 3; press++) await phoneField(page).press('Enter')
  await expect(codeField(page)).toBeVisible()
  expect(sent).toHaveLength(1)
})

test('a number can be corrected while the service is slow to answer', async ({ page }) => {
  const [wrong, phone] = [await newCustomer(page), await newCustomer(page)]
  let answer = () => {}
  const slow = new Promise<void>((resolve) => {
    answer = resolve
  })
  await page.route('**/oauth/token', (route) => slow.then(() => route.continue()), { times: 1 })
  await openSignIn(page)
  const asked = page.waitForRequest('**/oauth/token')
  await enterNumber(page, wrong)
  await asked
  await enterNumber(page, phone)
  await expect(codeField(page)).toBeFocused()
  answer()
  await enterCode(page, phone)
  await expectHome(page)
  await expect(page.getByText(phone)).toBeVisible()
})

test('a wrong code is told, and the right one leads a new customer to the name', async ({ page }) => {
  const phone = await newCustomer(page, { fullName: '' })
  await openSignIn(page)
  await enterNumber(page, phone)
  const code = await receiveCode(page, phone)
  // The code may have come although the app heard nothing of it.
  if (!isBadDay) await expect(page.getByText(/Gửi lại mã xác thực trong 1[12]\ds/)).toBeVisible()

  await codeField(page).fill(code === '123456' ? '654321' : '123456')
  await expect(page.getByText('Mã OTP không hợp lệ')).toBeVisible()
  await codeField(page).press('Backspace')
  await expect(page.getByText('Mã OTP không hợp lệ')).toBeHidden()
  await expect(button(page, 'Tiếp tục')).toBeDisabled()

  await enterCode(page, phone)
  await expect(page.getByRole('textbox', { name: 'Họ và tên' })).toBeVisible()
})

test('an expired code is replaced by another one', async ({ page }) => {
  test.skip(isBadDay, 'Counts seconds and codes.')
  await page.clock.install()
  const phone = await newCustomer(page)
  await openSignIn(page)
  await enterNumber(page, phone)
  await expect(codeField(page)).toBeFocused()
  await page.clock.fastForward(60_000)
  await expect(page.getByText(/Gửi lại mã xác thực trong [56]\ds/)).toBeVisible()
  await page.clock.fastForward(60_000)
  await expect(page.getByText('Mã xác thực đã hết hiệu lực. Bạn vui lòng chọn:')).toBeVisible()

  // The phone's clock may be ahead of the server's, for which the code still counts.
  await resend(page).click()
  await expect(page.getByRole('dialog')).toContainText('vẫn còn thời hạn')
  await button(page, 'OK').click()
  await scenario(page, 'expired-code', { phone })
  await codeField(page).fill((await codesOf(page, phone))[0])
  await expect(page.getByRole('alert')).toContainText('Mã OTP hết thời gian')

  await resend(page).click()
  await expect(page.getByText(/Gửi lại mã xác thực trong 1[12]\ds/)).toBeVisible()
  await expect(codeField(page)).toHaveValue('')
  expect(await codesOf(page, phone)).toHaveLength(2)
  await enterCode(page, phone)
  await expectHome(page)
})

test('who has had too many codes calls the call centre instead', async ({ page }) => {
  test.skip(isBadDay, 'A call that was heard lifts the limit, also where its answer was lost.')
  await page.clock.install()
  const phone = await newCustomer(page)
  await scenario(page, 'three-codes', { phone })
  await openSignIn(page)
  await enterNumber(page, phone)
  await expect(page.getByRole('dialog')).toContainText('Bạn đã thao tác lấy OTP 3 lần')
  await button(page, 'Gọi tổng đài').click()
  await expect(page.getByText(/Thời gian hiệu lực còn lại: 1[12]\ds/)).toBeVisible()

  // Nobody has called: the request ends, and the customer begins again.
  await page.clock.fastForward(121_000)
  await expect(page.getByText('đã hết hiệu lực')).toBeVisible()
  await button(page, 'Trở về').click()
  await expect(phoneField(page)).toBeVisible()
  await goOn(page)
  await button(page, 'Gọi tổng đài').click()
  await expect(page.getByText(/Thời gian hiệu lực còn lại: 1[12]\ds/)).toBeVisible()

  expect((await page.request.post('/dev/call', { data: { phone } })).ok()).toBe(true)
  await page.clock.fastForward(10_000)
  await expectHome(page)
})

test('on a wide window, too, the app stays while the telephone opens', async ({ page }) => {
  test.skip(isBadDay, 'Customers of such days go on after failures only where no frame is around the app.')
  const phone = await newCustomer(page)
  await scenario(page, 'three-codes', { phone })
  await page.setViewportSize({ width: 1280, height: 800 })
  await page.goto('/')
  const app = page.frameLocator('iframe')
  await app.getByRole('checkbox').click()
  await app.getByRole('button', { name: 'Bắt đầu sử dụng' }).click()
  await app.getByRole('textbox', { name: 'Nhập số điện thoại' }).fill(phone)
  await app.getByRole('button', { name: 'Tiếp tục' }).click()
  await app.getByRole('button', { name: 'Gọi tổng đài' }).click()
  await expect(app.getByText(/Thời gian hiệu lực còn lại/)).toBeVisible()
})

test('an account moves to this phone by a code', async ({ page }) => {
  const phone = await newCustomer(page)
  await scenario(page, 'other-device', { phone })
  await openSignIn(page)
  await enterNumber(page, phone)
  await expect(page.getByRole('dialog')).toContainText('Bạn có muốn thay đổi thiết bị đăng nhập')
  await button(page, 'Bỏ qua').click()
  await expect(phoneField(page)).toBeVisible()

  await goOn(page)
  await button(page, 'Đổi thiết bị').click()
  await expect(page.getByRole('heading', { name: 'Đổi thiết bị' })).toBeVisible()
  await enterCode(page, phone)
  await expectHome(page)
})

test('leaving the code screen asks first', async ({ page }) => {
  await openSignIn(page)
  await enterNumber(page, await newCustomer(page))
  await expect(codeField(page)).toBeFocused()
  // The loader has just gone, and can still take the key.
  await expect(async () => {
    await page.keyboard.press('Escape')
    const question = 'chắc chắn bỏ qua xác thực mã xác thực'
    await expect(page.getByRole('dialog')).toContainText(question, { timeout: 2000 })
  }).toPass()
  await button(page, 'Đóng').last().click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(codeField(page)).toBeVisible()
  await button(page, 'Quay lại').click()
  await button(page, 'Bỏ qua').click()
  await expect(phoneField(page)).toBeVisible()
})

test('the network may go at every step', async ({ page, context }) => {
  const phone = await newCustomer(page)
  await openSignIn(page)
  await context.setOffline(true)
  await enterNumber(page, phone)
  await expect(page.getByRole('alert').getByText(OFFLINE)).toBeVisible()
  await context.setOffline(false)
  await goOn(page)
  const code = await receiveCode(page, phone)
  await context.setOffline(true)
  await codeField(page).fill(code)
  await expect(page.getByText(OFFLINE)).toBeVisible()
  await context.setOffline(false)

  // The code is confirmed, but the customer's record does not come.
  const isRecord = (data: string | null) => data?.includes('customerInfo') === true
  await page.route('**/graphql', (route) =>
    isRecord(route.request().postData()) ? route.abort() : route.fallback(),
  )
  await goOn(page)
  const isProved = page.getByText('Đã xác thực số điện thoại')
  if (isBadDay) {
    // The answer to the code may have got lost, too.
    await expect(isProved.or(resend(page))).toBeVisible()
    if (await resend(page).isVisible()) await enterCode(page, phone)
  }
  await expect(isProved).toBeVisible()
  await page.unroute('**/graphql')
  // On a bad day customers press it whenever they see it.
  if (!isBadDay) await button(page, 'Thử lại').click()
  await expectHome(page)
})

test("a browser's keyboard leaves the button in sight, on the smallest phones too", async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 })
  await withKeyboard(page)
  await openSignIn(page)
  await expect(phoneField(page)).toBeFocused()
  await openKeyboard(page, 375)
  await expectAbove(button(page, 'Tiếp tục'), 375)
})
