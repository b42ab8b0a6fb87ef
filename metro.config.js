const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
config.resolver.assetExts.push('lottie', 'woff2')
const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  // react-native-quick-crypto asks for Node's buffer, which phones lack.
  const wanted = name === 'buffer' && platform !== 'web' ? '@craftzdog/react-native-buffer' : name
  return (resolve ?? context.resolveRequest)(context, wanted, platform)
}
module.exports = config
