const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { splitScreens } = require('./scripts/bundler/splitScreens')
const { markSettings } = require('./scripts/settings')

const config = getDefaultConfig(__dirname)
splitScreens(config)

// Settings are written into the compiled modules, so modules that were compiled with others must not be used again.
config.cacheVersion = markSettings()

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

/** What the navigators import at the start and this app never draws: headers, buttons, badges, items of a tab bar. */
const UNDRAWN =
  /\/(Header(BackButton|Background|Button|StyleInterpolators|Title)?|Badge|Button|PlatformPressable|BottomTabItem)\.js$/

/** What the navigators import and this app never calls: links between screens, other ways to define them, drawers. */
const UNCALLED =
  /\/(getPathFromState|Link|useLink(Props|To)|useRoutePath|ServerContainer|create(StaticNavigation|StandardNavigationFactories)|DrawerRouter)\.js$/

/** Lists that animate by themselves, and a stand-in for animations in the library's own tests. */
const ANIMATED_LISTS = /\/Animated((Flat|Section)List|Mock)$/

/** Reads styles to check them, in development builds only. */
const CHECKER = 'postcss-value-parser'

/** Parts of react-native-svg that no drawing of the app uses. On phones they would run at the start. */
const FILTERS = /\/filters\/Fe\w+$/

const isOf = (name, { originModulePath }) => originModulePath.includes(`/node_modules/${name}/`)

/** What the app never uses, and would load before its first screen. Other packages get their own parts of these names. */
function isLeftOut(context, name, platform) {
  if (platform !== 'web') return FILTERS.test(name)
  if (isOf('@react-navigation', context))
    return GREEDY.test(context.originModulePath) || UNDRAWN.test(name) || UNCALLED.test(name)
  return (
    isOf('react-native-web', context) && (ANIMATED_LISTS.test(name) || (name === CHECKER && !context.dev))
  )
}

const ownFile = (name) => ({ type: 'sourceFile', filePath: join(__dirname, 'scripts/bundler', name) })

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  if (isLeftOut(context, name, platform)) return { type: 'empty' }
  if (platform === 'web' && name === 'color' && isOf('@react-navigation', context)) return ownFile('color.js')
  if (platform === 'web' && name === 'react-native-screens') return ownFile('screens.js')
  if (platform === 'web' && !context.dev && name === config.transformer.asyncRequireModulePath) {
    return ownFile('loadLater.js')
  }
  // react-native-quick-crypto asks for Node's buffer, which phones lack.
  const needsBuffer = name === 'buffer' && platform !== 'web'
  const wanted = needsBuffer ? '@craftzdog/react-native-buffer' : (PARTS[name] ?? name)
  return (resolve ?? context.resolveRequest)(context, wanted, platform)
}
module.exports = config
