// What app.json cannot say: settings that only the building machine knows.
const { existsSync } = require('node:fs')
const { join } = require('node:path')

const CODE_PUSH = '@code-push-next/react-native-code-push/expo'
const ANDROID_SERVICES = 'google-services.json'
const IOS_SERVICES = 'GoogleService-Info.plist'

module.exports = ({ config }) => {
  // Without a key the update service answers every question with an error, and the app stays as it is.
  const updates = {
    CodePushDeploymentKey: process.env.CODE_PUSH_KEY ?? 'none',
    CodePushServerURL: process.env.CODE_PUSH_SERVER ?? 'https://updates.invalid/',
  }
  const plugins = [...config.plugins, [CODE_PUSH, { android: updates, ios: updates }]]

  // Push messages, analytics and crash reports need the files of a project of one's own; without them the app
  // keeps silent. Each system is built from its own file.
  const has = (name) => existsSync(join(__dirname, name))
  const android = has(ANDROID_SERVICES) && { googleServicesFile: `./${ANDROID_SERVICES}` }
  const ios = has(IOS_SERVICES) && { googleServicesFile: `./${IOS_SERVICES}` }
  if (android || ios) plugins.push('@react-native-firebase/app', '@react-native-firebase/crashlytics')
  return {
    ...config,
    android: { ...config.android, ...android },
    ios: { ...config.ios, ...ios },
    plugins,
  }
}
