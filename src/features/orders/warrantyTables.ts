/** The tabs and filters of the warranty screens. */
import { lists, type WarrantyList } from './state/guaranteeReducer'

export const ENUM_MAIN_TAB = { LIST_GUARANTEE: 1, LIST_TRACK_GUARANTEE: 2, LIST_REMIND_PRODUCT: 3 } as const

export const CONST_MAIN_CATE_GUARANTEE = [
  { brandName: 'Bảo dưỡng thiết bị', brandId: ENUM_MAIN_TAB.LIST_REMIND_PRODUCT },
  { brandName: 'Danh sách sản phẩm', brandId: ENUM_MAIN_TAB.LIST_GUARANTEE },
  { brandName: 'Lịch sử bảo hành', brandId: ENUM_MAIN_TAB.LIST_TRACK_GUARANTEE },
]

const typesOf = (list: WarrantyList) => ({
  nameReduxStart: lists[list].start.type,
  nameReduxSuccess: lists[list].succeed.type,
  nameReduxError: lists[list].fail.type,
})
const row = (brandName: string, brandId: number, nameRedux: WarrantyList) => ({
  brandName,
  brandId,
  ...typesOf(nameRedux),
  nameRedux,
})

/** The lists by the kind of warranty, which the service knows by `brandId`. */
export const CONST_STATE_GUARANTEE = [
  row('Tất cả', -1, 'stateDataGuaranteeAll'),
  row('Còn bảo hành', 1, 'stateDataGuarantee'),
  row('Hết bảo hành', 0, 'stateDataGuaranteeExpired'),
]

export const CONST_TYPE_HISTORY_GUARANTEE = [
  { brandName: 'Tất cả', brandId: -1, ...typesOf('stateDataGuaranteeAll'), nameRedux: 'hisGuarantee' },
]

export const CONST_STATUS_TICKET = [
  { brandId: 1, brandName: 'Tiếp nhận' },
  { brandId: 0, brandName: 'Hoàn tất' },
]
