import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import type { TextLook } from '@/components/text/styles'
import { Colors } from '@/foundation/theme/colors'
import { ErrorLine } from './ErrorLine'

type FieldFrameProps = {
  title: string
  isRequired?: boolean
  look: TextLook
  /** Where the star before the title differs from it. */
  starLook?: TextLook
  labelStyle?: StyleProp<ViewStyle>
  /** Stands after the title. */
  aside?: ReactNode
  isError: boolean
  msgError?: string
  errorGap?: number
  errorLines?: number
  errorStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** What all fields share: the label above, the box or the cells, and the error line below. */
export function FieldFrame(props: FieldFrameProps) {
  const { title, isRequired, look, starLook, labelStyle, aside, children } = props
  return (
    <View style={styles.column}>
      <View style={[styles.label, labelStyle]}>
        {isRequired ? (
          <MyText text="*" {...look} {...starLook} style={[styles.star, starLook?.style]} />
        ) : null}
        <MyText text={title} {...look} style={[look.style, styles.title]} />
        {aside}
      </View>
      {children}
      <ErrorLine
        isShown={props.isError}
        text={props.msgError}
        gap={props.errorGap}
        numberOfLines={props.errorLines}
        style={props.errorStyle}
      />
    </View>
  )
}

/** Style of a box or a cell: a red border marks an error, a halo shows where the customer types. */
export const frameStyle = (isError: boolean, isFocused: boolean): ViewStyle => ({
  borderWidth: 1,
  borderColor: isError ? Colors.RED_500 : Colors.NEUTRALS_800,
  ...(isFocused && { boxShadow: `0 0 0 3px ${isError ? Colors.RED_900 : Colors.PRIMARY_300}` }),
})

const styles = StyleSheet.create({
  column: { width: '100%' },
  // Without a title it may lie over what stands above the field, which has to stay pressable.
  label: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  title: { flexShrink: 1 },
  star: { marginRight: 4, color: Colors.RED_500 },
})
