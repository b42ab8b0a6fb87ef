process.env.EXPO_OS = 'web'
globalThis.__DEV__ = true

if (typeof window !== 'undefined') {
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
