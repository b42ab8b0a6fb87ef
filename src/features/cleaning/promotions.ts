/** The promotions that come with the catalogue, and the customer's choice among them. */
import { formatMoney } from '@/foundation/utils/number'
import type { SalePrice } from './catalogue'
import { TMSDiscountType } from './tmsConstants'
import { isTheSameTMSProductId } from './tmsPaymentRules'

type Item = NonNullable<NonNullable<SalePrice['giftPromotionItem']>[number]['items']>[number]

/** A service with the groups of promotions that it comes with. */
export type MainProduct = {
  productID: string
  productName: string
  quantity: number
  salePrice: number | null
  salePricePromotion: number | null
  giftPromotions: {
    subCategoryPromotions: {
      productListGroups: {
        /** True: all options apply. False: the customer chooses one. Null: the order names none of them. */
        isFixed: boolean | null
        promotionID: number
        promotionName: string
        productLists: Item[]
      }[]
    }[]
  }
}
export type CataloguePromotions = { tmsResponseDataPromotions: { lstMainProducts: MainProduct[] } }

export const toPromotions = (prices: readonly SalePrice[]): CataloguePromotions => ({
  tmsResponseDataPromotions: {
    lstMainProducts: prices.map((price) => ({
      productID: price.productID,
      productName: price.productName,
      quantity: price.quantity,
      salePrice: price.salePrice,
      salePricePromotion: price.promotionSalePrice,
      giftPromotions: {
        subCategoryPromotions: [
          {
            productListGroups: (price.giftPromotionItem ?? []).map(({ items, ...group }) => ({
              ...group,
              productLists: items ?? [],
            })),
          },
        ],
      },
    })),
  },
})

export type PromotionOption = Item & { isActive: boolean; isMultiple?: true; isSingle?: boolean }
/** The options of one service; `isActive` marks the chosen ones. */
export type PromotionChoice = {
  productID: string
  quantity: number
  dataInputPromotionProducts: PromotionOption[]
}

/** The choice to begin with: of several options the first. */
export const firstChoice = (products: readonly MainProduct[]): PromotionChoice[] =>
  products.map(({ productID, quantity, giftPromotions }) => ({
    productID: productID.trim(),
    quantity,
    dataInputPromotionProducts: giftPromotions.subCategoryPromotions[0].productListGroups.flatMap(
      ({ isFixed, productLists }): PromotionOption[] => {
        if (isFixed) return productLists.map((item) => ({ ...item, isActive: true, isMultiple: true }))
        if (isFixed === null) return []
        const isSingle = productLists.length === 1
        return productLists.map((item, index) => ({ ...item, isActive: index === 0, isSingle }))
      },
    ),
  }))

/** Finds the entry for one service in a list. */
export const entryOf = <Entry extends { productID: string }>(
  list: readonly Entry[] | null | undefined,
  service: string,
): Entry | undefined => list?.find(({ productID }) => isTheSameTMSProductId(productID, service))

/** The services as an order names them, each with the options that apply. */
export const toProductRequest = (
  services: readonly { productPromoID: string; isTotal: number }[],
  choices: readonly PromotionChoice[],
) =>
  services.map(({ productPromoID, isTotal }) => {
    const productID = productPromoID.trim()
    const options = entryOf(choices, productID)?.dataInputPromotionProducts ?? []
    return {
      productID,
      quantity: isTotal,
      dataInputPromotionProducts: options
        .filter(({ isActive, promotionIndex }) => isActive && typeof promotionIndex === 'number')
        .map(({ promotionID, promotionIndex }) => ({ promotionID, promotionIndex })),
    }
  })

/** Chooses an option in place of the one that was chosen in its group. */
export const chooseOption = (
  choices: readonly PromotionChoice[],
  productID: string,
  picked: Pick<PromotionOption, 'promotionID' | 'promotionIndex'>,
): PromotionChoice[] =>
  choices.map((choice) =>
    choice.productID === productID.trim()
      ? {
          ...choice,
          dataInputPromotionProducts: choice.dataInputPromotionProducts.map((option) =>
            option.promotionID === picked.promotionID
              ? { ...option, isActive: option.promotionIndex === picked.promotionIndex }
              : option,
          ),
        }
      : choice,
  )

type Reduction = Pick<Item, 'productID' | 'productName' | 'discountValue' | 'isPercentDiscount'>

/** "Giảm 50.000₫", "Giảm 10%", or the name of the gift that comes with the service. */
export function promotionText({ productID, productName, discountValue, isPercentDiscount }: Reduction) {
  if (productID && productName) return productName
  switch (Number(isPercentDiscount)) {
    case TMSDiscountType.ByPercent:
      return `Giảm ${discountValue}%`
    case TMSDiscountType.ByNumber:
      return `Giảm ${formatMoney(discountValue)}`
    default:
      return ''
  }
}

type Prices = { productID: string; salePrice?: number | null; salePricePromotion?: number | null }

/** The price of one device, and the lower one that promotions make of it. */
export function pricesOf(
  service: { productPromoID: string; salePrice?: number; promotionSalePrice?: number | null },
  products?: readonly Prices[] | null,
): { price: number; promoted?: number } {
  const product = entryOf(products, service.productPromoID)
  const price = service.salePrice ?? product?.salePrice ?? 0
  const promoted = product && (product.salePricePromotion || service.promotionSalePrice)
  return promoted && promoted > 0 && promoted < price ? { price, promoted } : { price }
}
