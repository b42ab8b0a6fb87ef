/** The order that a cleaning is booked with: what is still missing in the form, and what the home service is sent. */
import { regExpCharVNForAddress } from '@/foundation/constants/patterns'
import type { InfoUser, ShipAddress } from '@/foundation/utils/customer'
import { _isVietnamesePhoneNumber, validateNumberPhone } from '@/foundation/utils/phone'
import { compareObj } from '@/foundation/utils/validate'
import type { chosenServices } from './catalogue'
import { type PromotionChoice, toProductRequest } from './promotions'
import type { BookingFormValue } from './state/cleanSchedule'
import type { VisitTimes, VoucherRequest } from './state/records'
import { _getFullAddress, getDateDefault, getUserGenders, isNameAccepted } from './tmsHelpers'
import { isProfileInfoNone } from './tmsPaymentRules'

type Services = ReturnType<typeof chosenServices>

/** All that makes up a booking, as it stands when the customer sends it. */
export type BookingSubmission = BookingFormValue & {
  customer: InfoUser
  addressFullShip: ShipAddress
  services: Services
}

const NAME_REFUSED = 'Tên bạn vừa nhập không hợp lệ '
const NAME_MISSING = 'Bạn vui lòng nhập đầy đủ thông tin để đặt lịch'
const PHONE_MISSING = 'Vui lòng nhập số điện thoại người thân'
const PHONE_REFUSED = 'Số điện thoại người thân không đúng định dạng'

// The text below a field when something is wrong with it; otherwise empty.

const checkName = (name: string, missing: string) => {
  if (!name.trim()) return missing
  return isNameAccepted(name) ? '' : NAME_REFUSED
}
export const validateFullnameInput = (name: string) => checkName(name, NAME_MISSING)
export const validateContactName = (name: string) => checkName(name, 'Tên người thân không được bỏ trống')

export function validateCustomerPhone(phone: string): string {
  if (!phone.trim()) return PHONE_MISSING
  return _isVietnamesePhoneNumber(phone) && validateNumberPhone(phone) ? '' : PHONE_REFUSED
}

/** What the customer reads of the first thing that is missing or wrong; empty when the booking can be sent. */
export function validateInfoSetClean(submission: BookingSubmission): string {
  const { infoCustomer, profileNoneInfo, checkedCompanyBill: bill, addressFullShip } = submission
  const isNameless = isProfileInfoNone(submission.customer)
  const isRelative = !infoCustomer.isCheckedMysefl
  const address = _getFullAddress({ addressFullShip })
  const { ContactName, ContactPhone } = infoCustomer
  const faults = [
    submission.dateSelected && submission.timeSelected ? '' : 'Vui lòng chọn thời gian đặt lịch',
    isNameless && validateFullnameInput(profileNoneInfo.fullName),
    isNameless && profileNoneInfo.gender === 2 && 'Vui lòng chọn giới tính ',
    !regExpCharVNForAddress.test(address.normalize('NFC').replace(/[.,\s]/g, '')) &&
      'Địa chỉ chứa kí tự không hợp lệ',
    bill.ischecked && !bill.companyName && 'Vui lòng nhập tên công ty',
    bill.ischecked && !bill.companyAddress && 'Vui lòng nhập địa chỉ công ty',
    bill.ischecked && !bill.companyTaxNo && 'Vui lòng nhập mã số thuế',
    isRelative && checkName(ContactName, 'Vui lòng nhập tên người thân'),
    isRelative && validateCustomerPhone(ContactPhone),
    !address && 'Vui lòng thêm địa chỉ giao hàng',
  ]
  return faults.find(Boolean) || ''
}

const PHOTO = 1
const VIDEO = 2

/** Films come first. */
function toAttachments(links: readonly string[]) {
  const files = links.map((attachmentName) => ({
    attachmentName,
    attachmentTypeID: attachmentName.includes('.mp4') ? VIDEO : PHOTO,
  }))
  return files.sort((a, b) => b.attachmentTypeID - a.attachmentTypeID)
}

type Priced = { promotions: readonly PromotionChoice[]; vouchers: VoucherRequest[]; times: VisitTimes }

