import type { TextInput } from 'react-native'

/** Makes a field of several lines as high as its text. To be called after each draw. */
export type FitToText = (field: TextInput | null) => void
