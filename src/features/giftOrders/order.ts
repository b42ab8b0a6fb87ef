/** What the form of a gift order checks, and what it sends. */
import type { ShipAddress, UserInfo } from '@/features/customer/state/userReducer'
import { SEX } from '@/foundation/constants/enum'
import { validateFullName } from '@/foundation/utils/customer'
import { validateNumberPhone } from '@/foundation/utils/phone'
import type { DeliveryTimeChoice, StoreInventory, SuggestedDate } from './state/orderPhysicGiftFormReducer'

/** Somebody else who receives the gift. */
export type Receiver = { name: string; gender: number; phone: string }
export const NOBODY: Receiver = { name: '', gender: SEX.MALE, phone: '' }

/** What is wrong with each field: an empty text when it is right, undefined until it has been checked. */
export type Problems = { name?: string; phone?: string }

/** `form` is how the app addresses the customer. */
export function nameProblem(name: string, form: string): string {
  if (!name.trim()) return 'Họ và tên không được bỏ trống'
  return validateFullName(name.trim()) ? '' : `Họ và tên ${form} vừa nhập chưa hợp lệ`
}

export function phoneProblem(phone: string, form: string): string {
  if (!phone) return 'Số điện thoại không được bỏ trống'
  return validateNumberPhone(phone) ? '' : `Số điện thoại ${form} vừa nhập chưa đúng định dạng`
}

/** The hour that was chosen before, as long as it is on offer; else the first one. */
export function timeOnOffer(
  dates: readonly SuggestedDate[] = [],
  before?: DeliveryTimeChoice | null,
): DeliveryTimeChoice {
  const isSame = (one: { deliveryTime: string }) => (other: { deliveryTime: string }) =>
    one.deliveryTime === other.deliveryTime
  const { selectedDate: day, selectedTime: hour } = before ?? {}
  const selectedDate = day && dates.find(isSame(day))
  const selectedTime = hour && selectedDate?.deliveryTimeValue?.find(isSame(hour))
  if (selectedTime) return { selectedDate, selectedTime }
  const first = dates.find(({ deliveryTimeValue }) => deliveryTimeValue?.length)
  return { selectedDate: first, selectedTime: first?.deliveryTimeValue?.[0] }
}

export type Gift = {
  rewardProgramId?: number
  rewardUnitId?: number
  attributes: { productCode?: string | null }
}

type Order = {
  gift: Gift
  customer: Partial<Pick<UserInfo, 'fullName' | 'gender' | 'phoneNumber'>>
  note: string
  time: DeliveryTimeChoice | null
  /** Where the gift is picked up. Without it, it is sent to the address. */
  store?: StoreInventory
  address: ShipAddress
  receiver?: Receiver
}

/** What the server takes to send the gift and to count it as received. */
export function toGiftOrderRequest({ gift, customer, note, time, store, address, receiver }: Order) {
  const rewardProgramId = gift.rewardProgramId ?? null
  const rewardUnitId = gift.rewardUnitId ?? null
  const place = store
    ? {
        deliveryProvinceId: store.provinceID,
        deliveryDistrictId: store.districtID,
        deliveryWardId: store.wardID,
        deliveryAddress: store.storeAddress,
        atStoreId: store.storeID,
      }
    : {
        deliveryProvinceId: address.shipProvinceId,
        deliveryDistrictId: address.shipDistrictId,
        deliveryWardId: address.shipWardId,
        deliveryAddress: address.shipAddress,
        atStoreId: 0,
      }
  return {
    createSaleOrderRequest: {
      ...place,
      customerPhone: customer.phoneNumber ?? null,
      customerGender: customer.gender ?? null,
      customerName: customer.fullName ?? null,
      customerNote: note,
      contactPhone: receiver?.phone ?? null,
      contactName: receiver?.name ?? null,
      contactGender: receiver?.gender ?? null,
      listProductRequests: [
        {
          productId: gift.attributes.productCode ?? null,
          inventoryStatusId: 1,
          quantity: 1,
          outputStoreId: (store ?? time?.selectedDate)?.storeID ?? null,
          deliveryTime: time?.selectedTime?.deliveryTime ?? null,
          groupDeliveryId: time?.selectedDate?.groupDeliveryID ?? null,
        },
      ],
    },
    rewardIssueGift: {
      rewardProgramId,
      rewardIssueGiftActions: [{ rewardUnitId, quantityRedeem: 1 }],
      rewardIssueGiftAttributes: {
        rewardProgramId: rewardProgramId === null ? null : String(rewardProgramId),
        rewardUnitId,
      },
    },
  }
}

export type GiftOrderRequest = ReturnType<typeof toGiftOrderRequest>
