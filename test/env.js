// jsdom, with what every browser has and jsdom lacks taken from Node. MessageChannel and BroadcastChannel are left out:
// with them a run never ends.
const { TestEnvironment } = require('jest-environment-jsdom')

const LENT =
  'fetch Headers Request Response ReadableStream TransformStream TextEncoder TextDecoder structuredClone'.split(
    ' ',
  )

// Else a worker takes its memory apart before it ends. Jest waits half a second for that, and then speaks of a leak.
process.once('beforeExit', () => process.exit())

module.exports = class extends TestEnvironment {
  async setup() {
    await super.setup()
    for (const name of LENT) this.global[name] ??= globalThis[name]
    // jsdom has a crypto object of its own without the subtle part.
    Object.defineProperty(this.global, 'crypto', { value: globalThis.crypto, configurable: true })
    // WebCrypto tests its arguments with instanceof of Node's own realm.
    this.global.Uint8Array = Uint8Array
    this.global.ArrayBuffer = ArrayBuffer
  }
}
