// Downloaded feature modules know what follows by name. Keep it, though nothing in the app uses it.

/** Of this layer, not of the app. The header of the same name carries the app's own. */
export const VERSION = '0.0.6'
