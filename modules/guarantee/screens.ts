import type { WarrantyProduct } from '@/features/orders/state/warrantyRecords'

/** What names a repair to the service. Without a `jobCardId` it is the product's latest. */
export type JobParams = Pick<WarrantyProduct, 'productId' | 'outputVoucherDetailId'> & {
  jobCardId?: string | null
}
export type Screens = { Lists: undefined; Repair: { product: WarrantyProduct }; Job: JobParams }

/** A repair is received, and lasts. */
export const isInRepair = ({ jobCardStatusID }: Pick<WarrantyProduct, 'jobCardStatusID'>) =>
  jobCardStatusID === 0
