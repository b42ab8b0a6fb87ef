import type { TextInput } from 'react-native'
import { fitToText } from './index.web'

test('a field is as high as its text also in a browser that has no style for it', () => {
  const field = document.createElement('textarea')
  Object.defineProperty(field, 'scrollHeight', { value: 66 })
  fitToText(field as unknown as TextInput)
  expect(field.style.height).toBe('66px')
})
