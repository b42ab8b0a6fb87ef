import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { MyText } from '../text/MyText'
import { TouchArea } from './TouchArea'

const CALL = 10
const BACKSPACE = 11

const ROWS = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
  [CALL, 0, BACKSPACE],
] as const

const NAMES: Record<number, string> = { [CALL]: 'Gọi', [BACKSPACE]: 'Xoá' }

export type VirtualKeyboardProps = {
  /** Gets the whole text: once at first, then after each change. */
  onChange?: (text: string) => void
  /** Gets the digit, or 11 for backspace, before `onChange`. */
  onChangeKey?: (key: number) => void
  onCall?: (text: string) => void
  /** Empties the text each time that it turns true. */
  isClear?: boolean
}

function KeyFace({ code }: { code: number }) {
  if (code === CALL) return <Picture name="ic_phone" size={24} color="#ffffff" />
  if (code === BACKSPACE) return <Picture name="ic_backspace" size={32} color="#A1A1A1" />
  return <MyText text={code} style={styles.digit} />
}

/** The keys of a telephone, with a call key. */
export function VirtualKeyboard({ onChange, onChangeKey, onCall, isClear = false }: VirtualKeyboardProps) {
  const [text, setText] = useState('')
  const [wasClear, setWasClear] = useState(false)
  if (isClear !== wasClear) {
    setWasClear(isClear)
    if (isClear) setText('')
  }

  const tell = useEffectEvent(() => {
    onChange?.(text)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: told when the text has changed
  useEffect(() => tell(), [text])

  function press(code: number) {
    if (code === CALL) return onCall?.(text)
    onChangeKey?.(code)
    // Quick presses may come before the text is drawn anew.
    setText((current) => (code === BACKSPACE ? current.slice(0, -1) : `${current}${code}`))
  }

  return (
    <View style={styles.pad}>
      {ROWS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((code) => (
            <View key={code} style={styles.column}>
              <TouchArea
                aria-label={NAMES[code]}
                onPress={() => press(code)}
                style={[styles.key, code === CALL && styles.call, code === BACKSPACE && styles.bare]}
              >
                <KeyFace code={code} />
              </TouchArea>
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pad: { width: '100%', gap: 26, paddingHorizontal: 20, backgroundColor: '#ffffff' },
  row: { height: 75, flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center' },
  key: {
    width: 75,
    height: 75,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 37.5,
    backgroundColor: '#F4F4F4',
  },
  call: { backgroundColor: '#34C85A' },
  bare: { backgroundColor: 'transparent' },
  digit: { color: '#ababab', fontSize: 35, lineHeight: 42 },
})
