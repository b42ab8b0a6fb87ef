import type { FitToText } from './types'

/** Most browsers do it by this style. Safari has learned it only in 2025. */
const hasStyle = () => window.CSS?.supports('field-sizing', 'content')

export const fitToText: FitToText = (field) => {
  if (!(field instanceof HTMLTextAreaElement) || hasStyle()) return
  const borders = field.offsetHeight - field.clientHeight
  field.style.height = '0'
  field.style.height = `${field.scrollHeight + borders}px`
}
