import { createContext, use } from 'react'
import { FlatList, ScrollView, TextInput } from 'react-native'

type Views = { FlatList: typeof FlatList; ScrollView: typeof ScrollView; TextInput: typeof TextInput }

/**
 * What scrolls or takes text. In a sheet the sheets' library has its own: with the plain ones, phones would drag the
 * sheet when the customer scrolls in it, and leave its fields below the keyboard.
 */
export const Views = createContext<Views>({ FlatList, ScrollView, TextInput })

export const useViews = () => use(Views)
