// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Of this layer, not of the app. The header of the same name carries the app's own. */
export const VERSION = '0.0.6'
