import { useState } from 'react'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { getInfoUser } from '@/foundation/utils/customer'
import { BillCard } from '../parts/BillCard'
import { getHistoryPaymentCollectionService, payBill, resetCheckBillState } from '../requests/bills'
import type { PaymentCollectionItem } from '../state/historyFinanceReducer'

/** The bills that the customer paid through the app, and those that are still open. */
export function HistoryFinance({ navigation }: ScreenProps<'HistoryFinance'>) {
  const dispatch = useAppDispatch()
  const slot = useAppSelector((state) => state.historyFinanceReducer.historyPaymentCollectionService)
  const isChecking = useAppSelector((state) => state.historyFinanceReducer.checkBillService.loading)
  const [paying, setPaying] = useState('')
  const load = () => dispatch(getHistoryPaymentCollectionService())
  // Customers come back from paying a bill, too.
  useOnFocus(navigation, () => void load())

  function open({ saleOrderId }: PaymentCollectionItem): void {
    dispatch(resetCheckBillState())
    navigation.navigate('OrderDetailsFinance', { saleOrderId, prevScreen: 'HistoryFinance' })
  }
  function pay(bill: PaymentCollectionItem): void {
    setPaying(bill.saleOrderId)
    const { saleOrderId: saleOrderID, keyPayment: typePayment, productId: productID } = bill
    const { airTimeTransactionTypeId: airtimeTransactionTypeID, contractId, totalPaid } = bill
    const request = { saleOrderID, typePayment, productID, airtimeTransactionTypeID, contractId, totalPaid }
    void dispatch(payBill(request, navigation))
  }

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Lịch sử hóa đơn"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ListPage
        {...requestProps(slot, load, slot.data)}
        messageLoading="Đang tải dữ liệu ..."
        messageEmpty={`Hiện tại ${getInfoUser().gender.toLowerCase()} không có lịch sử hoá đơn`}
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
