import { askCustomer } from '@/foundation/overlays/tell'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

type Question = {
  title: string
  message: string
  onConfirmPressed?: () => void
  onCancelPressed?: () => void
}

const button = { height: 44, borderRadius: radius.medium }

/** Asks before notifications are deleted. "XOÁ", which deletes, is the cancel button; confirming keeps everything. */
export const formatGlobalPropsAlertStyle = ({
  title,
  message,
  onConfirmPressed = () => {},
  onCancelPressed,
}: Question): void =>
  askCustomer({
    // The other types bring a picture of their own.
    type: 'info',
    iconObject: { imageUri: 'ic_error', width: 24, height: 24 },
    title,
    titleColor: Colors.CORAL_RED,
    message,
    confirmText: 'HUỶ',
    confirmButtonStyle: { ...button, backgroundColor: Colors.NEUTRALS_GRAY_6 },
    confirmButtonTextStyle: { color: Colors.NEUTRALS_200 },
    onConfirmPressed,
    cancelText: 'XOÁ',
    cancelButtonStyle: { ...button, backgroundColor: Colors.CORAL_RED },
    onCancelPressed,
  })
