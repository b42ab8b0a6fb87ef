import { createContext, use } from 'react'
import type { FlatList, ScrollView, TextInput } from 'react-native'

type Views = { FlatList?: typeof FlatList; ScrollView?: typeof ScrollView; TextInput?: typeof TextInput }

/**
 * What scrolls or takes text. In a sheet the sheets' library has its own: with the plain ones, phones would drag the
 * sheet when the customer scrolls in it, and leave its fields below the keyboard. Outside sheets it is empty, so that a
 * text field doesn't bring the code of lists along.
 */
export const Views = createContext<Views>({})

export const useViews = () => use(Views)
