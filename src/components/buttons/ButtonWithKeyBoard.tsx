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
> & { text?: string; width?: number }

/** The wide main button under a form. */
export const ButtonWithKeyBoard = memo(function ButtonWithKeyBoard(props: ButtonWithKeyBoardProps) {
  const { text = 'Tiếp tục', width = constants.width - 2 * SCREEN_MARGIN, isDisabled, ...button } = props
  return (
    <View style={[styles.box, { width }, isDisabled && styles.disabled]}>
      <Button {...button} isDisabled={isDisabled} style={[styles.button, { width }]}>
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
