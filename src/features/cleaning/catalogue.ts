/** The catalogue of cleaning services, what the customer has chosen in it, and the promotions of each service. */

/** What the header above the catalogue says. */
export const HEADER_CLEAN_PRODUCT = { NONE: -1, BASIC: 0, REMIND: 1, FREE: 2, REMIND_FREE: 3 } as const

type PromotionItem = {
  promotionID: number
  /** Both are null for a plain discount. */
  productID: string | null
  productName: string | null
  salePriceVAT: number
  discountValue: number
  discountMoney: number
  promotionIndex: number
  isPercentDiscount: number | boolean
}

/** A service with its price in the customer's province, as the back-end sends it. */
export type SalePrice = {
  svCategoryID: number
  svCategoryName: string
  svCategoryTypeID: number
  svCategoryTypeName: string
  productID: string
  productName: string
  shortProductName: string | null
  salePrice: number | null
  promotionSalePrice: number | null
  vat: number
  vatPercent: number
  quantity: number
  productImageUrl: string
  /** Place of the service's group in the catalogue. */
  index: number | null
  giftPromotionItem:
    | { promotionID: number; promotionName: string; isFixed: boolean | null; items: PromotionItem[] | null }[]
    | null
}

/** What the order needs of every service, and the price list doesn't say. */
const FIXED = {
  customerName: '',
  productID: '',
  inputIMEIID: 0,
  outputStoreID: 0,
  outputStoreName: null,
  isProductExpand: true,
  gasPrice: 0,
  createDate: null,
}

const toService = (price: SalePrice) => {
  const name = price.shortProductName?.trim() ? price.shortProductName : price.productName
  return {
    ...FIXED,
    productPromoID: String(price.productID),
    productPromoName: name,
    productName: name,
    salePrice: price.salePrice ?? 0,
    salePriceVAT: price.salePrice ?? 0,
    promotionSalePrice: price.promotionSalePrice,
    vat: price.vat,
    vatPercent: price.vatPercent,
    productImageUrl: price.productImageUrl,
    svCategoryID: price.svCategoryID,
    svCategoryName: price.svCategoryName,
    svCategoryTypeID: price.svCategoryTypeID,
    svCategoryTypeName: price.svCategoryTypeName,
    index: price.index,
    mainGroupID: price.svCategoryID,
    mainGroupName: price.svCategoryName,
    isFree: false,
    checked: false,
    /** How often the customer wants the service. */
    isTotal: 1,
  }
}

export type CleanServiceProduct = ReturnType<typeof toService>
export type CleanDeviceGroup = {
  mainGroupID: number
  mainGroupName: string
  listProductPromo: CleanServiceProduct[]
}
/** A service of which the header reminds the customer. `productID` says which. */
type HeaderItem = Pick<
  CleanServiceProduct,
  'productID' | 'productPromoID' | 'checked' | 'isTotal' | 'salePriceVAT'
>
export type CleanSection = {
  title: {
    type: (typeof HEADER_CLEAN_PRODUCT)[keyof typeof HEADER_CLEAN_PRODUCT]
    data: { productFrees: CleanServiceProduct[]; listDetailFromDate: HeaderItem[] }
  }
  data: CleanDeviceGroup[]
}
/** Empty before the first load and after a failed one, else a single section. */
export type CleanCatalogue = CleanSection[]

/** Services without a price can't be booked; their group is shown all the same. */
export function toCatalogue(prices: readonly SalePrice[]): CleanCatalogue {
  const groups = new Map<number, CleanDeviceGroup & { index: number }>()
  for (const price of prices) {
    const service = toService(price)
    const { mainGroupID, mainGroupName, productPromoID, salePrice } = service
    const group = groups.get(mainGroupID) ?? {
      mainGroupID,
      mainGroupName,
      listProductPromo: [],
      index: price.index ?? 0,
    }
    groups.set(mainGroupID, group)
    const isKnown = group.listProductPromo.some((other) => other.productPromoID === productPromoID)
    if (salePrice > 0 && !isKnown) group.listProductPromo.push(service)
  }
  const ordered = [...groups.values()].sort((a, b) => a.index - b.index || a.mainGroupID - b.mainGroupID)
  const title = {
    type: HEADER_CLEAN_PRODUCT.BASIC,
    data: { productFrees: [], listDetailFromDate: [] },
  }
  return [{ title, data: ordered.map(({ index: _, ...group }) => group) }]
}

const inGroups = (
  groups: readonly CleanDeviceGroup[],
  edit: (service: CleanServiceProduct) => CleanServiceProduct,
): CleanDeviceGroup[] =>
  groups.map((group) => ({ ...group, listProductPromo: group.listProductPromo.map(edit) }))

const unchosen = { checked: false, isTotal: 1 }

