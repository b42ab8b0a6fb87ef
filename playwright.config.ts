import { spawnSync } from 'node:child_process'
import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'

const find = 'command -v chromium-headless-shell || command -v chromium'
/** `BAD_DAY=<seed> npx playwright test` runs the journeys while much goes wrong, the same with the same seed. */
const isBadDay = Boolean(process.env.BAD_DAY)
const port = Number(process.env.E2E_PORT ?? (isBadDay ? 4174 : 4173))

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'e2e/out',
  fullyParallel: true,
  // On a small machine six browsers would slow each other down until journeys run out of their time.
  workers: Math.min(6, availableParallelism() + 1),
  timeout: isBadDay ? 100_000 : 60_000,
  // Browsers run beside whatever else the machine does: the first document then takes longer than the usual 5 s.
  expect: { timeout: isBadDay ? 25_000 : 15_000 },
  // A journey that passes only at the second try is reported as flaky. On a bad day it fails: the same goes wrong
  // again.
  retries: isBadDay ? 0 : 1,
  reporter: 'list',
  use: {
    baseURL: `http://127.0.0.1:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
    contextOptions: { reducedMotion: 'reduce' },
    trace: 'off',
    screenshot: 'only-on-failure',
    launchOptions: {
      // Without one of the system's, Playwright takes its own.
      executablePath: spawnSync('sh', ['-c', find], { encoding: 'utf8' }).stdout.trim() || undefined,
      args: [
        '--disable-quic',
        '--no-first-run',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1',
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
    },
  },
  webServer: { command: 'npx tsx backend/main.ts', port, env: { PORT: String(port) }, stdout: 'ignore' },
})
