import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { Colors } from '@/foundation/theme/colors'

/** The colour of the season, for letters and buttons. */
export const SEASON_BLUE = '#0061D2'

export const ChristmasButton = ({ containerStyle, ...props }: ComponentProps<typeof VudiverButton>) => (
  <VudiverButton
    {...props}
    textStyle={styles.text}
    containerStyle={[styles.button, props.disabled && styles.resting, containerStyle]}
  />
)

const styles = StyleSheet.create({
  button: { minHeight: 52, borderColor: SEASON_BLUE, backgroundColor: SEASON_BLUE },
  resting: { opacity: 0.75 },
  text: { color: Colors.WHITE },
})
