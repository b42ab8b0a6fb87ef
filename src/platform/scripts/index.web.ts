import type { RunScript } from './types'

type Run = (script: (...scope: unknown[]) => void) => void

/**
 * The page's security policy forbids to run texts as scripts, as with `eval`: that is what an attacker would try. It
 * allows scripts at object addresses ("blob:…"), which only the app's own code can make.
 */
export const runScript: RunScript = (text, scope) =>
  new Promise((resolve, reject) => {
    const element = document.createElement('script') as HTMLScriptElement & { run: Run }
    const source = `document.currentScript.run(function(${Object.keys(scope)}){${text}\n})`
    const address = URL.createObjectURL(new Blob([source], { type: 'text/javascript' }))

    element.run = (script) => {
      try {
        script(...Object.values(scope))
        resolve()
      } catch (error) {
        reject(error)
      }
    }
    const end = () => {
      URL.revokeObjectURL(address)
      element.remove()
      // Has no effect when the script has run: the promise is settled by then.
      reject(new Error('The browser could not read the script.'))
    }
    element.onload = end
    element.onerror = end
    element.src = address
    document.head.append(element)
  })
