import { Colors } from './colors'
import { Mixins } from './mixins'
import { Spacing } from './spacing'
import { Typography } from './typography'

export const theme = { Colors, Mixins, Spacing, Typography }
export { Colors, Mixins, Spacing, Typography }
