import { RefreshControl as NativeControl } from 'react-native'
import type { RefreshControl as Contract } from './types'

export const RefreshControl: Contract = NativeControl
