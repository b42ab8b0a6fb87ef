import { Colors } from './colors'
import { Mixins } from './mixins'
import { Spacing } from './spacing'
import { Typography } from './typography'

export const theme = { Colors, Mixins, Spacing, Typography }

// Downloaded feature modules know what follows by name. Keep it, though nothing in the app uses it.

export { Colors, Mixins, Spacing, Typography }
