import type { Locator, Page } from '@playwright/test'
import { button, resend } from './steps'

/** Presses a button, unless it has gone or is busy by now. */
const press = (target: Locator) => target.click({ timeout: 2000 }).catch(() => {})

/** The width of the window, in pixels. */
const WIDTH = 390

const goOn = (page: Page) => press(button(page, 'Tiếp tục'))

const RETRY = /^(Tải lại trang|Thử lại|Vui lòng thử lại)$/

/** A page beside the one in sight may have failed, too. */
async function reload(page: Page): Promise<void> {
  for (const retry of await page.getByRole('button', { name: RETRY }).all()) {
    // The journey may have reached its end.
    const place = await retry.boundingBox().catch(() => null)
    if (place && place.x >= 0 && place.x < WIDTH) return press(retry)
  }
}

const BROKEN = new RegExp(
  `^(${[
    'Có chút gián đoạn trong quá trình xử lý',
    'Hệ thống tạm gián đoạn\\.',
    '(Đã có lỗi xảy ra|Lỗi không xác định)$',
    'Chưa nhận được phản hồi từ hệ thống',
    'Ứng dụng không thể lấy dữ liệu từ hệ thống',
    'Đã có sự cố trong quá trình tải ảnh lên',
    'Có lỗi xảy ra, vui lòng thử lại$',
    'Lỗi khi thay đổi địa chỉ mặc định',
    'Vì một vài sự cố, bạn vui lòng bấm tải lại trò chơi',
  ].join('|')})`,
)

/** Whether customers still have to choose one of several answers. */
const isChoosing = async (page: Page) =>
  (await page.getByRole('radio').first().isVisible()) &&
  (await page.getByRole('radio', { checked: true }).count()) === 0

/**
 * Presses whatever leads on after a failure: the button of an alert, "Thử lại" or "Tải lại trang" on a page, "Tiếp tục"
 * in a form.
 */
async function tryAgain(page: Page): Promise<void> {
  const alert = page.getByRole('dialog').filter({ has: page.getByText(BROKEN) })
  const closing = alert.getByRole('button', { name: /^(Đóng|ĐÓNG|OK|TẢI LẠI)$/ })
  const isAlert = await closing.last().isVisible()
  for (const way of [closing, button(page, 'Thử lại')])
    if (await way.last().isVisible()) await press(way.last())
  const isForm = await page.getByRole('textbox').first().isVisible()
  if (!isAlert && isForm && !(await isChoosing(page))) await goOn(page)
  await reload(page)
}

/**
 * What customers do, without much thought, when the app tells of a failure. On a bad day journeys go on by these, so
 * each failure has to leave a way on.
 */
const REFLEXES: [says: RegExp, react: (page: Page) => Promise<void>][] = [
  [/Tiến trình xác thực thông tin bị lỗi/, goOn],
  [/^Xác thực (đổi .* )?không thành công/, goOn],
  [/Quá trình cập nhật thông tin bị lỗi/, goOn],
  [BROKEN, tryAgain],
  [
    /Lấy mã xác thực không thành công/,
    async (page) => {
      await press(button(page, 'OK'))
      await press(resend(page))
    },
  ],
  [/Mã xác thực đã gửi vẫn còn thời hạn/, (page) => press(button(page, 'OK'))],
  [
    /Hệ thống chưa phản hồi, vui lòng thử lại\./,
    (page) => press(page.getByRole('button', { name: /^(Tìm hoá đơn|Thanh toán|Gửi yêu cầu)$/ })),
  ],
  [
    /^(Đặt lịch không thành công|Chưa rõ kết quả đặt lịch)/,
    async (page) => {
      // Whoever was too late for an hour reads this as well, and has to choose another one.
      if (await button(page, 'GỬI LẠI').isVisible()) await press(button(page, 'GỬI LẠI'))
    },
  ],
  [/Không tải được thời gian đặt lịch\./, (page) => press(button(page, 'Tải lại'))],
  [/Gián đoạn khi tải dữ liệu/, reload],
  [
    /gián đoạn xảy ra khi .* muốn đăng xuất/,
    async (page) => {
      await press(button(page, 'OK'))
      await press(button(page, 'Thoát tài khoản'))
      await press(button(page, 'Đăng xuất'))
    },
  ],
]

/** The text where customers see it. Screens that lie below may hold it too. */
const saying = (page: Page, text: string | RegExp): Locator =>
  page.getByText(text).filter({ visible: true }).first()

/** What customers read in place of a feature whose download has failed. */
export const moduleFailure = (page: Page): Locator => saying(page, 'Sự cố khi tải dữ liệu')

const ANY_OTHER = new RegExp(REFLEXES.map(([says]) => says.source).join('|'))

/**
 * All but one failure share a handler: each handler is a question to the page before every step, and a busy machine
 * answers slowly.
 */
export async function goOnAfterFailures(page: Page): Promise<void> {
  const reactToOthers = async () => {
    try {
      for (const [says, react] of REFLEXES) if (await saying(page, says).isVisible()) await react(page)
    } catch (failure) {
      // The journey may reach its end meanwhile.
      if (!/has been closed|Test ended/.test(String(failure))) throw failure
    }
  }
  await page.addLocatorHandler(saying(page, ANY_OTHER), reactToOthers, { noWaitAfter: true })
  const loadAgain = () => press(saying(page, 'Tải lại trang'))
  await page.addLocatorHandler(moduleFailure(page), loadAgain, { noWaitAfter: true })
}
