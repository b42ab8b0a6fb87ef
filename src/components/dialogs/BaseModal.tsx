import { AnimatedModal, type AnimatedModalProps } from '@/foundation/overlays/AnimatedModal'

export type BaseModalProps = AnimatedModalProps & {
  /** The same as `isVisible`. */
  visible?: boolean
}

/** The base of the app's panels. */
export const BaseModal = ({
  visible,
  isVisible = visible,
  backdropOpacity = 0.8,
  ...props
}: BaseModalProps) => <AnimatedModal {...props} isVisible={isVisible} backdropOpacity={backdropOpacity} />
