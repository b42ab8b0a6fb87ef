import { care, type PageRequest, pageOf } from '../answers'
import { CLEAN } from '../brands'
import type { Feature } from '../feature'
import { type Booking, bookingGroups, cancelReasons } from '../seed/orders'
import type { Customer } from '../world'
import { bookingsOf, moveBookedPoints } from './book'
import { contactOf } from './resolvers'

const showVisit = ({ id, createdAt, visitAt, group, service }: Booking, total: number) => ({
  shipmentOrderID: String(id),
  erpSaleOrderID: `SO${id}`,
  otherAppVoucherID: '',
  primaryShipItemName: service,
  createdOrderTime: createdAt,
  expectedDeliveryDate: visitAt,
  isCompleteDelivery: group === 4,
  isCancelDelivery: group === 6,
  shipmentOrderStatusGroupID: group,
  shipmentOrderStatusGroupName: bookingGroups[group],
  shipmentOrderStatusName: bookingGroups[group],
  totalRows: total,
  thumnail: CLEAN.logo,
})

type VisitKeys = { crmSaleOrderID?: number; erpSaleOrderID?: string; shipmentOrderID?: string }

function findVisit(customer: Customer, { crmSaleOrderID, erpSaleOrderID, shipmentOrderID }: VisitKeys) {
  const keys = [crmSaleOrderID, erpSaleOrderID, shipmentOrderID].map((key) =>
    String(key ?? '').replace('SO', ''),
  )
  return bookingsOf(customer).find(({ id }) => keys.includes(String(id)))
}

const gift = (applyDetailID: string) => ({
  productID: '311',
  productName: 'Khăn lau đa năng',
  productShortName: 'Khăn lau đa năng',
  productQuantity: 1,
  salePrice: 0,
  applyProductNo: '1',
  applyDetailID,
})

/** A service with its gift. The home service lists the gift once for each promotion. */
const seededLines = ({ service, price }: Booking) => [
  {
    productID: '301',
    productName: service,
    productShortName: service,
    productQuantity: 1,
    salePrice: price,
    retailPrice: price,
    lstHisOrderPromotion: [],
  },
  gift('1'),
  gift('2'),
]

const linesOf = (booking: Booking) =>
  booking.lines?.map(({ productID, name, quantity, price }) => ({
    productID,
    productName: name,
    productShortName: name,
    productQuantity: quantity,
    salePrice: price,
    retailPrice: price,
    lstHisOrderPromotion: [],
  })) ?? seededLines(booking)

const material = {
  productID: '321',
  productName: 'Băng keo cách nhiệt',
  usageQuantity: 1,
  freeQuantity: 1,
  salePriceWithVAT: 0,
}
const attached = (name: string) => ({
  attachmentID: name,
  attachmentName: `${name}.jpg`,
  urlImage: `/static/art/product/${name}.svg`,
})

function attachmentsOf({ lines, attachments = [], group }: Booking) {
  if (!lines) return group === 6 ? [] : [attached('aircon'), attached('washer')]
  return attachments.map((urlImage) => ({ attachmentID: urlImage, attachmentName: urlImage, urlImage }))
}

function showDetail(visit: Booking, customer: Customer) {
  const { id, createdAt, visitAt, group, price, voucher, points = 0 } = visit
  const { customerName, gender, customerPhone, deliveryAddress } = contactOf(customer)
  const own = {
    contactName: customerName,
    contactGender: gender,
    contactPhone: customerPhone,
    deliveryAddress,
  }
  const giftVoucher = voucher?.amount ?? 0
  const totalAmount = price + giftVoucher + points
  const total = {
    totalAmount,
    totalAmountProduct: totalAmount,
    totalPromotionDiscount: 0,
    giftVoucher,
    totalPaid: group === 4 ? price : 0,
    debt: group === 2 ? price : 0,
  }
  const steps = ['Tiếp nhận', 'Kỹ thuật viên đang đến', 'Hoàn thành'].map((name, index) => ({
    shipmentOrderStepID: index + 1,
    shipmentOrderStepName: name,
    shipmentOrderStatusName: name,
    isProcess: group === 4 || index < 2,
    processDate: group === 4 || index < 2 ? createdAt + index * 3_600_000 : null,
  }))
  return {
    brandID: 12,
    brandName: CLEAN.name,
    crmSaleOrderID: id,
    saleOrderKey: `KEY${id}`,
    createdDate: createdAt,
    customerNote: visit.note ?? '',
    ...(visit.contact ?? own),
    thumnail: CLEAN.logo,
    shipmentOrderStatusGroupID: group,
    shipmentOrderStatusGroupName: bookingGroups[group],
    isShowCancelDelivery: group === 2,
    salePriceTotal: { ...total, isSupplies: group === 4 },
    flowLists: steps,
    listAttachmentFile: attachmentsOf(visit),
    listDeliverUser: [
      { deliverUserID: '1', deliverUserName: 'Phan Văn Tài', imagePath: '/static/art/avatar/PT.svg' },
    ],
    listShipmentOrderMTResponses: group === 4 ? [material] : [],
    listHistoryOrderDetail: [
      {
        ...total,
        erpSaleOrderID: `SO${id}`,
        deliveryTime: visitAt,
        crmStatusName: bookingGroups[group],
        infoSaleOrderWorkFlowList: steps,
        listCareProductDetail: linesOf(visit),
      },
    ],
  }
}

type CancelRequest = { saleOrderID: number; lstERPSaleOrderID?: string[]; saleOrderKey?: string }

/** The home service: its visits, and cancelling one. */
export const visits: Feature = {
  customers: {
    getListHistoryByCustomer: ({ inputRequest }: { inputRequest: PageRequest }, { customer }) => {
      const all = bookingsOf(customer)
      const getHistoryCareServiceByPhone = pageOf(all, inputRequest).map((visit) =>
        showVisit(visit, all.length),
      )
      return care({ getListHistoryByCustomerResponse: { getHistoryCareServiceByPhone } })
    },
    getDetailHistoryByCustomerVudiver: ({ inputRequest }: { inputRequest: VisitKeys }, { customer }) => {
      const visit = findVisit(customer, inputRequest)
      if (!visit) return care({ isError: true, message: 'Không tìm thấy đơn dịch vụ.' })
      return care({
        cashPaymentInfo: {
          isError: false,
          cashVND: visit.group === 4 ? visit.price : 0,
          giftVoucherAmount: visit.voucher?.amount ?? 0,
          vudiverPoint: visit.points ?? 0,
        },
        getDetailHistoryByCustomerVudiverResponse: { detailSaleOrderHistory: showDetail(visit, customer) },
      })
    },
    getDataNoteCancel: () => care({ tmsDataNoteCancelResponse: cancelReasons }),
    cancelSaleOrder: ({ inputRequest }: { inputRequest: CancelRequest }, { world, customer }) => {
      const { saleOrderID, saleOrderKey } = inputRequest
      const visit = bookingsOf(customer).find(({ id }) => id === saleOrderID && saleOrderKey === `KEY${id}`)
      if (visit?.group !== 2) return care({ isError: true, message: 'Đơn dịch vụ không thể huỷ.' })
      visit.group = 6
      if (visit.points) moveBookedPoints(world, customer, visit.id, visit.points)
      return care()
    },
  },
}
