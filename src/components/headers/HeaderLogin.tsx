import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonBack } from '@/components/buttons/ButtonBack'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'

export type HeaderLoginProps = {
  title?: string
  /** Without it the arrow goes one screen back. */
  onBackPress?: () => unknown
  /** False leaves the arrow's place empty. */
  isBack?: boolean
}

export const HeaderLogin = memo(function HeaderLogin({ title, onBackPress, isBack }: HeaderLoginProps) {
  const { top } = useInsets()
  // Windows without a status bar keep a little air above the arrow.
  return (
    <View style={{ paddingTop: Math.max(top, 12) }}>
      <ButtonBack isBack={isBack} onPress={onBackPress} />
      {title ? (
        <MyText text={title} category="bold.large.title" accessibilityRole="header" style={styles.title} />
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({ title: { color: Colors.NEUTRALS_100, marginTop: 8, textAlign: 'center' } })
