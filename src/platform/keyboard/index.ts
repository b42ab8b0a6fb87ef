import { Platform, Keyboard as RNKeyboard } from 'react-native'
import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller'
import type { Keyboard } from './types'

const MODES = {
  resize: AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE,
  pan: AndroidSoftInputModes.SOFT_INPUT_ADJUST_PAN,
}

export const keyboard: Keyboard = {
  dismiss: () => RNKeyboard.dismiss(),
  onShow: (listener) => {
    const subscription = RNKeyboard.addListener('keyboardDidShow', (event) =>
      listener(event.endCoordinates.height),
    )
    return () => subscription.remove()
  },
  onHide: (listener) => {
    const subscription = RNKeyboard.addListener('keyboardDidHide', () => listener())
    return () => subscription.remove()
  },
  setSoftInputMode: (mode) => {
    if (Platform.OS === 'android') KeyboardController.setInputMode(MODES[mode])
  },
}
