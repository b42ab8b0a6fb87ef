import { createEmitter } from '../utils/emitter'

/**
 * Announces every action that reaches the reducers, under its type, and carries a few events of its own, such
 * as a photo on its way from the camera back to the screen that asked for it.
 */
export const ActionStoreEmitter = createEmitter()
