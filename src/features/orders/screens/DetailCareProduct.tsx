import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { TransferBlock } from '@/components/documents/TransferBlock'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { FooterInforCustomNew } from '../parts/FooterInforCustomNew'
import { ItemOrderDetail } from '../parts/ItemOrderDetail'
import { useOpenedOrder } from '../parts/useOpenedOrder'
import { useTransferAccounts } from '../parts/useTransferAccounts'
import { getDataNoteCancel } from '../requests/cancellation'
import { GetDetailCareProductTMS, getPointBySO } from '../requests/orderDetail'
import { getPaymentAccount } from '../requests/paymentAccounts'
import { useCancelVisit } from '../shared/useCancelVisit'
import { slotOfOpenedOrder } from '../state/trackOrderReducer'
import { isCancelledVisit } from '../status'

/** A visit of the home service, which the customer can still cancel. */
export function DetailCareProduct({ navigation }: ScreenProps<'DetailCareProduct'>) {
  const dispatch = useAppDispatch()
  const state = useAppSelector((root) => root.trackOrderReducer)
  const { dataDetailOrder: detail, dataPoint, dataNoteCancel } = state
  const visit = detail.data

  const load = (isSilent = false) => dispatch(GetDetailCareProductTMS(isSilent))
  const { crmSaleOrderID: id, saleOrderKey } = visit
  const cancelling = useCancelVisit({ id, saleOrderKey }, () => void load(true))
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

  return (
    <WrapperContainerBase
      {...requestProps(slotOfOpenedOrder(detail), loadAll)}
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
        <FooterInforCustomNew data={visit} points={dataPoint.data} onCancleOrder={cancelling.begin} />
      </ScrollPage>
      {cancelling.popup}
    </WrapperContainerBase>
  )
}
