import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { names } from './names'

export const ENUM_GIFT_STATUS = {
  AVAILABLE: '1',
  USED: '2',
  EXPIRED: '3',
  CANCELLED: '4',
  EXPIRING: '5',
  REJECTED: '6',
  ACCEPT: '7',
  CONFIRMING: '-1',
} as const

const green = {
  colorText: Colors.SEMANTIC_GREEN,
  colorIcon: Colors.WHITE,
  backgroundColor: Colors.SEMANTIC_GREEN_C6EED0_60,
}
const red = {
  colorText: Colors.SEMANTIC_RED,
  colorIcon: Colors.WHITE,
  backgroundColor: Colors.SEMANTIC_RED_FBE9EB,
}

/** Delivery states; `ENUM_STATUS_ORDER` numbers them. */
export const STATUS_ORDER = [
  { id: 1, title: 'Đã xác nhận', icon: 'ic_box_delivery_package_checklist', ...green },
  { id: 2, title: 'Đã xuất hàng', icon: 'ic_door_delivery_checkmark_done', ...green },
  { id: 3, title: 'Đang giao hàng', icon: 'ic_delivery_truck', ...green },
  { id: 4, title: 'Giao thành công', icon: 'ic_hand_package_delivery', ...green },
  { id: 5, title: 'Đã nhập trả', icon: 'ic_return', ...green },
  { id: 6, title: 'Huỷ giao hàng', icon: 'ic_delivery_truck_cancel', ...red },
  { id: 7, title: 'Khách đi vắng', icon: 'ic_box_delivery_truck_minus', ...red },
]

/** Warranty states; `ENUM_STATUS_GUARANTEE` numbers them. */
export const STATUS_GUARANTEE = [
  {
    id: 1,
    title: 'Còn bảo hành',
    titleButton: 'Yêu cầu bảo hành',
    colorText: Colors.GREEN_500,
    backgroundColor: Colors.GREEN_500,
  },
  {
    id: 2,
    title: 'Hết bảo hành',
    titleButton: 'Yêu cầu sửa chữa',
    colorText: Colors.RED_500,
    backgroundColor: Colors.RED_500,
  },
]

/** States of a booked service; `ENUM_STATUS_BOOK_CLEAN` numbers them. */
export const STATUS_BOOKING = [
  { id: 1, title: 'Đang đến', icon: 'ic_delivery_truck', ...green },
  { id: 2, title: 'Hoàn thành', icon: 'ic_state_done', ...green },
  { id: 3, title: 'Huỷ dịch vụ', icon: 'ic_state_cancel', ...red },
]

/** Steps of the tour guide on the home screen. */
export const TOOLTIP_STATE = { CANCEL: '0', STEP1: '1', STEP2: '2', STEP3: '3', DONE: '4' } as const

/** Features with hotline lists of their own at the call centre. */
export const HOTLINE_LIST_NAME = names(
  'CLEAN_SCHEDULE',
  'CHAT',
  'TRACK_ORDER',
  'FEEDBACK_COMPLAINT',
  'GUARANTEE',
  'GIFT',
  'HISTORY_CALL',
  'NOTIFY',
  'ORDER_DETAILS',
)

export const titlePoint = [
  { id: 1, title: 'Điểm sử dụng được:' },
  { id: 2, title: 'Điểm đang chờ về:' },
]

export const titleGuarantee = [
  { id: 1, title: 'Danh sách bảo hành' },
  { id: 2, title: 'Theo dõi bảo hành' },
]

/** Welcome pages. */
export const pages = [{ id: 4, image: themeImages.IMAGE_CONDITIONAL, title: '', content: '' }]
