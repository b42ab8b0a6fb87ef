// `npx tsx scripts/phone/start.ts android` (or ios): builds the app for phones and uses it without one. The real
// script runs in an engine as bare as the phone's, on top of `device.js`, and does at the local back-end what customers
// do: what only phones lack shows here, and in no browser.
import { execFileSync } from 'node:child_process'
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { createContext, runInContext } from 'node:vm'
import { gunzipSync } from 'node:zlib'
import { createServer } from '../../backend/server'

const platform = process.argv[2] === 'ios' ? 'ios' : 'android'
const root = join(__dirname, '..', '..')
const output = join(root, '.cache', platform)
const run = (command: string, args: string[]) => execFileSync(command, args, { cwd: root, stdio: 'inherit' })

function build(): string {
  const options = ['--platform', platform, '--output-dir', output, '--no-bytecode', '--no-minify']
  run('npx', ['expo', 'export', ...options])
  const folder = join(output, '_expo', 'static', 'js', platform)
  const script = join(folder, readdirSync(folder).find((name) => name.endsWith('.js')) ?? '')
  // Phones get the script as bytecode. The compiler refuses what their engine can't read.
  // Optimising would take it longer than all else here.
  const compilers = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' } as Record<string, string>
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', compilers[process.platform], 'hermesc')
  run(compiler, ['-w', '-O0', '-emit-binary', '-out', join(output, 'app.hbc'), script])
  return readFileSync(script, 'utf8')
}

/** About 1,150 run today. When modules didn't wait for their first use, 2,030 did. */
const MOST_MODULES = 1400

type Screen = {
  modules: { all: number; run: number }
  start(): void
  text(): string
  /** Whether there is this text or label. */
  shows(wanted: string): boolean
  names(): string[]
  open(name: string): void
  layOut(): boolean
  press(wanted: string): boolean
  type(text: string): void
  receive(data: Record<string, string>): void
}

/** Part of a form. Files have an address in place of the text. */
type Part = { fieldName: string; string?: string; name?: string }

async function pack(body?: string | Part[]): Promise<{ payload?: string | Buffer; type?: string }> {
  if (!Array.isArray(body)) return { payload: body }
  const form = new FormData()
  for (const { fieldName, string, name } of body) {
    if (string === undefined) form.append(fieldName, new Blob(['a photo']), name)
    else form.append(fieldName, string)
  }
  const packed = new Response(form)
  return { payload: Buffer.from(await packed.arrayBuffer()), type: packed.headers.get('content-type') ?? '' }
}

let doing = 'The app starts'

