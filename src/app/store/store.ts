import { configureStore, isAction, type Middleware } from '@reduxjs/toolkit'
import { rootReducer } from '@/features/rootReducer'
import { provideServices } from '@/foundation/services'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'

/** After the reducers, so that a listener which reads the state finds it changed. */
const announceActions: Middleware = () => (next) => (action) => {
  const result = next(action)
  if (isAction(action)) ActionStoreEmitter.emit(action.type, action)
  return result
}

export const createStore = () =>
  configureStore({
    reducer: rootReducer,
    // The checks of development builds walk the whole state at every action, long lists included.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false, actionCreatorCheck: false }).concat(
        announceActions,
      ),
    devTools: __DEV__,
  })

export const store = createStore()

provideServices({ store })
