import type { Page } from '@playwright/test'
import { signIn } from './session'
import { button, isBadDay, persist, scenario, soon } from './steps'
import { expect, test } from './test'

test.use({ permissions: ['microphone'] })
// One after the other: hotlines ring at the page /dev that was opened last.
test.describe.configure({ mode: 'default' })

/** Keeps the connections of a page, to hear what comes through them. */
const keepPeers = (page: Page) =>
  page.addInitScript(() => {
    const peers: RTCPeerConnection[] = []
    const Kept = class extends RTCPeerConnection {
      constructor(configuration?: RTCConfiguration) {
        super(configuration)
        peers.push(this)
      }
    }
    Object.assign(window, { peers, RTCPeerConnection: Kept })
  })

/** How much sound the newest connection has brought so far, as loud as it was played. */
const heard = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const peer = (window as unknown as Kept).peers.at(-1)
    const reports = [...((await peer?.getStats()) ?? new Map()).values()]
    return reports.find(({ type }) => type === 'inbound-rtp')?.totalAudioEnergy ?? 0
  })

/** The microphones of this browser beep once a second. */
async function expectTalk(...pages: Page[]): Promise<void> {
  for (const page of pages) {
    const before = await heard(page)
    await expect.poll(() => heard(page)).toBeGreaterThan(before + 0.01)
  }
}

type Kept = { peers: RTCPeerConnection[] }

/** Names the way through the network that this page offers for the call, once the other side has confirmed it. */
const wayOf = (page: Page) =>
  page.evaluate(() => {
    const { currentLocalDescription } = (window as unknown as Kept).peers.at(-1) as RTCPeerConnection
    return /ice-ufrag:(.*)/.exec(currentLocalDescription?.sdp ?? '')?.[1]
  })

/**
 * Makes the connection report what it reports when a phone leaves its Wi-Fi. Gives the name of the way that it had
 * before.
 */
async function changeNetwork(page: Page): Promise<string | undefined> {
  const way = await wayOf(page)
  await page.evaluate(() => {
    const peer = (window as unknown as Kept).peers.at(-1) as RTCPeerConnection
    Object.defineProperty(peer, 'connectionState', { value: 'disconnected', configurable: true })
    peer.dispatchEvent(new Event('connectionstatechange'))
    Reflect.deleteProperty(peer, 'connectionState')
  })
  return way
}

/** The customer's phone, maybe in a named situation, and beside it the page that plays the call centre. */
async function openBoth(page: Page, situation?: string) {
  await keepPeers(page)
  const { phone } = await signIn(page)
  if (situation) await scenario(page, situation, { phone })
  const isConnected = page.waitForEvent('websocket')
  await page.goto('/')
  await isConnected
  const centre = await page.context().newPage()
  await keepPeers(centre)
  await centre.goto('/dev')
  await centre.getByLabel('Customer').selectOption(phone)
  return { phone, centre }
}

const ringing = (page: Page) => page.getByRole('dialog').filter({ hasText: 'Tổng đài Zelvano' })

/** While the line to the gateway is gone, the other side would learn of it only after a minute. */
async function hangUp(page: Page): Promise<void> {
  await expect(page.getByText('Đang trò chuyện')).toBeVisible()
  await button(page, 'Kết thúc').click()
}

async function expectHome(page: Page): Promise<void> {
  await expect(ringing(page)).toBeHidden()
  await expect(page.getByTestId('till-code')).toBeVisible()
}

test('both sides of a call hear each other, also after the line was lost, until one hangs up', async ({
  page,
}) => {
  const { phone, centre } = await openBoth(page)
  const talks = page.getByText('Đang trò chuyện')
  await button(centre, 'Call the customer').click()
  await button(page, 'Chấp nhận').click()
  await expect(talks).toBeVisible()
  await expectTalk(page, centre)

  await scenario(page, 'lost-call-line', { phone })
  await expect(page.getByText('Đang kết nối lại…')).toBeVisible()
  await expect(talks).toBeVisible()
  await expectTalk(page, centre)

  const before = await changeNetwork(page)
  await expect.poll(() => wayOf(page)).not.toBe(before)
  await expect(talks).toBeVisible()
  await expectTalk(page, centre)
  await hangUp(page)
  await expect(centre.getByText('The customer hangs up.')).toBeVisible()
  await expectHome(page)

  await button(centre, 'Call the customer').click()
  await button(page, 'Chấp nhận').click()
  await expectTalk(page, centre)
  await button(centre, 'Hang up').click()
  await expect(page.getByText('Cuộc gọi đã kết thúc')).toBeVisible()
  await expectHome(page)
})

