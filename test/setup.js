process.env.EXPO_OS = 'web'
globalThis.__DEV__ = true

if (typeof window !== 'undefined') {
  // Without a log service the app sends no log lines.
  process.env.EXPO_PUBLIC_LOG_SERVICE_HOST = ''

  const none = () => {}
  window.matchMedia ??= (media) => ({
    matches: false,
    media,
    addEventListener: none,
    removeEventListener: none,
    addListener: none,
    removeListener: none,
  })
  window.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  }
}
