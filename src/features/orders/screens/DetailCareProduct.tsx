import { useState } from 'react'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { PopupCancelSaleOrder } from '@/components/dialogs/PopupCancelSaleOrder'
import { TransferBlock } from '@/components/documents/TransferBlock'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { requestProps } from '@/components/states/requestProps'
import { getPaymentAccount } from '@/features/cleaning/requests/paymentAccounts'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { FooterInforCustomNew } from '../parts/FooterInforCustomNew'
import { ItemOrderDetail } from '../parts/ItemOrderDetail'
import { useOpenedOrder } from '../parts/useOpenedOrder'
import { useTransferAccounts } from '../parts/useTransferAccounts'
import { cancelSaleOrder, getDataNoteCancel } from '../requests/cancellation'
import { GetDetailCareProductTMS, getPointBySO } from '../requests/orderDetail'
import { _RefeshLoadmoreTrackOrder } from '../requests/orderLists'
import { GetCleanSchedule } from '../requests/visits'
import { isCancelledVisit } from '../status'

/** A visit of the home service, which the customer can still cancel. */
export function DetailCareProduct({ navigation }: ScreenProps<'DetailCareProduct'>) {
  const dispatch = useAppDispatch()
  const state = useAppSelector((root) => root.trackOrderReducer)
  const { dataDetailOrder: detail, dataPoint, dataNoteCancel } = state
  const visit = detail.data
  const [isCancelling, setCancelling] = useState(false)

  const load = (isSilent = false) => dispatch(GetDetailCareProductTMS(isSilent))
  function loadAll() {
    void dispatch(getPointBySO())
    return load()
  }
  useOpenedOrder(navigation, () => {
    void loadAll()
    if (!dataNoteCancel.success) void dispatch(getDataNoteCancel())
  })

  const isOpen = visit.isShowCancelDelivery === true && !isCancelledVisit(visit)
  const due = detail.sussessDetail && isOpen ? (visit.salePriceTotal?.debt ?? 0) : 0
  const accounts = useTransferAccounts(visit, due > 0 ? `${visit.crmSaleOrderID} ${due}` : undefined, () =>
    dispatch(
      getPaymentAccount({
        voucherConcern: visit.crmSaleOrderID,
        paymentAmount: due,
        saleOrderID: visit.erpSaleOrderID,
      }),
    ),
  )

  async function askReason(): Promise<void> {
    const { error } = dataNoteCancel.success ? {} : await withLoader(dispatch(getDataNoteCancel()))
    if (error) tell({ message: error.errorReason })
    else setCancelling(true)
  }

  async function cancel(note: string): Promise<void> {
    setCancelling(false)
    const { crmSaleOrderID, saleOrderKey } = visit
    const { data, error } = await dispatch(cancelSaleOrder(note, crmSaleOrderID ?? '', saleOrderKey))
    if (!data && !error) return
    const loading = load(true)
    // After a failure the visit may be cancelled all the same, and only the answer was lost.
    const found = error ? (await withLoader(loading)).data : undefined
    if (error && !(found && isCancelledVisit(found))) tell({ message: error.errorReason })
    else tell({ type: 'success', message: 'Huỷ đơn thành công' })
    // The lists that this screen was opened from show the cancellation too.
    void dispatch(GetCleanSchedule())
    void dispatch(_RefeshLoadmoreTrackOrder(true))
  }

  return (
    <WrapperContainerBase
      {...requestProps(detail, loadAll, detail.sussessDetail ? visit : null)}
      messageLoading="Đang tải thông tin đơn hàng"
      messageEmpty="Không lấy được dữ liệu vui lòng thử lại sau"
      navigation={navigation}
      nameTitle="Chi tiết đơn hàng"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ScrollPage onPull={() => load(true)}>
        <ItemOrderDetail data={visit} isTMS>
          {due > 0 ? <TransferBlock accounts={accounts} amount={due} isVisit /> : null}
        </ItemOrderDetail>
        <FooterInforCustomNew data={visit} points={dataPoint.data} onCancleOrder={() => void askReason()} />
      </ScrollPage>
      <PopupCancelSaleOrder
        isVisible={isCancelling}
        reasons={dataNoteCancel.noteList}
        touchHideModal={() => setCancelling(false)}
        onSend={(note) => void cancel(note)}
      />
    </WrapperContainerBase>
  )
}