test('a call rings over all that is open until the customer declines, the caller gives up, or its time is over', async ({
  page,
}) => {
  const { centre } = await openBoth(page, 'home-popups')
  if (!isBadDay) await expect(page.getByText(/ưu đãi ĐẶC BIỆT/)).toBeVisible()
  const call = button(centre, 'Call the customer')
  await call.click()
  await button(page, 'Từ chối').click()
  await expect(centre.getByText('The customer declines.')).toBeVisible()
  await expectHome(page)

  await call.click()
  await expect(ringing(page)).toBeVisible()
  await button(centre, 'Hang up').click()
  await expectHome(page)

  await centre.getByLabel('Rings for so many seconds').fill('5')
  // A phone whose line is gone just then may hear of it too late.
  await persist(async () => {
    await call.click(soon)
    await expect(ringing(page)).toBeVisible(soon)
  })
  await expect(centre.getByText('Nobody answers.')).toBeVisible()
  await expectHome(page)
})

test('a call leaves a half-written form as it was, and rings no longer on other pages once it is answered', async ({
  page,
}) => {
  test.skip(isBadDay, 'A page whose line is gone just then does not ring.')
  const { centre } = await openBoth(page)
  const other = await page.context().newPage()
  const isConnected = other.waitForEvent('websocket')
  await other.goto('/')
  await isConnected
  await page.getByText('Tài khoản', { exact: true }).click()
  await button(page, 'Thông tin cá nhân').click()
  const name = page.getByRole('textbox', { name: 'Họ và tên' })
  await name.fill('Trần Bảo L')

  await button(centre, 'Call the customer').click()
  await expect(ringing(other)).toBeVisible()
  await button(page, 'Chấp nhận').click()
  await expect(ringing(other)).toBeHidden()
  await expect(page.getByText('Đang trò chuyện')).toBeVisible()
  await expectTalk(page, centre)
  await hangUp(page)
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(name).toHaveValue('Trần Bảo L')
})

test('whoever answers without a microphone learns why nobody hears them, and the caller waits no longer', async ({
  page,
}) => {
  const { centre } = await openBoth(page)
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'))
  })
  await button(centre, 'Call the customer').click()
  await button(page, 'Chấp nhận').click()
  await expect(page.getByText('Vui lòng cấp quyền Microphone')).toBeVisible()
  await expect(centre.getByText('The customer declines.')).toBeVisible()
  await expectHome(page)
})

test('a link calls nobody without asking', async ({ page }) => {
  await openBoth(page)
  await page.goto('/notifyhotlinecall/18000001/8')
  await expect(page.getByText(/có muốn gọi đến số 18000001 không/)).toBeVisible()
  await button(page, 'Để sau').click()
  await expectHome(page)
})

test('the customer calls a hotline, and the call goes on while they look at something else', async ({
  page,
}) => {
  const { phone, centre } = await openBoth(page)
  await page.getByText('Tài khoản', { exact: true }).click()
  await button(page, 'Cuộc gọi hỗ trợ').click()
  await page.getByRole('button', { name: 'Kết nối đến tổng đài viên' }).click()
  await page.getByText('18000002').click()
  await expect(page.getByText('Đang đổ chuông…')).toBeVisible()
  await button(centre, 'Answer').click()
  await expect(page.getByText('Đang trò chuyện')).toBeVisible()
  await scenario(page, 'lost-call-line', { phone })
  await expect(page.getByText('Đang kết nối lại…')).toBeVisible()
  await expect(page.getByText('Đang trò chuyện')).toBeVisible()
  await expectTalk(page, centre)
  await button(page, 'Bàn phím').click()
  await button(page, '5').click()
  await expect(centre.getByText('The customer presses 5.')).toBeVisible()

  await page.request.post('/dev/push', { data: { phone, example: 'Ví quà tặng' } })
  const notice = page.getByRole('alert').filter({ hasText: 'Bạn có quà sắp hết hạn.' })
  await notice.getByRole('button').first().click()
  await expect(page.getByText('Đang trò chuyện')).toBeHidden()
  await expectTalk(page, centre)
  await page.goBack()
  await expect(page.getByText('Đang trò chuyện')).toBeVisible()
  await expectTalk(page, centre)
  await hangUp(page)
  await expect(centre.getByText('The customer hangs up.')).toBeVisible()
  await expect(page.getByText(/^Cuộc gọi đi/)).toBeVisible()
})

test('a call whose screen cannot be loaded keeps nobody from the app', async ({ page }) => {
  test.skip(isBadDay, 'On such a day customers load the screen again at once.')
  const { centre } = await openBoth(page)
  await scenario(page, 'cut-modules', { module: 'CallCenter' })
  await button(centre, 'Call the customer').click()
  await button(page, 'Chấp nhận').click()
  await expect(page.getByText('Sự cố khi tải dữ liệu')).toBeVisible()
  await button(page, 'Quay lại').click()
  await expectHome(page)
  await scenario(page, 'new-modules', { module: 'CallCenter' })
})
