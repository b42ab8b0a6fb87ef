// Downloaded feature modules know what follows by name. Keep it, though nothing in the app uses it.

export { BottomActionButton } from './BottomActionButton'
export { ButtonBack } from './ButtonBack'
export { ButtonWithKeyBoard } from './ButtonWithKeyBoard'
export { VudiverButton } from './VudiverButton'
