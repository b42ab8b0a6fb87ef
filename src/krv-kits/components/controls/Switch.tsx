import { Switch as PlatformSwitch, type SwitchProps } from 'react-native'
import { Colors } from '@/foundation/theme/colors'

/** Without this, browsers draw the thumb in a colour of their own while the switch is on. */
const inBrowsers: object = { activeThumbColor: Colors.WHITE }

/** The system's own switch. It takes effect at once. */
export const Switch = (props: SwitchProps) => (
  <PlatformSwitch
    trackColor={{ false: Colors.NEUTRALS_GRAY_7, true: Colors.PRIMARY }}
    thumbColor={Colors.WHITE}
    {...inBrowsers}
    {...props}
  />
)
