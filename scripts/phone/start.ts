// `npx tsx scripts/phone/start.ts android` (or ios): builds the app for phones and uses it without one. The real
// script runs in an engine as bare as the phone's, on top of `device.js`, and signs in at the local back-end.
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
  const compilers = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' } as Record<string, string>
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', compilers[process.platform], 'hermesc')
  run(compiler, ['-w', '-O', '-emit-binary', '-out', join(output, 'app.hbc'), script])
  return readFileSync(script, 'utf8')
}

/** About 1,150 run today. When modules didn't wait for their first use, 2,030 did. */
const MOST_MODULES = 1400

type Screen = {
  modules: { all: number; run: number }
  start(): void
  text(): string
  layOut(): void
  press(wanted: string): void
  type(text: string): void
  receive(data: Record<string, string>): void
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** Acts, again and again while other work keeps the machine busy, until the screen shows the text. */
async function reach(text: string, screen: Screen, act: () => void): Promise<void> {
  for (let tries = 1; !screen.text().includes(text); tries++) {
    if (tries > 40) throw new Error(`"${text}" never came. The screen shows: ${screen.text()}`)
    act()
    await pause(1000)
  }
}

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
    fail: (error: unknown) => {
      console.error(error)
      process.exit(1)
    },
    send: async (method: string, url: string, headers: Record<string, string>, payload?: string) => {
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
  await reach('Nhập số điện thoại', screen, () => screen.press('Bắt đầu sử dụng'))
  screen.type('0901234567')
  await reach('Mật khẩu', screen, () => screen.press('Tiếp tục'))
  screen.type('Zelvano1')
  await reach('1.234.567', screen, () => screen.press('Tiếp tục'))
  await reach('Máy lọc nước', screen, () => screen.press('Bảo hành,\nbảo dưỡng'))
  if (platform === 'android') {
    const call = { TYPE_CALL: 'AUDIO_CALL', TYPE_NOTIFY: 'INCOMING_CALL', CALLER_FULLNAME: 'Tổng đài' }
    const custom_notification = JSON.stringify({ timeSend: Date.now() })
    await reach('Cuộc gọi đến', screen, () =>
      screen.receive({ ...call, ttl_popup: '60', custom_notification }),
    )
    await reach('Kết thúc', screen, () => screen.press('Chấp nhận'))
  }
  console.log(`The ${platform} app starts, signs in, shows the balance and runs a downloaded feature module.`)
  process.exit(0)
}

main().catch((error) => {
  console.error(error)
  process.exit(1)
})
