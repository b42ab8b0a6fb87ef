import { expect, type Page } from '@playwright/test'
import { signIn } from './session'
import { button, isBadDay, openForNotices, persist, scenario, soon } from './steps'
import { test } from './test'

const FILM = `${__dirname}/../backend/static/media/washer.mp4`

const field = (page: Page) => page.getByRole('textbox', { name: 'Nhập nội dung' })
const connected = (page: Page) => expect(button(page, 'Gửi')).toBeEnabled()

/** Customers come to the chat by the notice of a message. */
async function openChat(page: Page, phone: string): Promise<void> {
  await openForNotices(page)
  await scenario(page, 'staff-writes', { phone, text: 'Em chào Anh/Chị' })
  await page
    .getByRole('alert')
    .getByRole('button', { name: /Trần Thu Hà: Em chào/ })
    .click()
}

async function write(page: Page, text: string): Promise<void> {
  await connected(page)
  await field(page).fill(text)
  // Nobody types so fast: the button takes a press within 100 ms of the last one for the same.
  await page.waitForTimeout(100)
  await button(page, 'Gửi').click()
  await expect(field(page)).toHaveValue('')
}

/** What the chat shows of these texts, from above. */
const shown = (page: Page, texts: RegExp) =>
  page.getByText(texts).evaluateAll((found) =>
    found
      .map((text) => ({ top: text.getBoundingClientRect().top, text: text.textContent }))
      .sort((one, other) => one.top - other.top)
      .map(({ text }) => text),
  )

/** Stands between the chat and its server. A text of the customer gets lost when `spoil` gives true for it. */
async function spoilLine(page: Page, spoil: (hangUp: () => void, count: number) => boolean): Promise<void> {
  let count = 0
  await page.routeWebSocket(/vudiver/, (line) => {
    const server = line.connectToServer()
    const hangUp = () => void Promise.all([line.close(), server.close()])
    line.onMessage((frame) => {
      const isText = JSON.parse(String(frame)).type === 'text'
      if (isText) count += 1
      if (!isText || !spoil(hangUp, count)) server.send(frame)
    })
  })
}

const TEXTS = ['tin một', 'tin hai', 'tin ba']
const TEXT = /^tin (một|hai|ba)$/

test('what was written while the line broke arrives once and in order', async ({ page }) => {
  const { phone } = await signIn(page)
  // Two messages are lost on the way before the phone notices.
  await spoilLine(page, (hangUp, count) => {
    if (count === 3) hangUp()
    return count === 2 || count === 3
  })
  await openChat(page, phone)
  for (const text of TEXTS) await write(page, text)
  await expect(page.getByText('Đang kết nối')).toBeVisible()
  await expect(page.getByText('Đang gửi')).toHaveCount(0)
  expect(await shown(page, TEXT)).toEqual(TEXTS)
})

test('what was written arrives also when the app was closed meanwhile', async ({ page }) => {
  const { phone } = await signIn(page)
  await spoilLine(page, () => true)
  await openChat(page, phone)
  for (const text of TEXTS) await write(page, text)
  await expect(page.getByText(/Đang gửi/)).toHaveCount(TEXTS.length)

  await page.unrouteAll()
  const next = await page.context().newPage()
  await page.close()
  await openChat(next, phone)
  await expect.poll(() => shown(next, TEXT)).toEqual(TEXTS)
  await expect(next.getByText('Đang gửi')).toHaveCount(0)
})

test('the next customer of a phone finds nothing of what was written on it', async ({ page }) => {
  const { phone } = await signIn(page)
  await openChat(page, phone)
  await write(page, TEXTS[0])
  await expect(page.getByText(TEXT)).toBeVisible()

  const next = await signIn(page, { fullName: 'Lê Thị Hoa' })
  await openChat(page, next.phone)
  await connected(page)
  await expect(page.getByText('Em chào Anh/Chị').last()).toBeVisible()
  await expect(page.getByText(TEXT)).toHaveCount(0)
})

