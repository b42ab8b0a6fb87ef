import { done, type PageRequest, pageOf } from '../answers'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { type Product, seedProducts, seedReminders } from '../seed/warranties'
import type { Customer } from '../world'

const productsOf = memory((customer: Customer): Product[] => seedProducts(customer))

function showProduct({ productId, brand, repair, ...product }: Product, customer: Customer, now: number) {
  return {
    mobilePhone: customer.phone,
    productId,
    productName: product.productName,
    iMei: product.iMei,
    outOfSystemDate: product.boughtAt,
    toDate: product.endsAt,
    typeWarranty: product.endsAt > now ? 'Còn bảo hành' : 'Hết bảo hành',
    brandID: brand.partnerID,
    thumnailBranch: brand.logo,
    outputVoucherId: `OV${productId}`,
    outputVoucherDetailId: `OVD${productId}`,
    totalQuantityJobCard: 1,
    quantityRemaining: repair?.jobCardStatusID === 0 ? 0 : 1,
    createdDate: 0,
    ...repair,
  }
}

type WarrantyPage = PageRequest & { isFinish?: number; typeWarranty?: number }
type WarrantyRequest = {
  productID: string
  description?: string
  listURLImage?: { image: string }[]
}

/** What was bought, how long it has a warranty, and repairs. */
export const warranties: Feature = {
  seed: (customer) => ({ getRemindCustomer: seedReminders(customer) }),
  customers: {
    getProductWarranty: ({ inputRequest }: { inputRequest: WarrantyPage }, { world, customer }) => {
      const { isFinish, typeWarranty = -1 } = inputRequest
      const now = world.now()
      const products = productsOf(customer)
        .filter(({ repair }) => isFinish !== 1 || repair?.jobCardStatusID === 1)
        .filter(({ endsAt }) => typeWarranty < 0 || (typeWarranty === 1) === endsAt > now)
        .map((product) => showProduct(product, customer, now))
      const listProductWarranty = pageOf(products, inputRequest).map((product, index) => ({
        ...product,
        totalNumber: products.length,
        rowNumber: index + 1,
      }))
      return { ...done, isSyncingData: false, listProductWarranty }
    },
    getProductWarrantyDetail: ({ inputRequest }: { inputRequest: WarrantyRequest }, { world, customer }) => ({
      ...done,
      listProductWarrantyDetail: productsOf(customer)
        .filter(({ productId, repair }) => productId === inputRequest.productID && repair)
        .map((product) => ({
          ...showProduct(product, customer, world.now()),
          listImage: product.repair?.images,
          listResultSurvey: [],
        })),
    }),
    createWarrantyRequest: ({ inputRequest }: { inputRequest: WarrantyRequest }, { world, customer }) => {
      const { productID, description = '', listURLImage = [] } = inputRequest
      const product = productsOf(customer).find(({ productId }) => productId === productID)
      if (!product) return { isError: true, message: 'Không tìm thấy sản phẩm.' }
      product.repair = {
        jobCardId: `JC${productID}`,
        jobCardStatusID: 0,
        jobCardStatus: 'Đã tiếp nhận',
        createdDate: world.now(),
        description,
        images: listURLImage.map(({ image }) => image),
      }
      return { ...done, createWarrantyResult: { message: 'Yêu cầu đã được tiếp nhận.', messageDetail: '' } }
    },
  },
}