/** `links` are those of the uploaded photos and films. */
export function toOrderRequest(submission: BookingSubmission, priced: Priced, links: readonly string[]) {
  const { customer, addressFullShip, services, profileNoneInfo, checkedCompanyBill: bill } = submission
  const { isCheckedMysefl, ContactName, ContactPhone, ContactGender } = submission.infoCustomer
  const isNameless = isProfileInfoNone(customer)
  const fullName = isNameless ? profileNoneInfo.fullName.trim() : customer.fullName
  const gender = getUserGenders(customer.gender)
  const ownGender = isNameless ? profileNoneInfo.gender : gender
  const contactMobile = (!isCheckedMysefl && ContactPhone) || customer.phoneNumber
  return {
    fullName,
    shippAddress: addressFullShip.shipAddress,
    provinceID: addressFullShip.shipProvinceId,
    districtID: addressFullShip.shipDistrictId,
    wardID: addressFullShip.shipWardId,
    gender,
    contactName: (!isCheckedMysefl && ContactName) || fullName,
    contactMobile,
    contactGender: isCheckedMysefl ? ownGender : ContactGender,
    phoneNumber: contactMobile,
    quantity: services.reduce((sum, { isTotal }) => sum + isTotal, 0),
    timeExpectDelivery: submission.timeSelected,
    // The service reads the store of the first day, whichever day was chosen.
    outPutStoreID: getDateDefault(priced.times)?.storeID,
    deliveryTypeID: 0,
    listProductService: toProductRequest(services, priced.promotions),
    promotionNewInputs: [],
    listGiftVoucherRequest: priced.vouchers,
    listAttachnment: toAttachments(links),
    note: submission.contentNote,
    companyName: bill.ischecked ? bill.companyName : null,
    companyAddress: bill.ischecked ? bill.companyAddress : null,
    companyTaxNo: bill.ischecked ? bill.companyTaxNo : null,
    pointOfUse: { isPointOfUse: submission.isPointOfUse },
  }
}

export type OrderRequest = ReturnType<typeof toOrderRequest>

/** What tells one visit from another: its time and services. */
type WantedVisit = Pick<OrderRequest, 'timeExpectDelivery' | 'listProductService'>

export const isSameVisit = (a: WantedVisit, b: WantedVisit): boolean =>
  a.timeExpectDelivery === b.timeExpectDelivery && compareObj(a.listProductService, b.listProductService)

/** The number under which the home service knows this app. */
const THIS_APP = 13

/** The order as the older way to book sends it (`setSchedule`). `storeID` is that of the chosen day. */
export function toEarlierOrder({
  customer,
  services,
  ...submission
}: BookingSubmission & { storeID: number }) {
  const { infoCustomer, addressFullShip, checkedCompanyBill: bill } = submission
  const { isCheckedMysefl, ContactName, ContactPhone } = infoCustomer
  const deliveryAddress = _getFullAddress({ addressFullShip })
  return {
    customerName: bill.ischecked ? bill.companyName : customer.fullName,
    customerAddress: bill.ischecked ? bill.companyAddress : deliveryAddress,
    contactName: (!isCheckedMysefl && ContactName) || customer.fullName,
    contactPhone: (!isCheckedMysefl && ContactPhone) || customer.phoneNumber,
    taxID: bill.ischecked ? bill.companyTaxNo : '',
    deliveryAddress,
    note: submission.contentNote,
    provinceID: addressFullShip.shipProvinceId,
    districtID: addressFullShip.shipDistrictId,
    wardID: addressFullShip.shipWardId,
    gender: customer.gender === 'Anh',
    outputStoreID: submission.storeID,
    deliveryTime: submission.timeSelected,
    createdByOtherAPPS: THIS_APP,
    saleOrderDetailList: services.map((service) => {
      const isFree = 'isFree' in service && service.isFree
      return {
        productID: service.productPromoID,
        ...(isFree && { inputIMEIID: [service.inputIMEIID] }),
        quantity: service.isTotal,
        salePrice: isFree || !('salePrice' in service) ? 0 : service.salePrice,
        salePriceVAT: isFree ? 0 : service.salePriceVAT,
        VAT: 'vat' in service ? service.vat : undefined,
        VATPercent: 'vatPercent' in service ? service.vatPercent : undefined,
      }
    }),
  }
}

export type EarlierOrder = ReturnType<typeof toEarlierOrder>
