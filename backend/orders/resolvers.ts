import { showAddress } from '../addresses/resolvers'
import { care, done, type PageRequest, pageOf } from '../answers'
import { CLEAN } from '../brands'
import type { Feature } from '../feature'
import { memory } from '../memory'
import {
  type Booking,
  bookingGroups,
  cancelReasons,
  cardCodes,
  type Order,
  seedBookings,
  seedOrders,
} from '../seed/orders'
import type { Customer } from '../world'

const ordersOf = memory((customer: Customer): Order[] => seedOrders(customer))
export const bookingsOf = memory((customer: Customer): Booking[] => seedBookings(customer))

const totalOf = ({ lines }: Order): number =>
  lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0)

function contactOf(customer: Customer) {
  const address = customer.addresses.find(({ ISDEFAULT }) => ISDEFAULT) ?? customer.addresses[0]
  const shown = address && showAddress(address)
  return {
    gender: customer.gender,
    customerName: customer.fullName,
    customerPhone: customer.phone,
    deliveryAddress:
      shown && [shown.SHIPADDRESS, shown.WARDNAME, shown.DISTRICTNAME, shown.PROVINCENAME].join(', '),
  }
}

const showOrder = (order: Order, customer: Customer) => ({
  ...contactOf(customer),
  brandId: order.brandId,
  brandName: order.brand.name,
  thumnailBranch: order.brand.logo,
  saleorderId: order.id,
  createDate: order.createdAt,
  deliveryTime: order.deliveredAt,
  isDelivery: order.state === 'delivered' || order.state === 'returned' ? 1 : 0,
  isDeleted: order.state === 'cancelled' ? 1 : 0,
  isFullReturnQuantity: order.state === 'returned' ? 1 : 0,
  isCancel: 0,
  totalAmount: totalOf(order),
  totalSalePrice: totalOf(order),
  promotionDiscount: 0,
  shippingCost: 0,
  totalPaid: order.paid,
  totalRemain: order.state === 'delivering' ? totalOf(order) - order.paid : 0,
  totalPoint: order.pointState < 0 ? 0 : Math.floor(totalOf(order) / 100),
  saleOrderState: order.pointState,
  payableTypeReceiptName: 'Tiền mặt khi nhận hàng',
  inventoryStatusId: 1,
})

function showDetail(order: Order, customer: Customer) {
  const isFresh = order.brandId === 3
  const payment = isFresh
    ? { totalmoneyPLR: order.paid, totalPaidPLR: order.paid, totalRemainPLR: 0 }
    : { cashVND: order.paid }
  return {
    ...showOrder(order, customer),
    isProcessed: order.pointState === 1,
    statusID: order.state === 'cancelled' ? 10 : 4,
    statusName: order.state === 'cancelled' ? 'Đã huỷ' : 'Hoàn tất',
    cashPaymentInfo: { isError: false, ...payment },
    listSaleOrdersDetail: order.lines.map((line, index) => ({
      ...line,
      saleOrderDetailId: `${order.id}-${index + 1}`,
      saleorderId: order.id,
      brandId: order.brandId,
      salePrice: line.price,
      salePriceERP: line.price,
      retailPrice: line.price,
      totalAmount: line.price * line.quantity,
      point: Math.floor((line.price * line.quantity) / 100),
      serialNumber: line.serials ?? [],
      outTransactionID: line.serials ? 5 : null,
      promotions: [],
    })),
  }
}

type OrderPage = PageRequest & { isHistory: number; isStatus?: number; brandID?: number }

const isInPage =
  ({ isHistory, isStatus = -1, brandID = -1 }: OrderPage) =>
  ({ state, brandId }: Order) =>
    (isHistory === 1) === (state !== 'delivering') &&
    (isStatus < 0 || (isStatus === 1) === (state === 'cancelled')) &&
    (brandID < 0 || brandID === brandId)

const findOrder = (customer: Customer, id: string) =>
  ordersOf(customer).find((order) => order.id === id.trim())

