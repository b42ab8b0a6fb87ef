// `npm run dev`: live reload in the browser, against the same local back-end.
import { copyBrowserFiles, ensureInstalled, run } from './lib.mjs'

ensureInstalled()
copyBrowserFiles()
run('npx', ['tsx', 'watch', 'backend/main.ts'])
run('npx', ['expo', 'start', '--web', '--port', '8081'], {
  EXPO_PUBLIC_DEV_ORIGIN: `http://127.0.0.1:${process.env.PORT ?? 8787}`,
})
