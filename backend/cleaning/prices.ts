import { orderPromotions, type Service, services } from '../seed/cleaning'

const HANOI = 5

const priceIn = (provinceID: number, { prices: [south, hanoi] }: Service) =>
  Number(provinceID) === HANOI ? hanoi : south

type Option = Service['promotions'][number]['options'][number]

const discountOf = ({ isPercentDiscount, discountValue }: Option, price: number): number =>
  isPercentDiscount ? Math.round((price * discountValue) / 100) : discountValue

/** The promotions of a service, numbered. Options are numbered within their promotion. */
const promotionsOf = ({ productID, promotions }: Service, price: number) =>
  promotions.map(({ promotionName, isFixed, options }, place) => {
    const promotionID = Number(productID) * 10 + place
    return {
      promotionID,
      promotionName,
      isFixed,
      items: options.map((option, index) => ({
        ...option,
        promotionID,
        promotionIndex: index + 1,
        discountMoney: discountOf(option, price),
        salePriceVAT: 0,
        quantity: 1,
      })),
    }
  })

type Chosen = { promotionID: number; promotionIndex: number }

/** What comes off the price: every option of a fixed promotion, of the others the one that was chosen. */
const discountFor = (promotions: ReturnType<typeof promotionsOf>, chosen: Chosen[]): number =>
  promotions
    .flatMap(({ isFixed, items }) => {
      const isChosen = ({ promotionID, promotionIndex }: Chosen) =>
        chosen.some((one) => one.promotionID === promotionID && one.promotionIndex === promotionIndex)
      return isFixed ? items : items.filter(isChosen).slice(0, 1)
    })
    .reduce((sum, { discountMoney }) => sum + discountMoney, 0)

/** The services of a province with their prices there. */
export const listPrices = (provinceID: number) =>
  services.flatMap((service) => {
    const salePrice = priceIn(provinceID, service)
    if (salePrice === null) return []
    const promotions = promotionsOf(service, salePrice)
    const certain = promotions.flatMap(({ items }) => (items.length === 1 ? items : []))
    const discount = discountFor(promotions, certain)
    return {
      productID: service.productID,
      svCategoryID: service.group.id,
      svCategoryName: service.group.name,
      svCategoryTypeID: 1,
      svCategoryTypeName: 'Vệ sinh',
      productName: `Dịch vụ ${service.name.toLowerCase()}`,
      shortProductName: service.name,
      salePrice,
      promotionSalePrice: discount > 0 ? salePrice - discount : 0,
      vat: 0,
      vatPercent: 8,
      quantity: 1,
      index: service.group.id,
      productImageUrl: `/static/art/service/${service.picture}.svg`,
      giftPromotionItem: promotions,
    }
  })

export type Wanted = { productID: string; quantity: number; dataInputPromotionProducts?: Chosen[] | null }

/** The services of an order, each with its price; what the province doesn't offer is left out. */
export function priceServices(provinceID: number, wanted: Wanted[]) {
  const offered = listPrices(provinceID).filter(({ salePrice }) => salePrice > 0)
  return wanted.flatMap(({ productID, quantity, dataInputPromotionProducts }) => {
    const service = offered.find((one) => one.productID === String(productID).trim())
    if (!service || !(quantity > 0)) return []
    const discount = discountFor(service.giftPromotionItem, dataInputPromotionProducts ?? [])
    return { ...service, quantity, discount }
  })
}
export type PricedService = ReturnType<typeof priceServices>[number]

const sum = (priced: PricedService[], of: (one: PricedService) => number) =>
  priced.reduce((total, one) => total + of(one) * one.quantity, 0)

/** What the order costs before vouchers, and which promotions of the whole order have lowered that. */
export function priceOrder(priced: PricedService[]) {
  const totalAmount = sum(priced, ({ salePrice }) => salePrice)
  const ofServices = sum(priced, ({ discount }) => discount)
  const devices = sum(priced, () => 1)
  const promotions = orderPromotions
    .filter((promotion) => devices >= promotion.devices && totalAmount - ofServices >= promotion.from)
    .map((promotion) => ({
      ...promotion,
      discountMoney: discountOf(promotion.option, totalAmount - ofServices),
    }))
  const ofOrder = promotions.reduce((total, { discountMoney }) => total + discountMoney, 0)
  const salePriceTotal = Math.min(totalAmount, ofServices + ofOrder)
  return { totalAmount, salePriceTotal, due: totalAmount - salePriceTotal, promotions }
}
