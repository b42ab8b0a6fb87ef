import type { Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { useViews } from '@/components/sheets/views'

/**
 * The text field in all inputs. In a sheet it is the sheet's own kind of field, because sheets make room for the
 * keyboard only for that.
 */
export function BareField(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const { TextInput: Field = TextInput } = useViews()
  return <Field {...props} />
}
