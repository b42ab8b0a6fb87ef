/** Stands once around the app: phones find the target of a gesture through it. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
