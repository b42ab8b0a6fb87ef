// The native side of a phone, as far as the app's script needs it to start and to be used. It runs in the same
// bare engine as the script, before it: only what is set here exists beside the language itself, as on a phone.
// `host` is the door to the machine underneath: timers, text encoding, the network and a word for errors.
const { host } = globalThis
delete globalThis.host
// The phone's engine doesn't have these yet.
delete globalThis.WebAssembly
for (const name of ['toSorted', 'toReversed', 'toSpliced', 'with']) delete Array.prototype[name]

const nothing = () => {}
const later = async () => {}

const subscribe = () => ({ remove: nothing })

/** An object that has every method it is asked for. Methods that aren't `known` do nothing. */
const anything = (known = {}, answer = later) =>
  new Proxy(known, {
    get(target, name) {
      if (!(name in target) && typeof name === 'string' && name !== 'then') {
        target[name] = /^on[A-Z]/.test(name) ? subscribe : answer
      }
      return target[name]
    },
  })

Object.assign(globalThis, {
  global: globalThis,
  window: globalThis,
  __DEV__: false,
  setTimeout: (run, ms, ...rest) => host.setTimeout(() => run(...rest), ms),
  clearTimeout: host.clearTimeout,
  setInterval: (run, ms, ...rest) => host.setInterval(() => run(...rest), ms),
  clearInterval: host.clearInterval,
  setImmediate: (run, ...rest) => host.setTimeout(() => run(...rest), 0),
  clearImmediate: host.clearTimeout,
  requestAnimationFrame: (run) => host.setTimeout(() => run(host.now()), 16),
  cancelAnimationFrame: host.clearTimeout,
  btoa: host.btoa,
  atob: host.atob,
  TextEncoder: class {
    encode = (text = '') => Uint8Array.from(host.encode(text))
  },
  console: anything({}, nothing),
  nativePerformanceNow: host.now,
  nativeLoggingHook: nothing,
  HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: nothing },
  RN$Bridgeless: true,
  // A screen that throws is no fatal error: the app shows its page for failures in place of it. What the packages say
  // about the gaps in this file is reported here, too.
  RN$handleException: (error, isFatal) => (isFatal || error?.name !== 'console.error') && host.fail(error),
  RN$registerExceptionListener: nothing,
  RN$hasHandledFatalException: () => false,
  RN$notifyOfFatalException: nothing,
  RN$inExceptionHandler: () => false,
})

/** How many of the script's modules there are, and have run. */
const modules = { all: 0, run: 0 }
/** What those that have run export. */
const exported = []
let define
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set: (original) => {
    define = (run, ...rest) => {
      modules.all += 1
      original(
        (...own) => {
          modules.run += 1
          exported.push(own[5])
          run(...own)
        },
        ...rest,
      )
    }
  },
})

const callable = {}
globalThis.RN$registerCallableModule = (name, load) => {
  callable[name] = load
}
const emit = (event, facts) => callable.RCTDeviceEventEmitter().emit(event, facts)

// --- Modules of React Native ---

const isIOS = host.platform === 'ios'
const size = { width: 390, height: 844, scale: 3, fontScale: 1 }
const pixels = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 }
const Dimensions = { window: size, screen: size, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels }
const constants = (values) => anything({ getConstants: () => values })

async function answer(id, method, url, headers, body) {
  try {
    const { status, text } = await host.send(method, url, headers, body?.string ?? body?.formData)
    emit('didReceiveNetworkResponse', [id, status, {}, url])
    emit('didReceiveNetworkData', [id, text])
    emit('didCompleteNetworkResponse', [id, null])
  } catch (error) {
    emit('didCompleteNetworkResponse', [id, String(error), false])
  }
}
let requests = 0

const items = new Map()

/** Moves nothing, but ends when a phone would. */
const animations = {
  startAnimatingNode: (_id, _node, { frames = [], iterations }, onEnd) => {
    if (iterations !== -1) setTimeout(() => onEnd({ finished: true }), (frames.length * 1000) / 60)
  },
}

