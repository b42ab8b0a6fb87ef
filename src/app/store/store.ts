import { configureStore, isAction, type Middleware } from '@reduxjs/toolkit'
import { rootReducer } from '@/features/rootReducer'
import { provideServices } from '@/foundation/services'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'

/** Tells listeners of each action after the reducers have run, so that they find the state changed. */
const announceActions: Middleware = () => (next) => (action) => {
  const result = next(action)
  if (isAction(action)) ActionStoreEmitter.emit(action.type, action)
  return result
}

export const createStore = () =>
  configureStore({
    reducer: rootReducer,
    // In development builds these checks walk the whole state at every action, and long lists make that slow.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false, actionCreatorCheck: false }).concat(
        announceActions,
      ),
    devTools: __DEV__,
  })

export const store = createStore()

provideServices({ store })
