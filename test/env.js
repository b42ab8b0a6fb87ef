// jsdom, with what every browser has and jsdom lacks taken from Node. MessageChannel and BroadcastChannel are left out:
// with them a run never ends.
const { TestEnvironment } = require('jest-environment-jsdom')

const LENT =
  'fetch Headers Request Response ReadableStream TransformStream TextEncoder TextDecoder structuredClone'.split(
    ' ',
  )

// Ends a worker at once. Else it would free its memory first; Jest waits half a second for that, and then warns of a
// leak.
process.once('beforeExit', () => process.exit())

module.exports = class extends TestEnvironment {
  async setup() {
    await super.setup()
    for (const name of LENT) this.global[name] ??= globalThis[name]
    // jsdom has a crypto object of its own without the subtle part.
    Object.defineProperty(this.global, 'crypto', { value: globalThis.crypto, configurable: true })
    // WebCrypto takes only arrays of Node's own classes, not of the page's.
    this.global.Uint8Array = Uint8Array
    this.global.ArrayBuffer = ArrayBuffer
  }
}
