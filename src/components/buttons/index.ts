export { BottomActionButton } from './BottomActionButton'
export { ButtonBack } from './ButtonBack'
export { ButtonWithKeyBoard } from './ButtonWithKeyBoard'
export { VudiverButton } from './VudiverButton'
