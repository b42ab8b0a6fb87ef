import { GROUP } from '../brands'
import { DAY, localTime } from '../dates'
import { SEASON_CAMPAIGN, seasonCard } from './games'

/** A voucher from a small stock, and one gift of several to choose. Any other programme has ended. */
export const VOUCHER_PROGRAMME = 901
export const CHOICE_PROGRAMME = 903

/** How many gifts each programme has and has given away, and the same for one customer who isn't new. */
export const stocks = {
  [VOUCHER_PROGRAMME]: { total: 30, taken: 21, quota: 3, used: 1 },
  [CHOICE_PROGRAMME]: { total: 60, taken: 12, quota: 1, used: 0 },
}

const lastMinuteOf = (time: number): string =>
  String(Date.parse(`${localTime(time).slice(0, 10)}T23:59:00+07:00`))

export const rewardAttributes = (since: number): Record<number, Record<string, string>> => ({
  [VOUCHER_PROGRAMME]: {
    APP_IMAGE: '/static/art/head/quick-gift.svg',
    TITLE: 'Nhanh tay nhận phiếu mua hàng 50.000₫',
    END_DATE: lastMinuteOf(since + 25 * DAY),
    APP_POLICY: 'Mỗi khách hàng nhận tối đa 3 phiếu. Số lượng có hạn.',
    APP_BUTTONLABEL: 'Nhận quà ngay',
  },
  [CHOICE_PROGRAMME]: {
    REWARD_PROGRAM_LOGO: GROUP.logo,
    TITLE: 'Quà tặng sinh nhật',
    GENERAL_UNIT_NAME: 'Chọn quà của bạn',
    GENERAL_UNIT_DECRIPTION:
      'Chúc mừng sinh nhật {customer.customername}! Mời {customer.gender} {customer.firstname} chọn một món quà.',
    CONDITIONAL_NOTE: 'Điều kiện nhận quà',
    APP_POLICY: 'Mỗi khách hàng nhận một món quà. Quà không đổi thành tiền.',
  },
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
  {
    rewardUnitId: 3,
    left: 36,
    unitGiftName: 'Thẻ nạp điện thoại 100.000₫',
    unitGiftDescription: 'Dùng cho mọi nhà mạng.',
    unitGiftImage: '/static/art/product/card.svg',
    productCode: '202607',
  },
]

const popup = (popupCustomerId: number, attributes: Record<string, string>) => ({
  popupId: popupCustomerId,
  popupProgramId: popupCustomerId,
  popupCustomerId,
  listAttributes: Object.entries(attributes).map(([attributeCode, value]) => ({
    attributeCode,
    value,
    valueType: 'string',
  })),
})

/** The first is there from the start; situations add the others. */
export const popupProgrammes = {
  weekend: popup(7001, {
    POPUP_TYPE: 'WEEKEND',
    BACKGROUND: '/static/art/popup/weekend.svg',
    POPUP_TITLE: 'Cuối tuần nhân đôi điểm',
    POPUP_DESCRIPTION: 'Mua sắm tại mọi cửa hàng Zelvano để nhận thêm điểm.',
    BUTTON_LABEL: 'Xem ưu đãi',
    HEADER_NAME: 'Nhân đôi điểm',
    LINK: '<h2>Nhân đôi điểm</h2><p>Từ thứ sáu đến chủ nhật, mỗi hoá đơn được cộng điểm hai lần.</p>',
    DISPLAYTIME: '20',
  }),
  birthday: popup(7002, {
    POPUP_TYPE: 'BIRTHDAY_CARD',
    POPUP_TITLE: 'Chúc mừng sinh nhật!',
    POPUP_DESCRIPTION: 'Zelvano có một món quà dành cho bạn.',
    BUTTON_LABEL: 'Mở quà',
    LINK:
      '<div style="padding:32px 16px;text-align:center;font-family:system-ui,sans-serif;line-height:1.5">' +
      '<img src="/static/vudiver/images/special_offer.webp" width="220" alt="">' +
      '<h2>Chúc mừng sinh nhật!</h2><p>Chúc bạn một tuổi mới nhiều niềm vui.</p></div>',
    REWARDID: String(CHOICE_PROGRAMME),
    POPUP_TIMES: '0',
  }),
  christmas: popup(7003, {
    POPUP_TYPE: 'CHRISTMAS_2024',
    POPUP_TITLE: 'Giáng sinh an lành',
    POPUP_DESCRIPTION: 'Một lượt quay may mắn đang chờ bạn.',
    BUTTON_LABEL: 'Quay ngay',
    HEADER_NAME: 'Vòng quay Giáng sinh',
    LINK: seasonCard,
    CAMPAIGNID: String(SEASON_CAMPAIGN),
  }),
}
