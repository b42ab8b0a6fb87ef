/** The two questions about notifications that the app asks in several places. */
import { constants } from '@/foundation/constants/app'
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
const grey = {
  style: { ...button, backgroundColor: Colors.NEUTRALS_GRAY_6 },
  text: { color: Colors.NEUTRALS_200 },
}

/** "CHẤP NHẬN ĐIỂM" has half a row on the smallest phones. */
const narrow = { fontSize: constants.width < 360 ? 12 : 14, letterSpacing: -0.3, paddingHorizontal: 0 }

const nothing = () => {}

/** "XOÁ", which deletes, is the cancel button; confirming keeps everything. */
export const formatGlobalPropsAlertStyle = ({
  title,
  message,
  onConfirmPressed = nothing,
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
    confirmButtonStyle: grey.style,
    confirmButtonTextStyle: grey.text,
    onConfirmPressed,
    cancelText: 'XOÁ',
    cancelButtonStyle: { ...button, backgroundColor: Colors.CORAL_RED },
    onCancelPressed,
  })

/** Confirming takes the points after all. */
export const customGlobalRejectPointAlertStyle = ({
  message,
  onConfirmPressed = nothing,
  onCancelPressed,
}: Omit<Question, 'title'>): void =>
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
