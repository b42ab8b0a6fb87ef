import { memo } from 'react'
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { useFold } from '@/foundation/text/useFold'
import { Colors } from '@/foundation/theme/colors'

type ShowMoreTextProps = {
  content?: string
  maxLine?: number | null
  lineHeight?: number | null
  styleText?: StyleProp<TextStyle>
  /** Style of the toggle's press area. */
  styleShowMore?: StyleProp<ViewStyle>
}

const REACH = 12

/** A long text that folds to some lines. */
export const ShowMoreText = memo(function ShowMoreText(props: ShowMoreTextProps) {
  const { content, styleText, styleShowMore } = props
  const maxLine = props.maxLine ?? 4
  const lineHeight = props.lineHeight ?? 14
  const fold = useFold({ maxLine, lineHeight })
  return (
    <View>
      <MyText
        text={content}
        style={[styleText, { lineHeight }]}
        numberOfLines={fold.numberOfLines}
        ellipsizeMode="tail"
        onLayout={fold.onLayout}
      />
      {fold.hasToggle ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={REACH}
          onPress={fold.toggle}
          style={({ pressed }) => [styles.toggle, pressed && styles.pressed, styleShowMore]}
        >
          <TouchRoom reach={REACH} />
          <MyText
            text={fold.folded ? 'Xem thêm' : 'Rút gọn'}
            addSize={-2}
            typeFont="medium"
            style={styles.label}
          />
        </Pressable>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start', paddingVertical: 4 },
  pressed: { opacity: 0.5 },
  label: { color: Colors.CURIOUS_BLUE },
})
