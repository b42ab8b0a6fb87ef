import AsyncStorage from '@react-native-async-storage/async-storage'
import type { AsyncStore } from './types'

export const asyncStore: AsyncStore = {
  getAllKeys: () => AsyncStorage.getAllKeys(),
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: (key) => AsyncStorage.removeItem(key),
}
