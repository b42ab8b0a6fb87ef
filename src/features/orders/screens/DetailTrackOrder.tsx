import { VudiverButton } from '@/components/buttons/VudiverButton'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { TransferBlock } from '@/components/documents/TransferBlock'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { FooterDetailNew } from '../parts/FooterDetailNew'
import { ItemOrderDetail } from '../parts/ItemOrderDetail'
import { useOpenedOrder } from '../parts/useOpenedOrder'
import { useTransferAccounts } from '../parts/useTransferAccounts'
import { getEBillInfoFromOrder } from '../requests/invoices'
import { GetDetailTrackOrder, getPointBySO } from '../requests/orderDetail'
import { getBankAccount } from '../requests/paymentAccounts'
import { isGrocery, isShopOrder } from '../rules'
import type { SaleOrderDetail } from '../state/records'
import { slotOfOpenedOrder } from '../state/trackOrderReducer'
import { isCancelledOrder } from '../status'

/** Orders that can't be paid by a transfer, by their `deliveryTypeId` or their `inventoryStatusId`. */
const PAID_ON_DELIVERY = [421, 622]
const NOT_TO_TRANSFER = [2, 7]

/** What can be paid by a transfer. */
function dueOf(order: SaleOrderDetail, inventoryStatusId?: number): number {
  const isExcluded =
    isCancelledOrder(order) ||
    PAID_ON_DELIVERY.includes(order.deliveryTypeId ?? 0) ||
    NOT_TO_TRANSFER.includes(inventoryStatusId ?? 0)
  return isExcluded ? 0 : (order.totalRemain ?? 0)
}

/** A shop's order: where it is, what it holds, what it costs and earns. */
export function DetailTrackOrder({ navigation, route }: ScreenProps<'DetailTrackOrder'>) {
  const { saleOrderId, isCallCRM, inventoryStatusId } = route.params ?? {}
  const dispatch = useAppDispatch()
  const { dataDetailOrder: detail, dataPoint } = useAppSelector((state) => state.trackOrderReducer)
  const invoices = useAppSelector((state) => state.eBillReducer.getBillData)
  const order = detail.data

  const load = (isSilent: boolean) => dispatch(GetDetailTrackOrder(isSilent, saleOrderId, isCallCRM))
  function loadAll({ saleorderId }: SaleOrderDetail, isSilent = true) {
    void dispatch(getPointBySO())
    void dispatch(getEBillInfoFromOrder(String(saleOrderId ?? saleorderId)))
    return load(isSilent)
  }
  useOpenedOrder(navigation, (opened) => void loadAll(opened))

  const due = detail.sussessDetail && !isCallCRM ? dueOf(order, inventoryStatusId) : 0
  const accounts = useTransferAccounts(order, due > 0 ? `${order.saleorderId} ${due}` : undefined, () => {
    const outputTypes = (order.listSaleOrdersDetail ?? []).flatMap(({ outputTypeId }) => outputTypeId ?? [])
    return dispatch(
      getBankAccount({
        voucherConcern: order.saleorderId,
        originateStoreID: isGrocery({ brandId: order.brandId }) ? order.storeid : order.originateStoreID,
        voucherConcernType: isShopOrder(order.saleorderId) ? 1 : 4,
        paymentAmount: due,
        outputTypeId: outputTypes.join(',') || null,
      }),
    )
  })

  const billID = String(order.saleorderId ?? '')
  const hasInvoice = invoices.owner === billID && invoices.data.length > 0
  // A notification can open the invoice of another order over this screen.
  useOnFocus(navigation, () => {
    if (detail.sussessDetail && invoices.owner !== billID) void dispatch(getEBillInfoFromOrder(billID))
  })
  return (
    <WrapperContainerBase
      {...requestProps(slotOfOpenedOrder(detail), () => loadAll(order, false))}
      messageLoading="Đang tải thông tin đơn hàng"
      messageEmpty="Không có danh sách đơn hàng"
      navigation={navigation}
      nameTitle="Chi tiết đơn hàng"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ScrollPage onPull={() => load(true)}>
        <ItemOrderDetail data={order} isCallCRM={isCallCRM}>
          {due > 0 ? <TransferBlock accounts={accounts} amount={due} /> : null}
        </ItemOrderDetail>
        <FooterDetailNew data={order} points={dataPoint.data} isCallCRM={isCallCRM} />
        {hasInvoice ? (
          <VudiverButton
            text="Xem hoá đơn"
            type="secondary"
            onPress={() =>
              navigation.navigate('EBillWeb', { billID, templateIDs: null, businessType: 'EBillOrder' })
            }
          />
        ) : null}
      </ScrollPage>
    </WrapperContainerBase>
  )
}
