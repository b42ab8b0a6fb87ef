import { chooseOption, firstChoice, type MainProduct, pricesOf, promotionText } from './promotions'

const off = (discountValue: number, isPercentDiscount = 0) => ({
  discountValue,
  isPercentDiscount,
  productID: null,
  productName: null,
})

test.each([
  [off(50_000), 'Giảm 50.000₫'],
  [off(10, 1), 'Giảm 10%'],
  [{ ...off(0), productID: '331', productName: 'Tặng lưới lọc bụi' }, 'Tặng lưới lọc bụi'],
  [{ ...off(50_000), productID: '', productName: '' }, 'Giảm 50.000₫'],
])('a promotion in words: %j', (option, text) => {
  expect(promotionText(option)).toBe(text)
})

test.each([
  ['without a list', undefined, 100, { price: 249 }],
  [
    'with a promotion',
    [{ productID: ' 301 ', salePrice: 249, salePricePromotion: 199 }],
    0,
    { price: 249, promoted: 199 },
  ],
  [
    'with that of the catalogue',
    [{ productID: '301', salePrice: 249, salePricePromotion: 0 }],
    209,
    { price: 249, promoted: 209 },
  ],
  [
    'promoted to the same price',
    [{ productID: '301', salePrice: 249, salePricePromotion: 249 }],
    0,
    { price: 249 },
  ],
  ['whose list names another one', [{ productID: '301', salePrice: 0 }], 0, { price: 249 }],
  ['not in the list', [{ productID: '302', salePrice: 1, salePricePromotion: 1 }], 209, { price: 249 }],
])('the price of a service %s', (_, products, promotionSalePrice, prices) => {
  expect(pricesOf({ productPromoID: '301', salePrice: 249, promotionSalePrice }, products)).toEqual(prices)
})

test('an option replaces the chosen one of its own group only, though other groups use the same numbers', () => {
  const group = (promotionID: number) => ({
    isFixed: false,
    promotionID,
    promotionName: '',
    productLists: [1, 2].map((promotionIndex) => ({
      ...off(5),
      promotionID,
      promotionIndex,
      salePriceVAT: 0,
      discountMoney: 5,
    })),
  })
  const service: MainProduct = {
    productID: ' 308 ',
    productName: '',
    quantity: 1,
    salePrice: 1,
    salePricePromotion: 0,
    giftPromotions: { subCategoryPromotions: [{ productListGroups: [group(70), group(80)] }] },
  }
  const activeIn = (choices: ReturnType<typeof firstChoice>) =>
    choices[0].dataInputPromotionProducts.filter(({ isActive }) => isActive)
  const chosen = chooseOption(firstChoice([service]), '308', { promotionID: 80, promotionIndex: 2 })
  expect(activeIn(chosen)).toMatchObject([
    { promotionID: 70, promotionIndex: 1 },
    { promotionID: 80, promotionIndex: 2 },
  ])
})
