/** How features read the store and tell it something. */
import type { Store } from '@reduxjs/toolkit'
import { useDispatch, useSelector, useStore } from 'react-redux'
import type { AppDispatch, RootState } from './slices'

export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
export const useAppSelector = useSelector.withTypes<RootState>()
/** For handlers that need the state of this very moment. */
export const useAppStore = useStore.withTypes<Store<RootState> & { dispatch: AppDispatch }>()
