import { DefaultTheme } from '@react-navigation/native'
import { Colors } from '@/foundation/theme/colors'

/** What all navigation containers have in common. */
export const container = {
  theme: { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Colors.BACKGROUNG_APP } },
  /** Otherwise the browser's tab would be named after the screen. */
  documentTitle: { enabled: false },
  /** Screens have no web addresses. Otherwise each one that opens would work out that of the screen below it. */
  linking: { enabled: false, prefixes: [] },
}