const showBooking = ({ id, createdAt, visitAt, group, service }: Booking, total: number) => ({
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

type BookingKeys = { crmSaleOrderID?: number; erpSaleOrderID?: string; shipmentOrderID?: string }

const findBooking = (
  customer: Customer,
  { crmSaleOrderID, erpSaleOrderID, shipmentOrderID }: BookingKeys,
) => {
  const keys = [crmSaleOrderID, erpSaleOrderID, shipmentOrderID].map((key) =>
    String(key ?? '').replace('SO', ''),
  )
  return bookingsOf(customer).find(({ id }) => keys.includes(String(id)))
}

function showBookingDetail(booking: Booking, customer: Customer) {
  const { id, createdAt, visitAt, group, service, price } = booking
  const contact = contactOf(customer)
  const total = {
    totalAmount: price,
    totalAmountProduct: price,
    totalPromotionDiscount: 0,
    giftVoucher: 0,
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
    brandName: 'Thợ Velmora',
    crmSaleOrderID: id,
    saleOrderKey: `KEY${id}`,
    createdDate: createdAt,
    customerNote: '',
    contactName: contact.customerName,
    contactGender: contact.gender,
    contactPhone: contact.customerPhone,
    deliveryAddress: contact.deliveryAddress,
    thumnail: CLEAN.logo,
    shipmentOrderStatusGroupID: group,
    shipmentOrderStatusGroupName: bookingGroups[group],
    isShowCancelDelivery: group === 2,
    salePriceTotal: total,
    flowLists: steps,
    listAttachmentFile: [],
    listDeliverUser: [
      { deliverUserID: '1', deliverUserName: 'Phan Văn Tài', imagePath: '/static/art/avatar/PT.svg' },
    ],
    listHistoryOrderDetail: [
      {
        ...total,
        erpSaleOrderID: `SO${id}`,
        deliveryTime: visitAt,
        crmStatusName: bookingGroups[group],
        infoSaleOrderWorkFlowList: steps,
        listCareProductDetail: [
          {
            productID: '301',
            productName: service,
            productShortName: service,
            productQuantity: 1,
            salePrice: price,
            retailPrice: price,
            lstHisOrderPromotion: [],
          },
        ],
      },
    ],
  }
}

type CancelRequest = { saleOrderID: number; lstERPSaleOrderID?: string[]; saleOrderKey?: string }

export const orders: Feature = {
  customers: {
    getSaleOrders: ({ inputRequest }: { inputRequest: OrderPage }, { customer }) => {
      const all = ordersOf(customer)
      const matching = all.filter(isInPage(inputRequest))
      const chains = new Map(all.map(({ brandId, brand }) => [brandId, brand.name]))
      return {
        ...done,
        isSyncingData: false,
        listBrandSO: [...chains].map(([brandId, brandName]) => ({ brandId, brandName })),
        listSaleOrders: pageOf(matching, inputRequest).map((order) => ({
          ...showOrder(order, customer),
          totalRow: matching.length,
        })),
      }
    },
    getSaleOrdersDetail: ({ inputRequest }: { inputRequest: { saleOrderId: string } }, { customer }) => {
      const order = findOrder(customer, inputRequest.saleOrderId)
      return { ...done, saleOrdersDetail: order && showDetail(order, customer) }
    },
    getSaleOrdersPLRDetail: ({ inputRequest }: { inputRequest: { saleOrderId: string } }, { customer }) => {
      const order = findOrder(customer, inputRequest.saleOrderId)
      return { ...done, saleOrdersDetail: order && showDetail(order, customer) }
    },
    getPointBySO: ({ saleOrderID }: { saleOrderID: string }, { customer }) => {
      const order = findOrder(customer, saleOrderID)
      const entry = order && {
        reason: 'Tích điểm mua hàng',
        points: Math.floor(totalOf(order) / 100),
        processTime: order.deliveredAt,
        transactionTitle: 'Tích điểm',
      }
      return care({
        getBySOResponse: {
          customerID: customer.id,
          saleOrder: saleOrderID,
          transactions: {
            pending: order?.pointState === 0 ? [entry] : [],
            processed: order?.pointState === 1 ? [entry] : [],
          },
        },
      })
    },
    getOusTrans: (
      { inputRequest }: { inputRequest: { saleOrderId: string; serialNumber: string } },
      { customer },
    ) => {
      const { saleOrderId, serialNumber } = inputRequest
      const isBought = findOrder(customer, saleOrderId)?.lines.some(({ serials }) =>
        serials?.includes(serialNumber),
      )
      const card = {
        serialNumber,
        transactionIMEI: cardCodes[serialNumber],
        expiryDate: '2028-12-31T00:00:00',
      }
      return { ...done, listGetOutTrans: isBought ? [card] : [] }
    },
    getListHistoryByCustomer: ({ inputRequest }: { inputRequest: PageRequest }, { customer }) => {
      const bookings = bookingsOf(customer)
      return care({
        getListHistoryByCustomerResponse: {
          getHistoryCareServiceByPhone: pageOf(bookings, inputRequest).map((booking) =>
            showBooking(booking, bookings.length),
          ),
        },
      })
    },
    getDetailHistoryByCustomerVudiver: ({ inputRequest }: { inputRequest: BookingKeys }, { customer }) => {
      const booking = findBooking(customer, inputRequest)
      if (!booking) return care({ isError: true, message: 'Không tìm thấy đơn dịch vụ.' })
      return care({
        cashPaymentInfo: { isError: false, cashVND: booking.group === 4 ? booking.price : 0 },
        getDetailHistoryByCustomerVudiverResponse: {
          detailSaleOrderHistory: showBookingDetail(booking, customer),
        },
      })
    },
    getDataNoteCancel: () => care({ tmsDataNoteCancelResponse: cancelReasons }),
    cancelSaleOrder: ({ inputRequest }: { inputRequest: CancelRequest }, { customer }) => {
      const [erpSaleOrderID] = inputRequest.lstERPSaleOrderID ?? []
      const booking = findBooking(customer, { crmSaleOrderID: inputRequest.saleOrderID, erpSaleOrderID })
      if (booking?.group !== 2) return care({ isError: true, message: 'Đơn dịch vụ không thể huỷ.' })
      booking.group = 6
      return care()
    },
  },
}
