// `npm start`: everything on one machine, from a fresh clone to the running app.
import { buildWeb, ensureInstalled, run } from './lib.mjs'

await ensureInstalled()
buildWeb()
run('tsx', ['backend/main.ts'])
