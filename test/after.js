// All tests are online, unless they say otherwise.
jest.mock('@/platform/reachability', () => ({
  reachability: {
    configure: () => {},
    fetch: async () => ({ isConnected: true, isInternetReachable: true, type: 'wifi' }),
    subscribe: () => () => {},
  },
}))

if (typeof window !== 'undefined') {
  // Pictures are there at once, and don't change a screen that a test looks at.
  require('../src/foundation/pictures/art/later')
  // What a test waits for may first load a client, or be asked for again after a pause.
  require('@testing-library/dom').configure({ asyncUtilTimeout: 10_000 })
}

// What React or react-native-web complains of fails the test: text loose in a View crashes a phone, not a browser.
const real = console.error
let errors = []

beforeEach(() => {
  errors = []
  console.error = (...args) => {
    errors.push(args.map(String).join(' '))
    real(...args)
  }
})

afterEach(() => {
  console.error = real
  if (errors.length) throw new Error(`console.error was called:\n${errors.join('\n')}`)
})
