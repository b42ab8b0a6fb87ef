// swc for nearly everything; Babel (slow) only for reanimated's worklets and React Native's Flow files.
const swc = require('@swc/jest').createTransformer({
  jsc: {
    target: 'es2022',
    parser: { syntax: 'typescript', tsx: true },
    transform: { react: { runtime: 'automatic' } },
  },
  module: { type: 'commonjs' },
  sourceMaps: true,
})
const babel = require('babel-jest').default.createTransformer({
  babelrc: false,
  configFile: false,
  presets: ['babel-preset-expo'],
  caller: { name: 'metro', bundler: 'jest', platform: 'web' },
})

const needsBabel = (code, file) =>
  file.includes('/node_modules/')
    ? /node_modules\/(react-native|@react-native)\//.test(file)
    : /react-native-reanimated|['"]worklet['"]/.test(code)
const pick = (code, file) => (needsBabel(code, file) ? babel : swc)

module.exports = {
  getCacheKey: (code, file, options) => pick(code, file).getCacheKey(code, file, options),
  process: (code, file, options) => pick(code, file).process(code, file, options),
}
