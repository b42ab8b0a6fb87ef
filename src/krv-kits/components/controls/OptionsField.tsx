import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { MyText } from '../text/MyText'
import { TouchArea } from './TouchArea'

export type SelectOption = { label: string; value: string | number }

/** The colour of what is chosen, and of the text that asks for a choice. */
export const CHOICE = '#CB6E17'

/** A number is the same as its decimal text. */
export const isSameValue = (one: unknown, other: unknown) => String(one) === String(other)

const ICONS = { small: 10, medium: 15, large: 20 } as const

export type OptionsFieldProps = {
  data: readonly SelectOption[]
  /** Shown while nothing is chosen. */
  label?: string
  iconSize?: keyof typeof ICONS | (string & {})
  disabled?: boolean
  containerStyle?: StyleProp<ViewStyle>
  /** Style of the header's text and of every row's. */
  textStyle?: StyleProp<TextStyle>
  itemStyle?: StyleProp<ViewStyle>
  selectedItemStyle?: StyleProp<ViewStyle>
  selectedTextStyle?: StyleProp<TextStyle>
}

type Props = OptionsFieldProps & {
  /** What is chosen, as text. */
  chosen: string
  hasChoice: boolean
  isOpen: boolean
  icon: PictureName
  isChosen: (option: SelectOption) => boolean
  onToggle: () => void
  onPressOption: (option: SelectOption) => void
}

/** A field with a list right under it, which pushes down what follows. */
export function OptionsField(props: Props) {
  const { chosen, hasChoice, isOpen, icon, iconSize = 'medium', disabled = false, textStyle } = props
  const size = Object.hasOwn(ICONS, iconSize) ? ICONS[iconSize as keyof typeof ICONS] : ICONS.medium
  return (
    <View style={styles.control}>
      <TouchArea
        aria-expanded={isOpen}
        disabled={disabled}
        pressedOpacity={pressedOpacity.filled}
        onPress={props.onToggle}
        style={[styles.header, disabled && styles.disabled, props.containerStyle]}
      >
        <MyText
          text={chosen || props.label}
          numberOfLines={1}
          style={[styles.text, !hasChoice && styles.asking, textStyle]}
        />
        <Picture name={icon} size={size} color={ink.quiet} />
      </TouchArea>
      {isOpen ? (
        <View style={styles.list}>
          {props.data.map((option) => {
            const isChosen = props.isChosen(option)
            return (
              <TouchArea
                key={option.value}
                role="checkbox"
                aria-checked={isChosen}
                onPress={() => props.onPressOption(option)}
                style={[styles.item, props.itemStyle, isChosen && props.selectedItemStyle]}
              >
                <MyText
                  text={option.label}
                  style={[styles.text, textStyle, isChosen && props.selectedTextStyle]}
                />
              </TouchArea>
            )
          })}
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  control: { width: '100%' },
  header: {
    width: '100%',
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: ground.border,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
  },
  disabled: { opacity: 0.5 },
  text: { flex: 1, textAlign: 'left', lineHeight: 20 },
  asking: { color: CHOICE },
  list: {
    width: '100%',
    marginTop: 4,
    paddingVertical: 4,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
  },
  item: {
    width: '100%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
})
