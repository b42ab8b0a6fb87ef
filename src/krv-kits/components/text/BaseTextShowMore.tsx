import { memo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { useFold } from '@/foundation/text/useFold'
import { TouchArea } from '../controls/TouchArea'
import { MyText } from './MyText'

export type BaseTextShowMoreProps = {
  content?: string
  /** Lines that a folded text keeps. */
  maxLine?: number
  lineHeight?: number
  styleText?: StyleProp<TextStyle>
  styleShowMore?: StyleProp<TextStyle>
  /** The text starts folded. */
  showMore?: boolean
  /** The toggle is there from the start. */
  isShow?: boolean
}

/** A long text that folds to some lines. */
export const BaseTextShowMore = memo(function BaseTextShowMore(props: BaseTextShowMoreProps) {
  const { content, maxLine = 4, lineHeight = 14, showMore = false, isShow = false } = props
  const fold = useFold({ maxLine, lineHeight, folded: showMore, hasToggle: isShow })
  return (
    <View>
      <MyText
        text={content}
        style={[props.styleText, { lineHeight }]}
        numberOfLines={fold.numberOfLines}
        ellipsizeMode="tail"
        onLayout={fold.onLayout}
      />
      {fold.hasToggle ? (
        <TouchArea size={18} onPress={fold.toggle} style={styles.toggle}>
          <MyText text={fold.folded ? 'Xem thêm' : 'Rút gọn'} style={[styles.label, props.styleShowMore]} />
        </TouchArea>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start' },
  label: { marginTop: 4, fontSize: 12, lineHeight: 18 },
})
