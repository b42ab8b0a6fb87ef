import type { Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { useViews } from '@/components/sheets/views'

/** The text field in all inputs. Sheets make room for the keyboard only where it is their own. */
export function BareField(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const { TextInput: Field = TextInput } = useViews()
  return <Field {...props} />
}
