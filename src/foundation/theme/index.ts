import { Colors } from './colors'
import { Mixins } from './mixins'
import { Spacing } from './spacing'
import { Typography } from './typography'

export const theme = { Colors, Mixins, Spacing, Typography }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { Colors, Mixins, Spacing, Typography }
