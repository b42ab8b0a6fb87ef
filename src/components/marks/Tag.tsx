import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import type { Category } from '@/components/text/styles'
import { readable, tones } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'

type TagProps = {
  text: string
  tone?: keyof typeof tones
  /** These two are for states whose table brings its own colours. */
  color?: string
  fill?: string
  /** A frame in place of the fill, for what lies on a picture. */
  isOutlined?: boolean
  category?: Category
}

/** A state in one or two words. It can't be pressed. */
export const Tag = memo(function Tag({
  text,
  tone = 'neutral',
  color = tones[tone].color,
  fill,
  isOutlined,
  category,
}: TagProps) {
  const letters = readable(color)
  return (
    <View
      style={[
        styles.tag,
        isOutlined
          ? [styles.outlined, { borderColor: letters }]
          : { backgroundColor: fill ?? tones[tone].fill },
      ]}
    >
      <MyText
        text={text}
        category={category ?? 'bold.caption.1'}
        numberOfLines={1}
        style={[styles.letters, { color: letters }]}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  tag: {
    flexShrink: 0,
    maxWidth: '100%',
    alignSelf: 'flex-start',
    minHeight: 24,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: radius.round,
  },
  letters: { fontWeight: '500' },
  outlined: { borderWidth: 1, borderRadius: radius.small, paddingHorizontal: 8 },
})