/** A tap on a service: its record with the new `checked`, and in `type` what was tapped. */
export type ServiceChange = Partial<CleanServiceProduct> &
  Pick<CleanServiceProduct, 'productPromoID' | 'checked'> & {
    type?: 'CHANGE_CHECK' | 'CHANGE_NUMBER_ADD' | 'CHANGE_NUMBER_REDUCER'
    isHeader?: boolean
    /** Also removes the service from the header. */
    isAll?: boolean
  }

export function applyChange(section: CleanSection, change: ServiceChange): CleanSection {
  const { type, isHeader, isAll, ...fields } = change
  const { productFrees, listDetailFromDate: header } = section.title.data
  const step = { CHANGE_CHECK: 0, CHANGE_NUMBER_ADD: 1, CHANGE_NUMBER_REDUCER: -1 }[type ?? 'CHANGE_CHECK']
  const withTitle = (data: Partial<CleanSection['title']['data']>) => ({
    ...section,
    title: { ...section.title, data: { ...section.title.data, ...data } },
  })
  if (change.isFree) {
    return withTitle({
      productFrees: productFrees.map((free) =>
        free.inputIMEIID === change.inputIMEIID ? { ...free, ...fields } : free,
      ),
    })
  }
  const isInHeader = ({ productID }: HeaderItem) => productID === change.productPromoID
  const data = inGroups(section.data, (service) => {
    const isMeant =
      service.mainGroupID === change.mainGroupID && service.productPromoID === change.productPromoID
    if (!isMeant) return service
    return change.checked
      ? { ...service, ...fields, isTotal: service.isTotal + step }
      : { ...service, ...unchosen }
  })
  const isInBoth = isAll && !change.checked
  if (!isHeader && !isInBoth) return { ...section, data }
  const changed = withTitle({
    listDetailFromDate: change.checked
      ? header.map((item) => (isInHeader(item) ? { ...item, isTotal: item.isTotal + step } : item))
      : header.filter((item) => !isInHeader(item)),
  })
  return isInBoth ? { ...changed, data } : changed
}

export const clearChoice = (section: CleanSection): CleanSection => ({
  ...section,
  data: inGroups(section.data, (service) => ({ ...service, ...unchosen })),
})

const chosenIn = ({ data }: CleanSection) =>
  data.flatMap(({ listProductPromo }) => listProductPromo).filter(({ checked }) => checked)

/** What the chosen services cost together, and whether any are chosen. */
export function sumUp(section?: CleanSection) {
  if (!section) return { hadData: false, mountTotal: 0 }
  const { productFrees, listDetailFromDate } = section.title.data
  const services = chosenIn(section)
  const paid = [...listDetailFromDate.filter(({ checked }) => checked), ...services]
  return {
    hadData: services.length > 0 || productFrees.some(({ checked }) => checked),
    mountTotal: paid.reduce((sum, { salePriceVAT, isTotal }) => sum + salePriceVAT * isTotal, 0),
  }
}

/** The services of the booking. When the header reminds of one that is also chosen below it, their numbers add up. */
export function chosenServices(section?: CleanSection): (CleanServiceProduct | HeaderItem)[] {
  if (!section) return []
  const { productFrees, listDetailFromDate: header } = section.title.data
  const services = chosenIn(section)
  const isSame = (a: { productPromoID: string }) => (b: { productPromoID: string }) =>
    a.productPromoID === b.productPromoID
  return [
    ...productFrees.filter(({ checked }) => checked),
    ...header.filter((item) => !services.some(isSame(item))),
    ...services.map((service) => {
      const recalled = header.filter(({ checked }) => checked).find(isSame(service))
      return recalled ? { ...service, isTotal: service.isTotal + recalled.isTotal } : service
    }),
  ]
}

/** Puts an earlier choice onto a catalogue that was loaded anew; what isn't offered any more drops out. */
export function carryOver(section: CleanSection, held: CleanSection): CleanSection {
  const { productFrees } = section.title.data
  const heldFrees = held.title.data.productFrees.filter(({ checked }) => checked)
  const heldServices = held.data.flatMap(({ listProductPromo }) => listProductPromo)
  const marked = (service: CleanServiceProduct, old?: CleanServiceProduct) =>
    old ? { ...service, checked: old.checked, isTotal: old.isTotal } : service
  return {
    title: {
      ...held.title,
      data: {
        ...held.title.data,
        productFrees: productFrees.map((free) =>
          marked(
            free,
            heldFrees.find(({ inputIMEIID }) => inputIMEIID === free.inputIMEIID),
          ),
        ),
      },
    },
    data: inGroups(section.data, (service) =>
      marked(
        service,
        heldServices.find(
          ({ mainGroupID, productPromoID }) =>
            mainGroupID === service.mainGroupID && productPromoID.trim() === service.productPromoID.trim(),
        ),
      ),
    ),
  }
}