function fail(error: unknown): void {
  console.error(`This failed: ${doing}.\n${(error as Error)?.stack ?? error}`)
  process.exit(1)
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** In ms: other work keeps the machine busy. */
const LONGEST_WAIT = 40_000
/** In ms. A second press would send a form twice: here no loader keeps it from the button. */
const ACTS_AGAIN_AFTER = 5000

/** Acts until the screen shows the text. `act` gives false when there is nothing to press yet. */
async function reach(text: string, screen: Screen, act: () => unknown): Promise<void> {
  const started = Date.now()
  for (let again = 0; !screen.shows(text); await pause(50)) {
    if (Date.now() > started + LONGEST_WAIT)
      throw new Error(`"${text}" never came. The screen shows: ${screen.text().slice(-1500)}`)
    if (Date.now() > again && act() !== false) again = Date.now() + ACTS_AGAIN_AFTER
  }
}

/** What the customer presses, and what then has to come. */
type Journey = Record<string, string>

const journeys: Record<string, Journey> = {
  'accepts points that have waited': {
    'XEM TẤT CẢ': 'Chọn tất cả',
    'ĐỒNG Ý': 'vừa tích thành công',
  },
  'books a cleaning with a photo, and cancels it': {
    'Dịch vụ\ntiện ích': 'Vệ sinh máy lạnh',
    'Vệ sinh máy lạnh': 'cần vệ sinh thiết bị gì?',
    'Máy lạnh': 'Vệ sinh máy lạnh treo tường',
    'Thêm Vệ sinh máy lạnh treo tường': 'Bớt Vệ sinh máy lạnh treo tường',
    'Tiếp tục': 'Danh sách dịch vụ đã chọn',
    'tải ảnh lên': 'Xoá ảnh',
    'Đặt lịch': 'Đặt lịch thành công',
    'HỦY ĐƠN HÀNG': 'Lý do huỷ đơn',
    GỬI: 'Huỷ đơn thành công',
  },
  'asks for a repair in a feature module': {
    'Bảo hành,\nbảo dưỡng': 'Máy lọc nước',
    'Danh sách sản phẩm': 'Tai nghe chụp tai Sora',
    'Tai nghe chụp tai Sora': 'Sản phẩm gặp vấn đề gì?',
    'Thêm ảnh': 'Xoá ảnh',
  },
}

/** These screens can't open by themselves: they show what the screen before hands them. */
const SHOW_WHAT_IS_GIVEN = ['RewardUnit', 'PhysicGiftOrder', 'MapCampaign']

async function main(): Promise<void> {
  const script = build()
  const backEnd = createServer()
  const host = {
    platform,
    setTimeout: (act: () => void, ms?: number) => Number(setTimeout(act, ms)),
    setInterval: (act: () => void, ms?: number) => Number(setInterval(act, ms)),
    clearTimeout: (id?: number) => clearTimeout(id),
    clearInterval: (id?: number) => clearInterval(id),
    now: () => performance.now(),
    btoa,
    atob,
    versionOf: (name: string) => require(`${name}/package.json`).version,
    encode: (text: string) => [...new TextEncoder().encode(text)],
    fail,
    send: async (method: string, url: string, headers: Record<string, string>, body?: string | Part[]) => {
      const { payload, type } = await pack(body)
      if (type) headers['content-type'] = type
      const reply = await backEnd.inject({ method: method as 'GET', url, headers, payload })
      const isPacked = reply.headers['content-encoding'] === 'gzip'
      return { status: reply.statusCode, text: String(isPacked ? gunzipSync(reply.rawPayload) : reply.body) }
    },
  }
  const phone = createContext({ host })
  runInContext(readFileSync(join(__dirname, 'device.js'), 'utf8'), phone, { filename: 'device.js' })
  runInContext(script, phone, { filename: 'app.js' })
  const { screen } = phone as { screen: Screen }

  // The phone asks for the app at once, not when the app finds the time.
  screen.start()
  await reach('Bắt đầu sử dụng', screen, screen.layOut)
  const { all, run: needed } = screen.modules
  console.log(`${needed} of ${all} modules have run before the first screen.`)
  if (needed > MOST_MODULES) throw new Error(`That is too much: the most is ${MOST_MODULES}.`)
  screen.press('checkbox')
  await pause(500)
  await reach('Nhập số điện thoại', screen, () => screen.press('Bắt đầu sử dụng'))
  screen.type('0901234567')
  await reach('Mật khẩu', screen, () => screen.press('Tiếp tục'))
  screen.type('Zelvano1')
  await reach('1.234.567', screen, () => screen.press('Tiếp tục'))

  await backEnd.inject({ method: 'POST', url: '/dev/scenario/saved-addresses', payload: {} })
  for (const [name, steps] of Object.entries(journeys)) {
    doing = `The customer ${name}`
    for (const [button, text] of Object.entries(steps)) await reach(text, screen, () => screen.press(button))
    console.log(`${doing}.`)
    screen.open('Main')
    await pause(500)
  }
  const names = screen.names().filter((name) => !SHOW_WHAT_IS_GIVEN.includes(name))
  for (const name of names) {
    doing = `The screen ${name} opens`
    screen.open(name)
    await pause(150)
    screen.open('Main')
  }
  doing = 'A call rings and is answered'
  if (platform === 'android') {
    const call = { TYPE_CALL: 'AUDIO_CALL', TYPE_NOTIFY: 'INCOMING_CALL', CALLER_FULLNAME: 'Tổng đài' }
    const custom_notification = JSON.stringify({ timeSend: Date.now() })
    await reach('Cuộc gọi đến', screen, () =>
      screen.receive({ ...call, ttl_popup: '60', custom_notification }),
    )
    await reach('Kết thúc', screen, () => screen.press('Chấp nhận'))
  }
  console.log(`The ${platform} app starts, signs in and opens ${names.length} screens.`)
  process.exit(0)
}

process.on('unhandledRejection', fail)
void main()
