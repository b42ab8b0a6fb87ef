/** How features read the store and tell it something. */
import type { Store } from '@reduxjs/toolkit'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { service } from '@/foundation/services'
import type { AppDispatch, RootState } from './slices'

export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
export const useAppSelector = useSelector.withTypes<RootState>()
/** For handlers that need the state of this very moment. */
export const useAppStore = useStore.withTypes<Store<RootState> & { dispatch: AppDispatch }>()

/** For plain functions, which lower layers and the start of the app call. Screens and thunks have their own. */
export const dispatch = ((action: unknown) => service('store').dispatch(action)) as AppDispatch
