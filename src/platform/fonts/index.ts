import type { RegisterFonts } from './types'

/** Phones carry the faces inside the app package: see the expo-font plugin in app.json. */
export const registerFonts: RegisterFonts = () => {}
