import { StyleSheet } from 'react-native'
import { ink, readable, tones } from '@/foundation/theme/roles'

/** Colours and line heights for the app's text component, whose `category` gives the size. */
export const texts = StyleSheet.create({
  title: { color: ink.strong, lineHeight: 22 },
  plain: { color: ink.plain, lineHeight: 20 },
  quiet: { color: ink.quiet, lineHeight: 20 },
  failure: { color: readable(tones.bad.color), lineHeight: 20 },
})
