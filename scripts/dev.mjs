// `npm run dev`: live reload in the browser, against the same local back-end.
import { copyBrowserFiles, ensureInstalled, run } from './lib.mjs'

ensureInstalled()
copyBrowserFiles()
run('tsx', ['watch', 'backend/main.ts'], { APP_ADDRESS: 'http://localhost:8081' })
run('expo', ['start', '--web', '--port', '8081'], {
  EXPO_PUBLIC_DEV_ORIGIN: `http://127.0.0.1:${process.env.PORT ?? 8787}`,
})
