const { createHash } = require('node:crypto')
const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { splitScreens } = require('./scripts/bundler/splitScreens')

const config = getDefaultConfig(__dirname)
splitScreens(config)

// Settings are written into the compiled modules, so modules that were compiled with others must not be used again.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = createHash('md5').update(JSON.stringify(settings.sort())).digest('hex')

config.resolver.assetExts.push('lottie', 'woff2')

// On phones a module runs when it is first used, not when the app starts. Browsers would be slower for it: they compile
// what runs often, and there each use looks its module up again.
config.transformer.getTransformOptions = async (_entries, { dev, platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: !dev && platform !== 'web' },
})

/** The app needs only the part of `graphql` that reads and writes requests. The rest runs servers. */
const PARTS = { graphql: 'graphql/language' }

/** This file imports all of React Native, to see whether it still has a part that new versions lack. */
const GREEDY = /@react-navigation\/stack\/.*InteractionManager\.js$/

/**
 * What packages import at the start and this app never draws: animated lists, the navigators' own headers, buttons and
 * badges, and the items of their tab bar. Browsers do without.
 */
const UNDRAWN =
  /\/Animated(Flat|Section)List$|\/(Header(BackButton|Background|Button|Title)?|Badge|Button|PlatformPressable|BottomTabItem)\.js$/

/** Reads styles to check them, in development builds only. */
const CHECKER = 'postcss-value-parser'

/** Parts of react-native-svg that no drawing of the app uses. On phones they would run at the start. */
const FILTERS = /\/filters\/Fe\w+$/

const ownFile = (name) => ({ type: 'sourceFile', filePath: join(__dirname, 'scripts/bundler', name) })

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  const isLeftOut =
    platform === 'web'
      ? GREEDY.test(context.originModulePath) || UNDRAWN.test(name) || (name === CHECKER && !context.dev)
      : FILTERS.test(name)
  if (isLeftOut) return { type: 'empty' }
  if (platform === 'web' && name === 'color') return ownFile('color.js')
  if (platform === 'web' && !context.dev && name === config.transformer.asyncRequireModulePath) {
    return ownFile('loadLater.js')
  }
  // react-native-quick-crypto asks for Node's buffer, which phones lack.
  const needsBuffer = name === 'buffer' && platform !== 'web'
  const wanted = needsBuffer ? '@craftzdog/react-native-buffer' : (PARTS[name] ?? name)
  return (resolve ?? context.resolveRequest)(context, wanted, platform)
}
module.exports = config
