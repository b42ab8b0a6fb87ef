/** Browsers find the target of a gesture themselves. */
export { View as GestureRoot } from 'react-native'