const turboModules = {
  PlatformConstants: constants({
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    isTesting: false,
    ...(isIOS ? { osVersion: '18.1', systemName: 'iOS', interfaceIdiom: 'phone' } : { Version: 34 }),
  }),
  DeviceInfo: constants({ Dimensions }),
  SourceCode: constants({ scriptURL: 'file://app' }),
  I18nManager: constants({ isRTL: false }),
  StatusBarManager: constants({ HEIGHT: 24 }),
  SettingsManager: constants({ settings: {} }),
  AppState: constants({ initialAppState: 'active' }),
  NativeMicrotasksCxx: { queueMicrotask: (run) => Promise.resolve().then(run) },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (run) => setTimeout(run, 0),
    cancelIdleCallback: clearTimeout,
  },
  NativeAnimatedModule: anything({ ...animations }),
  NativeAnimatedTurboModule: anything({ ...animations }),
  NitroModules: { install: nothing },
  QuickBase64: {
    base64FromArrayBuffer: (buffer) => btoa(String.fromCharCode(...new Uint8Array(buffer))),
    base64ToArrayBuffer: (text) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)).buffer,
  },
  // The package of the asynchronous store looks for its native module under this name first.
  PlatformLocalStorage: {
    multiGet: (keys, end) =>
      end(
        null,
        keys.map((key) => [key, items.get(key) ?? null]),
      ),
    multiSet: (pairs, end) => {
      for (const [key, value] of pairs) items.set(key, value)
      end(null)
    },
    multiRemove: (keys, end) => {
      for (const key of keys) items.delete(key)
      end(null)
    },
    getAllKeys: (end) => end(null, [...items.keys()]),
  },
  RNCNetInfo: anything({
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: {},
    }),
  }),
  Networking: anything({
    // Android names the request itself and lists the headers; iOS takes one record and tells the number.
    sendRequest: (first, second, id, headers, body) => {
      if (!isIOS) return void answer(id, first, second, Object.fromEntries(headers), body)
      requests += 1
      second(requests)
      void answer(requests, first.method, first.url, first.headers, first.data)
    },
  }),
}
/** Modules that only other builds have, or that the script replaces by itself where they are missing. */
const ABSENT =
  /^(Expo\w+|EXDevLauncher|NativeUnimoduleProxy|BuildInfo|UIManager|Native(Performance|\w+Observer)Cxx)$/

globalThis.__turboModuleProxy = (name) => {
  if (ABSENT.test(name)) return null
  if (name === 'NativeReactNativeFeatureFlagsCxx') return anything({}, () => false)
  turboModules[name] ??= anything({ getConstants: () => ({}) })
  return turboModules[name]
}
globalThis.nativeModuleProxy = new Proxy({}, { get: (_, name) => __turboModuleProxy(name) })

// --- Modules of Expo ---

class EventEmitter {
  addListener = () => ({ remove: nothing })
  removeListener = nothing
  removeAllListeners = nothing
}
class SharedObject extends EventEmitter {
  constructor(uri) {
    super()
    this.uri = uri
  }
  validatePath = nothing
  cancel = nothing
  start = later
}
class NativeModule extends EventEmitter {}

const secrets = new Map()
let runTask = later
const expoModules = {
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
    getValueWithKeySync: (key) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
    setValueWithKeySync: (value, key) => void secrets.set(key, value),
  },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'vi-VN', textDirection: 'ltr' }] },
  ExpoApplication: { nativeApplicationVersion: '1.0.0', androidId: 'phone' },
  ExpoDevice: { modelName: 'Phone', deviceType: 1, deviceName: 'Điện thoại của tôi' },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExponentConstants: { statusBarHeight: 24, manifest: '{}' },
  ExpoTaskManager: {
    EVENT_NAME: 'task',
    addListener: (_event, run) => {
      runTask = run
      return { remove: nothing }
    },
  },
  ExponentImagePicker: {
    launchImageLibraryAsync: async () => ({
      assets: [{ uri: 'file:///cache/photo.jpg', width: 800, height: 600, mimeType: 'image/jpeg' }],
    }),
  },
  Calls: { isScreenOpen: () => false },
  FileSystem: { documentDirectory: 'file:///documents/', cacheDirectory: 'file:///cache/' },
}
const allow = async () => ({ granted: true })
const expoModule = (name) => {
  if (/^Expo(Go|Updates|Observe|AppMetrics|DevMenu\w*)$/.test(name)) return undefined
  const known = Object.assign(new NativeModule(), expoModules[name])
  expoModules[`loaded ${name}`] ??= new Proxy(known, {
    get(target, key) {
      if (!(key in target) && typeof key === 'string' && key !== 'then') {
        if (/^[A-Z]/.test(key)) target[key] = class extends SharedObject {}
        else target[key] = key.endsWith('PermissionsAsync') ? allow : later
      }
      return target[key]
    },
  })
  return expoModules[`loaded ${name}`]
}
globalThis.expo = {
  EventEmitter,
  SharedObject,
  SharedRef: class extends SharedObject {},
  NativeModule,
  modules: new Proxy({}, { get: (_, name) => expoModule(name) }),
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
}

// --- Nitro modules, and those of the animation library ---

