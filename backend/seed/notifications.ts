import { FRESH, GROUP, HOME, MOBILE } from '../brands'
import { DAY, localTime } from '../dates'
import type { Notice, NoticeData } from '../notifications/inbox'
import type { Customer } from '../world'
import { seedPending } from './points'

type Text = { daysAgo: number; title: string; content: string; data: NoticeData }

function textsFor(customer: Customer): Text[] {
  const [waiting] = seedPending(customer)
  const order = (code: string) => ({
    typeNotifyVudiver: 'SO',
    saleorderId: code,
    brandId: 8,
    thumnailBranch: MOBILE.logo,
  })
  return [
    {
      daysAgo: 0.25,
      title: 'Điểm cần xác nhận',
      content: 'Bạn có 18.500 điểm từ Norbavia cần xác nhận.',
      data: {
        typeNotifyVudiver: 'POINT',
        thumnailBranch: MOBILE.logo,
        entryKey: `${customer.id}_${waiting.hash}_1_${waiting.brand.partnerID}`,
        points: waiting.points,
        saleOrderState: 0,
        saleorderId: waiting.order,
      },
    },
    {
      daysAgo: 0.6,
      title: 'Đơn hàng đang được giao',
      content: 'Đơn hàng SO24100018 đang trên đường đến với bạn.',
      data: order('SO24100018'),
    },
    {
      daysAgo: 1,
      title: 'Quà tặng sinh nhật',
      content: 'Một phần quà đang chờ bạn trong ví quà tặng.',
      data: { typeNotifyVudiver: 'GIFT_DETAIL', giftID: '5001', thumnailBranch: GROUP.logo },
    },
    {
      daysAgo: 2,
      title: 'Tích điểm thành công',
      content: 'Bạn nhận 45.900 điểm từ Norbavia.',
      data: { typeNotifyVudiver: 'POINT', thumnailBranch: MOBILE.logo },
    },
    {
      daysAgo: 3,
      title: 'Hoá đơn điện tử',
      content: 'Hoá đơn của đơn hàng SO24100017 đã sẵn sàng.',
      data: { typeNotifyVudiver: 'E_BILL', billID: 'SO24100017', tempID: 1, thumnailBranch: MOBILE.logo },
    },
    {
      daysAgo: 5,
      title: 'Tích điểm thành công',
      content: 'Bạn nhận 3.250 điểm từ Pellora.',
      data: { typeNotifyVudiver: 'POINT', thumnailBranch: FRESH.logo },
    },
    {
      daysAgo: 6,
      title: 'Bạn thấy dịch vụ thế nào?',
      content: 'Dành một phút đánh giá lần mua hàng vừa rồi nhé.',
      data: { typeNotifyVudiver: 'UPDATE_SURVEY', surveyID: 301, programID: 30, thumnailBranch: MOBILE.logo },
    },
    {
      daysAgo: 8,
      title: 'Giao hàng thành công',
      content: 'Đơn hàng SO24100017 đã được giao. Cảm ơn bạn!',
      data: order('SO24100017'),
    },
    {
      daysAgo: 12,
      title: 'Ưu đãi cuối tuần',
      content: 'Rau củ tươi giảm đến 30% tại Pellora.',
      data: {
        typeNotifyVudiver: 'LINK',
        deepLink: 'https://zelvano.example/uu-dai',
        headerName: 'Ưu đãi cuối tuần',
        buttonLabel: 'Xem ngay',
        thumnailBranch: FRESH.logo,
      },
    },
    {
      daysAgo: 17,
      title: 'Tích điểm thành công',
      content: 'Bạn nhận 2.870 điểm từ Pellora.',
      data: { typeNotifyVudiver: 'POINT', thumnailBranch: FRESH.logo },
    },
    {
      daysAgo: 20,
      title: 'Hoá đơn điện tử',
      content: 'Hoá đơn của đơn hàng SO24100011 đã sẵn sàng.',
      data: { typeNotifyVudiver: 'E_BILL', billID: 'SO24100011', tempID: 1, thumnailBranch: HOME.logo },
    },
    {
      daysAgo: 28,
      title: 'Giao hàng thành công',
      content: 'Đơn hàng SO24100011 đã được giao. Cảm ơn bạn!',
      data: { ...order('SO24100011'), brandId: 6, thumnailBranch: HOME.logo },
    },
    {
      daysAgo: 40,
      title: 'Cập nhật điều khoản',
      content: 'Quy định tích điểm có thay đổi từ tháng này.',
      data: { typeNotifyVudiver: 'UPDATE_PRIVACY', thumnailBranch: GROUP.logo },
    },
    {
      daysAgo: 160,
      title: 'Chào mừng bạn',
      content: 'Một thẻ thành viên cho tất cả cửa hàng của Zelvano.',
      data: { typeNotifyVudiver: 'POINT', thumnailBranch: GROUP.logo },
    },
  ]
}

export function seedNotices(customer: Customer): Notice[] {
  const texts = textsFor(customer)
  // Who has just signed up finds only the welcome.
  const shown = customer.openingPoints === 0 ? texts.slice(-1) : texts
  return shown.map(({ daysAgo, title, content, data }, index) => ({
    id: 4000 + shown.length - index,
    title,
    content,
    createTime: localTime(customer.openingPoints === 0 ? customer.since : customer.since - daysAgo * DAY),
    isSeen: index < 3 ? 0 : 1,
    dataExtraJson: data,
  }))
}
