import type { ImageStyle, StyleProp } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'

type IconProps = {
  /** Feature modules name an icon set here. It is ignored: the app draws its own icons. */
  iconSet?: string
  name: string
  size?: number
  color?: string
  style?: StyleProp<ImageStyle>
}

const OWN_NAMES: Record<string, string> = { wifi: 'ic_wifi', 'wifi-off': 'ic_wifi_off' }

export const Icon = ({ name, size = 24, color, style }: IconProps) => (
  <Picture source={OWN_NAMES[name] ?? name} size={size} color={color} style={style} />
)
