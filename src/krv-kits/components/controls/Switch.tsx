import { Switch as PlatformSwitch, type SwitchProps } from 'react-native'
import { Colors } from '@/foundation/theme/colors'

/** Browsers have a colour of their own for the thumb that is on. */
const inBrowsers: object = { activeThumbColor: Colors.WHITE }

/** On or off, at once, as the system draws it. */
export const Switch = (props: SwitchProps) => (
  <PlatformSwitch
    trackColor={{ false: Colors.NEUTRALS_GRAY_7, true: Colors.PRIMARY }}
    thumbColor={Colors.WHITE}
    {...inBrowsers}
    {...props}
  />
)
