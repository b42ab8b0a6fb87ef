import {
  BaseModal as KitModal,
  type BaseModalProps as KitModalProps,
} from '@/krv-kits/components/modals/BaseModal'

export type BaseModalProps = KitModalProps & {
  /** The same as `isVisible`. */
  visible?: boolean
}

/** The base of the app's panels. */
export const BaseModal = ({
  visible,
  isVisible = visible,
  backdropOpacity = 0.8,
  ...props
}: BaseModalProps) => <KitModal {...props} isVisible={isVisible} backdropOpacity={backdropOpacity} />
