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
      getProductWarrantyDetail: {
        isError: boolean | null
        message?: string
        listProductWarrantyDetail?: WarrantyDetailEntry[] | null
      }
    }>('query', queries.get_Detail_Guarantee, { inputRequest })
    const { isError, message, listProductWarrantyDetail: jobs } = answer.getProductWarrantyDetail
    // Nulls of a gateway don't say that there are none: a request that has arrived would be sent again.
    if (!jobs && isError !== false) throw { errorReason: message }
    return jobs ?? []
  }
}
