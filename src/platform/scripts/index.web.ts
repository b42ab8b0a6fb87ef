import type { RunScript } from './types'

type Run = (script: (...scope: unknown[]) => void) => void

/**
 * The page forbids scripts that are made of text, which is what a page that was tampered with would try. It allows those
 * at object addresses: only the app's own code can make such an address.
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
      // Nothing happens when it has run.
      reject(new Error('The browser could not read the script.'))
    }
    element.onload = end
    element.onerror = end
    element.src = address
    document.head.append(element)
  })