test('a first conversation begins with a topic, and another one follows when the staff has ended it', async ({
  page,
}) => {
  const { phone } = await signIn(page, { openingPoints: 0 })
  await openForNotices(page)
  const notice = { phone, title: 'Hỗ trợ', body: 'Trò chuyện', data: { destination: 'GROUP_1' } }
  await page.request.post('/dev/push', { data: notice })
  await page
    .getByRole('alert')
    .getByRole('button', { name: /Trò chuyện/ })
    .click()

  await page.getByText('Tủ lạnh, Tủ đông').click()
  const greeting = page.getByText('em có thể hỗ trợ gì ạ?')
  await expect(greeting).toHaveCount(1)
  await write(page, 'Tủ lạnh kêu to')
  await scenario(page, 'staff-closes-chat', { phone })
  await expect(button(page, 'Gửi')).toBeDisabled()
  await button(page, 'Có').click()
  await expect(greeting).toHaveCount(2)
  await write(page, 'Vẫn còn kêu')
})

test('a film that a bad line has stopped is sent again by a tap', async ({ page }) => {
  const { phone } = await signIn(page)
  await openChat(page, phone)
  await connected(page)
  await page.route('**/media/upload', (route) => route.abort(), { times: 1 })
  await button(page, 'Gửi ảnh hoặc video').click()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Chọn từ thư viện').click()
  await (await chooser).setFiles(FILM)
  const again = page.getByRole('button', { name: 'Gửi lại' })
  await persist(async () => {
    // Without a connection the film stays beside the text.
    if (await button(page, 'Xoá video').isVisible()) await button(page, 'Gửi').click(soon)
    await expect(again).toBeVisible(soon)
  })
  await persist(async () => {
    if (await again.isVisible()) await again.click()
    await expect(again).toHaveCount(0, soon)
  })
  await expect(page.getByLabel('Xem video').last()).toBeVisible()
  await expect(page.getByText(/Đang gửi/)).toHaveCount(0)
})

/** How many messages lie on the phone's disk. */
const countStored = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve, reject) => {
        const opening = indexedDB.open('vudiverDb')
        opening.onerror = () => reject(opening.error)
        opening.onsuccess = () => {
          const counting = opening.result.transaction('messages').objectStore('messages').count()
          counting.onsuccess = () => resolve(counting.result)
          opening.result.close()
        }
      }),
  )

test('a conversation of five thousand messages opens without a connection', async ({ page }) => {
  test.skip(isBadDay, "The phone's own records know no bad days.")
  // Slow, since five thousand messages arrive and are stored one by one, while five other browsers run.
  test.slow()
  const { phone } = await signIn(page)
  await scenario(page, 'long-chat', { phone })
  await openChat(page, phone)
  await expect.poll(() => countStored(page), { timeout: 30_000 }).toBeGreaterThan(5000)

  await page.routeWebSocket(/vudiver/, (line) => line.close())
  await openChat(page, phone)
  await expect(page.getByText('Em chào Anh/Chị').last()).toBeVisible()
  await expect(page.getByText('Đang kết nối')).toBeVisible()
})

test('a long conversation scrolls on to what was said long ago, and stays there while a notice is looked at', async ({
  page,
}) => {
  test.slow()
  const { phone } = await signIn(page)
  await scenario(page, 'long-chat', { phone })
  await openChat(page, phone)
  await connected(page)
  await page.mouse.move(195, 400)
  // All but the last two hundred of five thousand.
  const old = page.getByText(/^Tin nhắn số (\d{1,3}|[1-3]\d{3}|4[0-7]\d\d)$/)
  await expect(async () => {
    await page.mouse.wheel(0, -5000)
    await expect(old.first()).toBeVisible({ timeout: 100 })
  }).toPass({ intervals: [100] })

  const notice = { phone, title: 'Đơn hàng', body: 'Đã giao', data: { typeNotifyVudiver: 'HISTORY_SO' } }
  await page.request.post('/dev/push', { data: notice })
  const button = page.getByRole('alert').getByRole('button', { name: /Đã giao/ })
  await button.waitFor()
  const message = await old.first().elementHandle()
  const text = (await message?.textContent()) ?? ''
  // Pressed while the list still scrolls.
  await button.evaluate(async (button: HTMLElement, message) => {
    message?.scrollIntoView({ block: 'center' })
    await new Promise(requestAnimationFrame)
    button.click()
  }, message)
  await expect(page.getByRole('heading', { name: 'Lịch sử đơn hàng' })).toBeVisible()
  await page.goBack()
  await expect(field(page)).toBeVisible()
  await expect(page.getByText(text, { exact: true })).toBeInViewport()
})
