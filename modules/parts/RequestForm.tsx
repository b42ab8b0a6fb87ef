import { MyText, MyTextInput } from '@krv-kits/components'
import { type ReactNode, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Card } from './Card'
import { MainButton } from './MainButton'
import { reasonOf } from './reasonOf'
import { texts } from './texts'
import { useDraft } from './useDraft'

type Props = {
  /** What the text is about: it is kept under this name until it is sent. */
  name: string
  label: string
  placeholder: string
  /** Sends what the customer has written. Fails with an `errorReason` for the customer. */
  send: (text: string) => Promise<unknown>
  /** In place of the form once it is sent. */
  thanks: string
  /** The button that brings the form back, where customers may have more to say. */
  another?: string
  /** Further fields. */
  children?: ReactNode
}

/** One free text for the group's service. What was written stays until it has been sent. */
export function RequestForm({ name, label, placeholder, send, thanks, another, children }: Props) {
  const [text, changeText] = useDraft(name, '')
  const [state, setState] = useState<'writing' | 'sending' | 'sent'>('writing')
  const [failure, setFailure] = useState('')

  function write(next: string) {
    changeText(() => next)
    setFailure('')
  }

  async function submit() {
    if (!text.trim()) return setFailure('Vui lòng nhập nội dung')
    setState('sending')
    setFailure('')
    try {
      await send(text.trim())
      changeText(() => '')
      setState('sent')
    } catch (error) {
      setFailure(reasonOf(error))
      setState('writing')
    }
  }

  if (state === 'sent') {
    return (
      <Card>
        <MyText text={thanks} style={texts.plain} />
        {another ? <MainButton title={another} onPress={() => setState('writing')} /> : null}
      </Card>
    )
  }
  return (
    <Card>
      <MyTextInput
        label={label}
        placeholder={placeholder}
        value={text}
        onChangeText={write}
        error={failure}
        multiline
        maxLength={500}
        style={styles.field}
      />
      {children}
      <MainButton title="Gửi yêu cầu" loading={state === 'sending'} onPress={submit} />
    </Card>
  )
}

const styles = StyleSheet.create({ field: { minHeight: 96, paddingVertical: 12, textAlignVertical: 'top' } })
