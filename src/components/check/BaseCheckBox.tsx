import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import type { TypeFont } from '@/components/text/styles'
import type { PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor } from '@/foundation/theme/shape'
import { RoundMark, SquareMark } from './ChoiceMark'

export type BaseCheckBoxProps = {
  propsCheckbox: {
    value?: boolean | null
    /** Called on every press; the caller flips `value`. */
    onValueChange?: () => void
    /** The name of the tick's picture. */
    nameIcon?: PictureName | null
    /** Anything but null switches to the circular look. */
    contentCycle?: unknown
    /** These three size the circle of `BaseCheckBox`. `BaseCheckBoxv2` ignores them. */
    size?: number | null
    borderWidth?: number | null
    innerCycleSize?: number | null
    styleCheckBox?: StyleProp<ViewStyle>
  }
  styleCheckBox?: {
    size?: number | null
    color?: string | null
    borderColor?: string | null
    borderRadius?: number | null
    hideBackground?: boolean | null
  } | null
  propContent?: {
    content?: string | null
    style?: StyleProp<ViewStyle>
    styleText?: StyleProp<TextStyle>
    addSizeText?: number | null
    typeFont?: TypeFont | null
    numberOfLines?: number | null
    /** `BaseCheckBoxv2` only: without it its label doesn't react. */
    allowTextPress?: boolean | null
  } | null
  /** Drawn after the label's text. */
  children?: ReactNode
}

type Look = {
  color: string
  uncheckedRing: string
  /** Whether callers may size the circle apart from the box. */
  hasOwnCircle: boolean
  isLabelPressable: (allowTextPress?: boolean | null) => boolean
  checkedLabel: (color: string) => string
}

const BLACK: Look = {
  color: Colors.BLACK,
  uncheckedRing: Colors.NEUTRALS_GRAY_5,
  hasOwnCircle: true,
  isLabelPressable: () => true,
  checkedLabel: (color) => color,
}
const BLUE: Look = {
  color: Colors.SECONDARY_BLUE,
  uncheckedRing: Colors.GRAY_DARK,
  hasOwnCircle: false,
  isLabelPressable: Boolean,
  checkedLabel: () => Colors.NEUTRALS_GRAY_9,
}

/** How far the touch area reaches around a label of one line. */
const LABEL_REACH = hitSlopFor(18)

function CheckBox({
  look,
  propsCheckbox,
  styleCheckBox,
  propContent,
  children,
}: BaseCheckBoxProps & { look: Look }) {
  const isChecked = Boolean(propsCheckbox.value)
  const color = styleCheckBox?.color ?? look.color
  const boxSize = styleCheckBox?.size ?? Mixins.scale(15)
  const circle = look.hasOwnCircle ? propsCheckbox : undefined
  const press = () => propsCheckbox.onValueChange?.()
  const isLabelPressable = look.isLabelPressable(propContent?.allowTextPress)
  const mark = { isChecked, color, label: propContent?.content ?? undefined, onPress: press }

  return (
    <View style={styles.row}>
      {propsCheckbox.contentCycle != null ? (
        <RoundMark
          {...mark}
          diameter={circle?.size ?? boxSize}
          dot={circle?.innerCycleSize ?? boxSize - 10}
          borderWidth={circle?.borderWidth ?? 2}
          uncheckedColor={look.uncheckedRing}
        />
      ) : (
        <SquareMark
          {...mark}
          size={boxSize}
          borderColor={styleCheckBox?.borderColor ?? look.color}
          borderRadius={styleCheckBox?.borderRadius ?? Mixins.scale(1.5)}
          hideBackground={styleCheckBox?.hideBackground ?? false}
          nameIcon={propsCheckbox.nameIcon}
          style={propsCheckbox.styleCheckBox}
        />
      )}
      {propContent ? (
        // The mark has the label's name already. A screen reader would say it twice.
        <Pressable
          accessible={false}
          tabIndex={-1}
          disabled={!isLabelPressable}
          onPress={press}
          style={[styles.label, propContent.style]}
        >
          {isLabelPressable ? <TouchRoom reach={LABEL_REACH} /> : null}
          <MyText
            text={propContent.content}
            addSize={propContent.addSizeText ?? 0}
            typeFont={propContent.typeFont ?? 'regular'}
            numberOfLines={propContent.numberOfLines ?? 1}
            style={[
              styles.text,
              { color: isChecked ? look.checkedLabel(color) : Colors.LUCKY_POINT },
              propContent.styleText,
            ]}
          >
            {children}
          </MyText>
        </Pressable>
      ) : null}
    </View>
  )
}

export const BaseCheckBox = (props: BaseCheckBoxProps) => <CheckBox look={BLACK} {...props} />
export const BaseCheckBoxv2 = (props: BaseCheckBoxProps) => <CheckBox look={BLUE} {...props} />

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, justifyContent: 'center' },
  text: { textAlign: 'left' },
})
