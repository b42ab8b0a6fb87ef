/** For tests: a store as the app has it, and the services that thunks reach through it. */
import { configureStore } from '@reduxjs/toolkit'
import { rootReducer } from '@/features/rootReducer'
import { provideSignInServices } from '@/features/signIn/services'
import type { AppDispatch } from '@/features/slices'
import { provideServices } from '@/foundation/services'
import { storage } from '@/foundation/storage/storage'

/** Begins with an empty phone. */
export function openTestApp() {
  storage.deleteAllKeys()
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  })
  const ui = { alert: jest.fn(), showModal: jest.fn(), showLoader: jest.fn(), hideLoader: jest.fn() }
  provideServices({ store, ...ui })
  provideSignInServices()
  return { ...ui, dispatch: store.dispatch as AppDispatch, state: store.getState }
}