function openStore() {
  const items = new Map()
  const typed = (type) => (key) => (typeof items.get(key) === type ? items.get(key) : undefined)
  return anything({
    set: (key, value) => void items.set(key, value),
    getString: typed('string'),
    getBoolean: typed('boolean'),
    remove: (key) => items.delete(key),
    getAllKeys: () => [...items.keys()],
  })
}
const timers = new Map()
const hybrids = {
  MMKVFactory: { createMMKV: openStore },
  Random: { randomFillSync: (buffer) => buffer },
  NitroBackgroundTimer: {
    schedule: (id, delay, kind, interval, ...rest) => {
      const run = () => rest.at(-1)(id)
      timers.set(id, kind === 'interval' ? setInterval(run, interval) : setTimeout(run, delay))
    },
    cancel: (id) => clearTimeout(timers.get(id)),
  },
}
globalThis.NitroModulesProxy = {
  version: host.versionOf('react-native-nitro-modules'),
  createHybridObject: (name) => anything({ ...hybrids[name] }, nothing),
}
globalThis.__workletsModuleProxy = anything({}, () => ({}))
globalThis.__reanimatedModuleProxy = anything({}, nothing)
Object.assign(globalThis, {
  _WORKLETS_VERSION_CPP: host.versionOf('react-native-worklets'),
  _REANIMATED_VERSION_CPP: host.versionOf('react-native-reanimated'),
  __RUNTIME_KIND: 1,
})

// --- The screen: keeps the views that the script draws, and touches them ---

let tree = []
let tell = nothing
function view(tag, name, props, handle, children = []) {
  // Not enumerable: the animation library copies all enumerable properties of a view, and through this one would copy
  // half of the app.
  return Object.defineProperty({ tag, name, props: props ?? {}, children }, 'handle', { value: handle })
}
const copy = (one, props, children) =>
  view(one.tag, one.name, { ...one.props, ...props }, one.handle, [...(children ?? [])])
globalThis.nativeFabricUIManager = anything(
  {
    createNode: (tag, name, _root, props, handle) => view(tag, name, props, handle),
    cloneNode: (one) => copy(one, {}, one.children),
    cloneNodeWithNewProps: (one, props) => copy(one, props, one.children),
    cloneNodeWithNewChildren: (one, children) => copy(one, {}, children),
    cloneNodeWithNewChildrenAndProps: (one, first, second) =>
      Array.isArray(first) ? copy(one, second, first) : copy(one, first),
    appendChild: (one, child) => void one.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot: (_root, set) => {
      tree = set
    },
    registerEventHandler: (handler) => {
      tell = handler
    },
    measure: (_one, give) => give(0, 0, 390, 844, 0, 0),
    measureInWindow: (_one, give) => give(0, 0, 390, 844),
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 2,
    unstable_getCurrentEventPriority: () => 16,
  },
  nothing,
)

const all = (views) => views.flatMap((one) => [one, ...all(one.children)])
const textOf = (one) => one.props.text ?? one.children.map(textOf).join('')
const last = (test) => all(tree).filter(test).at(-1)
const labelOf = ({ props }) => props.accessibilityLabel
/** Does nothing while no such view is on the screen. */
const fire = (one, type, facts) => one && tell(one.handle, type, { target: one.tag, ...facts })

/** What a customer sees and does. */
globalThis.screen = {
  modules,
  start: () => {
    globalThis.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1)
  },
  text: () => tree.map(textOf).join(' '),
  shows: (wanted) => screen.text().includes(wanted) || all(tree).some((one) => labelOf(one) === wanted),
  layOut: () => {
    const insets = { top: 47, bottom: 34, left: 0, right: 0 }
    const provider = last(({ name }) => name === 'RNCSafeAreaProvider')
    fire(provider, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width: 390, height: 844 } })
    return provider !== undefined
  },
  /** Touches what has this role, label or text. Gives whether there is such a thing. */
  press: (wanted) => {
    const one = last(
      (view) => view.name !== 'RCTRawText' && [view.props.role, labelOf(view), textOf(view)].includes(wanted),
    )
    const touch = (type, isDown) => {
      const finger = { identifier: 0, pageX: 5, pageY: 5, target: one?.tag, timestamp: host.now() }
      fire(one, type, { touches: isDown ? [finger] : [], changedTouches: [finger], timestamp: host.now() })
    }
    touch('topTouchStart', true)
    setTimeout(() => touch('topTouchEnd', false), 150)
    return one !== undefined
  },
  /** A message of the push service, as Android hands it to an app that is not in front. */
  receive: (data) => {
    const executionInfo = { taskName: 'PUSH_IN_BACKGROUND', eventId: '1' }
    void runTask({ data: { data, notification: null }, executionInfo })
  },
  /** The names of the screens that open above the tabs. */
  names: () => Object.keys(exported.find(({ routes }) => routes?.main).routes.main),
  open: (name) => exported.find((one) => one.navigateAndReset).navigate(name, {}),
  type: (text) => {
    const field = last(({ name }) => /TextInput/.test(name))
    fire(field, 'topChange', { text, eventCount: 1 })
  },
}
