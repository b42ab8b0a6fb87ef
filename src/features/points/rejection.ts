import { constants } from '@/foundation/constants/app'
import { askCustomer } from '@/foundation/overlays/tell'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

const button = { height: 44, borderRadius: radius.medium }
const grey = {
  style: { ...button, backgroundColor: Colors.NEUTRALS_GRAY_6 },
  text: { color: Colors.NEUTRALS_200 },
}

/** "CHẤP NHẬN ĐIỂM" has half a row on the smallest phones. */
const narrow = { fontSize: constants.width < 360 ? 12 : 14, letterSpacing: -0.3, paddingHorizontal: 0 }

type Question = { message: string; onConfirmPressed?: () => void; onCancelPressed?: () => void }

/** Asks once more before points are turned down. Confirming takes them after all. */
export const customGlobalRejectPointAlertStyle = ({
  message,
  onConfirmPressed = () => {},
  onCancelPressed,
}: Question): void =>
  askCustomer({
    type: 'warning',
    title: 'Từ chối tích điểm',
    titleColor: Colors.CORAL_RED,
    message,
    confirmText: 'CHẤP NHẬN ĐIỂM',
    confirmButtonStyle: { ...button, backgroundColor: Colors.PRIMARY },
    confirmButtonTextStyle: { ...narrow, color: Colors.YELLOW_50 },
    onConfirmPressed,
    cancelText: 'VẪN TỪ CHỐI',
    cancelButtonStyle: grey.style,
    cancelButtonTextStyle: { ...narrow, ...grey.text },
    onCancelPressed,
  })
