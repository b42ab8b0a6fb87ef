import { XButton } from '@krv-kits/components'
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'

type Props = Omit<ComponentProps<typeof XButton>, 'buttonStyle' | 'textStyle'>

/** The kit's button with the look of the app's own buttons, since customers see both one after the other. */
export const MainButton = (props: Props) => (
  <XButton {...props} buttonStyle={styles.button} textStyle={styles.caption} />
)

const styles = StyleSheet.create({
  button: { borderRadius: radius.large },
  caption: { color: ink.onBrand, fontSize: 16, fontWeight: '600' },
})
