// What app.json cannot say: settings that only the building machine knows.
const { existsSync } = require('node:fs')
const { join } = require('node:path')
const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withStringsXml,
} = require('expo/config-plugins')

const CODE_PUSH = '@code-push-next/react-native-code-push/expo'
const ANDROID_SERVICES = 'google-services.json'
const IOS_SERVICES = 'GoogleService-Info.plist'

/**
 * The update service's own plugin leaves this key out on Android. Without it the phone would install updates without
 * checking who has signed them.
 */
const withAndroidKey = (config, CodePushPublicKey) =>
  withStringsXml(config, (xml) => {
    const item = AndroidConfig.Resources.buildResourceItem({
      name: 'CodePushPublicKey',
      value: CodePushPublicKey,
    })
    xml.modResults = AndroidConfig.Strings.setStringItem([item], xml.modResults)
    return xml
  })

/**
 * The library for the sound of calls can also record the screen. That part is left out, since app stores ask what it is
 * for.
 */
const withoutScreenRecording = (config) =>
  withAndroidManifest(config, (manifest) => {
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults)
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults)
    const service = 'com.oney.WebRTCModule.MediaProjectionService'
    app.service = [...(app.service ?? []), { $: { 'android:name': service, 'tools:node': 'remove' } }]
    return manifest
  })

/** Some makers' phones darken all apps at night. The code for the till would be black on black. */
const withoutDarkening = (config) =>
  withAndroidStyles(config, (styles) => {
    styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:forceDarkAllowed',
      value: 'false',
      targetApi: '29',
    })
    return styles
  })

/**
 * These plugins change Android and iOS, and the build of a system fails when the service's file for it is missing. So
 * only systems that have their file keep the changes.
 */
const withServices = (config, { name, systems }) => {
  const before = { android: { ...config.mods?.android }, ios: { ...config.mods?.ios } }
  const changed = require(`${name}/app.plugin`)(config)
  for (const system of ['android', 'ios']) if (!systems[system]) changed.mods[system] = before[system]
  return changed
}

/** Web links of this host open the app, as those do in which partners ask who the customer is. */
const opening = (host) => ({
  android: {
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', host }],
      },
    ],
  },
  ios: { associatedDomains: [`applinks:${host}`] },
})

module.exports = ({ config }) => {
  // Without a key the update service answers every question with an error, and the app stays as it is.
  const updates = {
    CodePushDeploymentKey: process.env.CODE_PUSH_KEY ?? 'none',
    CodePushServerURL: process.env.CODE_PUSH_SERVER ?? 'https://updates.invalid/',
  }
  // An update is installed only when it was signed with the private key that belongs to this one. Without a key no
  // update is.
  const publicKey = (process.env.CODE_PUSH_PUBLIC_KEY ?? 'none').replace(/-----[A-Z ]+-----|\s/g, '')
  const infoPlist = {
    ...config.ios.infoPlist,
    CodePushPublicKey: publicKey,
    // With these iPhones find out whether the store has a newer version.
    AppStoreID: process.env.APP_STORE_ID ?? '',
    AppStoreCountry: 'vn',
  }
  const plugins = [
    ...config.plugins,
    [CODE_PUSH, { android: updates, ios: updates }],
    [withAndroidKey, publicKey],
    withoutScreenRecording,
    withoutDarkening,
  ]

  // Push messages, analytics and crash reports need the files of a project of one's own; without them the app
  // keeps silent. Each system is built from its own file.
  const has = (name) => existsSync(join(__dirname, name))
  const android = has(ANDROID_SERVICES) && { googleServicesFile: `./${ANDROID_SERVICES}` }
  const ios = has(IOS_SERVICES) && { googleServicesFile: `./${IOS_SERVICES}` }
  for (const name of ['@react-native-firebase/app', '@react-native-firebase/crashlytics'])
    plugins.push([withServices, { name, systems: { android, ios } }])
  const links = process.env.LINK_HOST ? opening(process.env.LINK_HOST) : {}
  return {
    ...config,
    android: { ...config.android, ...android, ...links.android },
    ios: { ...config.ios, ...ios, ...links.ios, infoPlist },
    plugins,
  }
}
