// `npm run dev`: live reload in the browser, against the same local back-end.
import { createServer } from 'node:net'
import { copyBrowserFiles, ensureInstalled, run } from './lib.mjs'

/** Every React Native project wants the port 8081, and another one may have it. */
const findPort = (port) =>
  new Promise((resolve) => {
    const trial = createServer()
    trial.once('error', () => resolve(findPort(port + 1)))
    trial.listen(port, () => trial.close(() => resolve(port)))
  })

ensureInstalled()
copyBrowserFiles()
const port = await findPort(8081)
run('tsx', ['watch', 'backend/main.ts'], { APP_ADDRESS: `http://localhost:${port}` })
run('expo', ['start', '--web', '--port', String(port)], {
  EXPO_PUBLIC_DEV_ORIGIN: `http://127.0.0.1:${process.env.PORT ?? 8787}`,
  // It would advise to change versions that are chosen here.
  EXPO_NO_DEPENDENCY_VALIDATION: '1',
})
