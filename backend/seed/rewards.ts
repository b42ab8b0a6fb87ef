import { GROUP } from '../brands'
import { DAY } from '../dates'

/** A running programme with two gifts to choose from, and one that has ended. */
export const PROGRAMME = 901
export const ENDED_PROGRAMME = 902

export const rewardAttributes = (since: number): Record<string, string> => ({
  APP_IMAGE: '/static/art/wide/new-member.svg',
  TITLE: 'Quà tặng thành viên',
  END_DATE: String(since + 25 * DAY),
  APP_POLICY: 'Mỗi khách hàng nhận một phần quà. Số lượng có hạn.',
  APP_BUTTONLABEL: 'Nhận quà ngay',
  REWARD_PROGRAM_LOGO: GROUP.logo,
  GENERAL_UNIT_NAME: 'Chọn quà của bạn',
  GENERAL_UNIT_DECRIPTION: 'Mời {customer.gender} {customer.firstname} chọn một phần quà.',
  CONDITIONAL_NOTE: 'Điều kiện nhận quà',
})

export const rewardUnits = [
  {
    rewardUnitId: 1,
    left: 12,
    unitGiftName: 'Tai nghe chụp tai Sora',
    unitGiftDescription: 'Âm thanh ấm, đeo êm cả ngày.',
    unitGiftImage: '/static/art/product/headphones.svg',
    productCode: '202602',
  },
  {
    rewardUnitId: 2,
    left: 0,
    unitGiftName: 'Túi mua sắm xanh',
    unitGiftDescription: 'Vải dày, gấp gọn bỏ túi áo.',
    unitGiftImage: '/static/art/product/bag.svg',
    productCode: '202608',
  },
]

export const popupProgramme = (since: number) => ({
  popupId: 1,
  popupProgramId: 70,
  popupCustomerId: 7001,
  listAttributes: Object.entries({
    POPUP_TYPE: 'WEEKEND',
    POPUP_TITLE: 'Cuối tuần nhân đôi điểm',
    POPUP_DESCRIPTION: 'Mua sắm tại mọi cửa hàng Zelvano để nhận thêm điểm.',
    BUTTON_LABEL: 'Xem ưu đãi',
    END_DATE: String(since + 3 * DAY),
  }).map(([attributeCode, value]) => ({ attributeCode, value, valueType: 'string' })),
})
