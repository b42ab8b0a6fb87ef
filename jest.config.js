// Unit and component tests run the browser forms. `npx jest`, `npx jest --watch`, `npx jest text`.
const { loadSettings } = require('./scripts/settings')

process.env.TZ = 'UTC' // for the workers too; in setupFiles it comes too late
loadSettings(__dirname, ['.env'])

const untranspiled = [
  'react-native',
  '@react-native',
  'expo',
  '@expo',
  '@react-navigation',
  'standard-navigation',
  '@gorhom',
  '@noble',
  'lottie-react-native',
  '@lottiefiles',
  'barcode-detector',
  'zxing-wasm',
]

module.exports = {
  testEnvironment: '<rootDir>/test/env.js',
  setupFiles: ['<rootDir>/test/setup.js'],
  setupFilesAfterEnv: ['<rootDir>/test/after.js'],
  testTimeout: 30_000, // the first test of a file also loads what it draws, which takes long on a busy machine
  clearMocks: true,
  restoreMocks: true,
  testMatch: ['<rootDir>/{src,backend,scripts,modules}/**/*.test.ts?(x)'],
  moduleFileExtensions: [
    'web.tsx',
    'web.ts',
    'web.jsx',
    'web.js',
    'tsx',
    'ts',
    'jsx',
    'js',
    'mjs',
    'cjs',
    'json',
  ],
  moduleNameMapper: { '^react-native$': 'react-native-web', '^@/(.*)$': '<rootDir>/src/$1' },
  transform: {
    '\\.(png|jpe?g|gif|webp|svg|ttf|otf|woff2|mp4|mp3|db|html|lottie)$': '<rootDir>/test/asset.js',
    '\\.m?[jt]sx?$': '<rootDir>/test/transform.js',
  },
  transformIgnorePatterns: [`/node_modules/(?!(${untranspiled.join('|')}))`],
}
