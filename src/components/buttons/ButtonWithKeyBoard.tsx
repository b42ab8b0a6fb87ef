import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { Button, type ButtonProps } from './Button'

type ButtonWithKeyBoardProps = Pick<
  ButtonProps,
  'onPress' | 'isLoading' | 'isDisabled' | 'activityIndicatorColor'
> & { text?: string | null; width?: number | null }

/** The wide main button under a form. */
export const ButtonWithKeyBoard = memo(function ButtonWithKeyBoard(props: ButtonWithKeyBoardProps) {
  const { text: given, width: asked, isDisabled, ...button } = props
  const text = given ?? 'Tiếp tục'
  const width = asked ?? constants.width - 2 * SCREEN_MARGIN
  return (
    <View style={[styles.box, { width }, isDisabled && styles.disabled]}>
      <Button
        {...button}
        accessibilityLabel={text}
        isDisabled={isDisabled}
        style={[styles.button, { width }]}
      >
        <MyText text={text} category="bold.body" style={styles.label} />
      </Button>
    </View>
  )
})

const HEIGHT = 56
const styles = StyleSheet.create({
  box: { height: HEIGHT, borderRadius: radius.medium, backgroundColor: Colors.PRIMARY },
  button: { height: HEIGHT, borderRadius: radius.medium },
  disabled: { opacity: 0.6 },
  label: { color: Colors.YELLOW_50 },
})
