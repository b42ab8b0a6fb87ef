/** Asks for a repair of the open product, with photos and videos. */
import { toAttachment, uploadOnce } from '@/features/request/attachments'
import { ask, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { getInfoUser } from '@/foundation/utils/customer'
import { type CustomError, STATUS_CODE_NETWORK, setCustomError } from '@/network/errors'
import { mutations } from '@/network/graphql'
import { repair } from '../state/guaranteeReducer'
import type { WarrantyProduct, WarrantyRequestItem } from '../state/warrantyRecords'
import { GetDataGuaranteeInit } from './warranties'

function textOf({ code }: CustomError): string {
  const { gender, fullName } = getInfoUser()
  return code === STATUS_CODE_NETWORK
    ? `${gender} ${fullName} vui lòng kiểm tra lại trạng thái yêu cầu ở danh sách bảo hành, cảm ơn ${gender}.`
    : `${gender} ${fullName} vui lòng kiểm tra lại kết nối mạng, sau đó gửi lại nội dung giúp chúng tôi. Cảm ơn ${gender}`
}

const create = (product: Partial<WarrantyProduct>, description: string, links: string[]) =>
  ask({
    document: mutations.setGuarantee,
    variables: {
      ERPRequestCreateCare: {
        productID: product.productId,
        quantity: product.totalQuantityJobCard,
        imei: product.iMei ?? '',
        customerName: getInfoUser().fullName,
        outputVoucherID: product.outputVoucherId,
        outputVoucherDetailID: product.outputVoucherDetailId,
        description,
        listURLImage: links.map(toAttachment),
      },
    },
    at: 'createWarrantyResult',
    read: (result: object) => result,
    timeout: 20_000,
  })

/** Sends nothing while another request is on its way. A retry sends the item that failed. */
export const sentCommentGuarantee =
  (
    newItem: WarrantyRequestItem | undefined,
    isRetry: boolean | undefined,
    onEnd: () => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { stateSentRequest, dataDetailGuarantee } = getState().guaranteeReducer
    if (stateSentRequest.fetching) return
    const { outputVoucherDetailId } = dataDetailGuarantee.itemDetail
    const item = (isRetry ? stateSentRequest.infoRequest : newItem) ?? {}
    // False until the files have arrived. Before that no repair was asked for, so there is none to look for at the
    // server.
    let isAsked = false
    await dispatch(
      request({
        send: async (checkAwaited) => {
          if (!item._data) throw setCustomError()
          const { content, medias } = item._data
          const links = await uploadOnce(medias)
          checkAwaited()
          isAsked = true
          return create(dataDetailGuarantee.itemDetail, content, links)
        },
        key: JSON.stringify([outputVoucherDetailId, item._data?.content]),
        landed: async (dispatch) => {
          if (!isAsked) return undefined
          const found = await dispatch(GetDataGuaranteeInit(false, true))
          const isThere = found?.getProductWarranty.listProductWarranty.some(
            (row) =>
              row.outputVoucherDetailId === outputVoucherDetailId &&
              row.description === item._data?.content &&
              row.jobCardStatusID === 0,
          )
          return isThere ? {} : undefined
        },
        text: textOf,
        events: {
          start: () => repair.start(item),
          succeed: (result) => [repair.succeed(result), () => onEnd()],
          fail: (failure) => [() => onEnd(), repair.fail(failure)],
        },
      }),
    )
  }
