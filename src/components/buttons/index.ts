// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { BottomActionButton } from './BottomActionButton'
export { ButtonBack } from './ButtonBack'
export { ButtonWithKeyBoard } from './ButtonWithKeyBoard'
export { VudiverButton } from './VudiverButton'
