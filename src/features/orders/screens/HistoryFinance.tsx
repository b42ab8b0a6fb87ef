import { useState } from 'react'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { useCustomer } from '@/foundation/utils/customer'
import { BillCard } from '../parts/BillCard'
import { useBillReload } from '../parts/useBillReload'
import { getHistoryPaymentCollectionService, payBill, resetCheckBillState } from '../requests/bills'
import { type PaymentCollectionItem, slotOfPayment } from '../state/historyFinanceReducer'

/** The bills that the customer paid through the app, and those that are still open. */
export function HistoryFinance({ navigation }: ScreenProps<'HistoryFinance'>) {
  const dispatch = useAppDispatch()
  const slot = useAppSelector((state) => state.historyFinanceReducer.historyPaymentCollectionService)
  const isChecking = useAppSelector((state) => state.historyFinanceReducer.checkBillService.loading)
  const { gender } = useCustomer()
  const [paying, setPaying] = useState('')
  const load = () => dispatch(getHistoryPaymentCollectionService())
  const reload = useBillReload(navigation, load, !!slot.data?.length)

  function open({ saleOrderId }: PaymentCollectionItem): void {
    dispatch(resetCheckBillState())
    navigation.navigate('OrderDetailsFinance', { saleOrderId, prevScreen: 'HistoryFinance' })
  }
  async function pay(bill: PaymentCollectionItem): Promise<void> {
    setPaying(bill.saleOrderId)
    const { saleOrderId: saleOrderID, keyPayment: typePayment, productId: productID } = bill
    const { airTimeTransactionTypeId: airtimeTransactionTypeID, contractId, totalPaid } = bill
    const request = { saleOrderID, typePayment, productID, airtimeTransactionTypeID, contractId, totalPaid }
    if (await dispatch(payBill(request, navigation))) await reload()
  }

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Lịch sử hóa đơn"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ListPage
        {...requestProps(slotOfPayment(slot), load)}
        messageLoading="Đang tải dữ liệu ..."
        messageEmpty={`Hiện tại ${gender.toLowerCase()} không có lịch sử hoá đơn`}
        data={slot.data}
        keyExtractor={({ saleOrderId }) => saleOrderId}
        renderItem={({ item }) => (
          <BillCard
            data={item}
            isPaying={isChecking && item.saleOrderId === paying}
            onPress={open}
            onPay={pay}
          />
        )}
      />
    </WrapperContainerBase>
  )
}
