// `npm run dev`: live reload in the browser, against the same local back-end.
import { createServer } from 'node:net'
import { copyBrowserFiles, ensureInstalled, run } from './lib.mjs'

/** The first free port from this one on: another project may have it, or `npm start`. */
const findPort = (port, host) =>
  new Promise((resolve) => {
    const trial = createServer()
    trial.once('error', () => resolve(findPort(port + 1, host)))
    trial.listen(port, host, () => trial.close(() => resolve(port)))
  })

await ensureInstalled()
copyBrowserFiles()
const port = await findPort(8081)
const backEndPort = await findPort(Number(process.env.PORT ?? 8787), '127.0.0.1')
run('tsx', ['watch', 'backend/main.ts'], {
  APP_ADDRESS: `http://localhost:${port}`,
  PORT: String(backEndPort),
})
run('expo', ['start', '--web', '--port', String(port)], {
  EXPO_PUBLIC_DEV_ORIGIN: `http://127.0.0.1:${backEndPort}`,
  // It would advise to change versions that are chosen here.
  EXPO_NO_DEPENDENCY_VALIDATION: '1',
})
