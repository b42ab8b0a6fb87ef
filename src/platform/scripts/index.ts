import type { RunScript } from './types'

export const runScript: RunScript = async (text, scope) => {
  new Function(...Object.keys(scope), text)(...Object.values(scope))
}
