// `npm run dev`: live reload in the browser, against the same local back-end.
import { copyBrowserFiles, ensureInstalled, findPort, run } from './lib.mjs'

await ensureInstalled()
copyBrowserFiles()
const port = await findPort(8081)
const backEndPort = await findPort(Number(process.env.PORT ?? 8787))
run('tsx', ['watch', 'backend/main.ts'], {
  APP_ADDRESS: `http://localhost:${port}`,
  PORT: String(backEndPort),
})
run('expo', ['start', '--web', '--port', String(port)], {
  EXPO_PUBLIC_DEV_ORIGIN: `http://127.0.0.1:${backEndPort}`,
  // It would advise to change versions that are chosen here.
  EXPO_NO_DEPENDENCY_VALIDATION: '1',
})
