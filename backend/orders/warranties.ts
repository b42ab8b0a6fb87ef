import { done, type PageRequest, pageOf } from '../answers'
import type { CustomerCall, Feature } from '../feature'
import { memory } from '../memory'
import { type Product, type Repair, seedProducts, seedReminders } from '../seed/warranties'
import type { Customer } from '../world'

const productsOf = memory((customer: Customer): Product[] => seedProducts(customer))
const isFinished = ({ jobCardStatusID }: Repair) => jobCardStatusID === 1

function showProduct(
  { brand, repairs, ...product }: Product,
  repair: Repair | undefined,
  call: CustomerCall,
) {
  return {
    mobilePhone: call.customer.phone,
    productId: product.productId,
    productName: product.productName,
    iMei: product.iMei,
    outOfSystemDate: product.boughtAt,
    toDate: product.endsAt,
    typeWarranty: product.endsAt > call.world.now() ? 'Còn bảo hành' : 'Hết bảo hành',
    brandID: brand.partnerID,
    thumnailBranch: brand.logo,
    outputVoucherId: `OV${product.productId}`,
    outputVoucherDetailId: `OVD${product.productId}`,
    totalQuantityJobCard: 1,
    quantityRemaining: repairs[0]?.jobCardStatusID === 0 ? 0 : 1,
    createdDate: 0,
    ...repair,
  }
}

type WarrantyPage = PageRequest & { isFinish?: number; typeWarranty?: number }
type WarrantyRequest = {
  productID: string
  jobCardID?: string | null
  description?: string
  listURLImage?: { image: string }[]
}

/** What was bought, how long it has a warranty, and repairs. */
export const warranties: Feature = {
  seed: (customer) => ({ getRemindCustomer: seedReminders(customer) }),
  customers: {
    getProductWarranty: ({ inputRequest }: { inputRequest: WarrantyPage }, call) => {
      const { isFinish, typeWarranty = -1 } = inputRequest
      const products = productsOf(call.customer)
        .filter(({ endsAt }) => typeWarranty < 0 || (typeWarranty === 1) === endsAt > call.world.now())
        .flatMap((product) =>
          isFinish === 1
            ? product.repairs.filter(isFinished).map((repair) => showProduct(product, repair, call))
            : showProduct(product, product.repairs[0], call),
        )
      const listProductWarranty = pageOf(products, inputRequest).map((product, index) => ({
        ...product,
        totalNumber: products.length,
        rowNumber: index + 1,
      }))
      return { ...done, isSyncingData: false, listProductWarranty }
    },
    getProductWarrantyDetail: ({ inputRequest }: { inputRequest: WarrantyRequest }, call) => ({
      ...done,
      listProductWarrantyDetail: productsOf(call.customer)
        .filter(({ productId }) => productId === inputRequest.productID)
        .flatMap((product) =>
          product.repairs
            .filter(({ jobCardId }) => !inputRequest.jobCardID || jobCardId === inputRequest.jobCardID)
            .map((repair) => ({
              ...showProduct(product, repair, call),
              listImage: repair.images,
              listResultSurvey: [],
            })),
        ),
    }),
    createWarrantyRequest: ({ inputRequest }: { inputRequest: WarrantyRequest }, { world, customer }) => {
      const { productID, description = '', listURLImage = [] } = inputRequest
      const product = productsOf(customer).find(({ productId }) => productId === productID)
      if (!product) return { isError: true, message: 'Không tìm thấy sản phẩm.' }
      product.repairs.unshift({
        jobCardId: `JC${productID}${product.repairs.length + 1}`,
        jobCardStatusID: 0,
        jobCardStatus: 'Đã tiếp nhận',
        createdDate: world.now(),
        description,
        images: listURLImage.map(({ image }) => image),
      })
      return { ...done, createWarrantyResult: { message: 'Yêu cầu đã được tiếp nhận.', messageDetail: '' } }
    },
  },
}
