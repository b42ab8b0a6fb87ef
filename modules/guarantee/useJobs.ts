import type { WarrantyDetailEntry } from '@/features/orders/state/warrantyRecords'
import { useGiven } from '../parts/screens'
import type { JobParams } from './screens'

/** Gives the way to load a product's repairs, the newest first, or the one that is named. */
export function useJobs() {
  const { graphqlBase, queries } = useGiven<'Guarantee'>()
  return async ({ productId, outputVoucherDetailId, jobCardId = null }: JobParams) => {
    const inputRequest = {
      productID: productId,
      outputVoucherDetailID: outputVoucherDetailId,
      jobCardID: jobCardId,
      ticketWarrantyID: null,
    }
    const answer = await graphqlBase<{
      getProductWarrantyDetail: { listProductWarrantyDetail?: WarrantyDetailEntry[] | null }
    }>('query', queries.get_Detail_Guarantee, { inputRequest })
    return answer.getProductWarrantyDetail.listProductWarrantyDetail ?? []
  }
}
