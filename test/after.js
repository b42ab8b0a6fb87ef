// All tests are online, unless they say otherwise.
jest.mock('@/platform/reachability', () => ({
  reachability: {
    configure: () => {},
    fetch: async () => ({ isConnected: true, isInternetReachable: true, type: 'wifi' }),
    subscribe: () => () => {},
  },
}))

// What failed goes out again at once. The real pauses add up to two seconds for each call that keeps failing.
jest.mock('@/network/client/pause', () => ({ __esModule: true, FIRST_PAUSE: 1 }))

if (typeof window !== 'undefined') {
  // Pictures are there at once, and don't change a screen that a test looks at.
  require('../src/foundation/pictures/art/later')
  // Long, because what a test waits for may first load the GraphQL client, or be asked for again after a pause.
  require('@testing-library/dom').configure({ asyncUtilTimeout: 10_000 })
}

// A complaint of React or react-native-web fails the test. For example, a text outside of any Text component crashes
// phones, but no browser.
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
