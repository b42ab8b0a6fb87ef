import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { MyText } from '@/components/text/MyText'
import { ground, ink, readable, tones } from '@/foundation/theme/roles'
import { keyboard } from '@/platform/keyboard'
import { PickerSheet } from './PickerSheet'

type ActionSheetProps = {
  options: readonly string[]
  /** Also the choice of a customer who closes the sheet. */
  cancelIndex: number
  /** The option that can't be undone. */
  destructiveIndex?: number
  /** Called once, when the sheet has gone. */
  onChoose: (index: number) => void
}

/** What can be done with something, such as a message that was pressed for long. It opens when it is drawn. */
export function ActionSheet({ options, cancelIndex, destructiveIndex, onChoose }: ActionSheetProps) {
  const sheet = useRef<BottomSheetModal>(null)
  const chosen = useRef<number>(undefined)
  useEffect(() => keyboard.dismiss(), [])

  function choose(index: number) {
    chosen.current ??= index
    sheet.current?.close()
  }
  return (
    <PickerSheet
      sheet={sheet}
      title="Chọn thao tác"
      Header={<View />}
      onClosed={() => onChoose(chosen.current ?? cancelIndex)}
    >
      <View>
        {options.map((option, index) =>
          index === cancelIndex ? null : (
            <TouchableDebounce key={option} onPress={() => choose(index)} style={styles.row}>
              <MyText
                text={option}
                category="regular.sub.headline"
                style={[styles.text, index === destructiveIndex && styles.destructive]}
              />
            </TouchableDebounce>
          ),
        )}
      </View>
      <VudiverButton text={options[cancelIndex]} type="gray" onPress={() => choose(cancelIndex)} />
    </PickerSheet>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    justifyContent: 'center',
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  text: { color: ink.strong, lineHeight: 22 },
  destructive: { color: readable(tones.bad.color) },
})
