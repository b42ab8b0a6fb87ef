import { useEffect, useEffectEvent, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { Chip } from '@/components/marks/Chip'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { WebView } from '@/platform/webView'
import { EBillBusinessTypeEnum, filterListBillWithTemplateID, getTemplateIDsTab } from '../invoices'
import { getEBillInfoFromNotify, getEBillInfoFromOrder } from '../requests/invoices'

const NOTHING: [] = []

/** The electronic invoices of an order, a tab for each kind, or the one that a notification is about. */
export function EBillWeb({ navigation, route }: ScreenProps<'EBillWeb'>) {
  const { businessType, billID, tempID, templateIDs } = route.params
  const isOfOrder = businessType === EBillBusinessTypeEnum.EBillOrder
  const dispatch = useAppDispatch()
  const slot = useAppSelector((state) => state.eBillReducer.getBillData)
  const id = String(billID).trim()
  // The slot may still hold the invoices of another order.
  const isOwn = slot.owner === (isOfOrder ? id : String(tempID ?? ''))
  const bills = isOwn ? slot.data : NOTHING
  const [chosen, setChosen] = useState<string>()

  const load = () =>
    dispatch(isOfOrder ? getEBillInfoFromOrder(id, templateIDs) : getEBillInfoFromNotify(id, tempID ?? ''))
  const begin = useEffectEvent(() => void load())
  useEffect(() => begin(), [])

  const tabs = getTemplateIDsTab(bills)
  const shown = tabs.some(({ templateID }) => templateID === chosen) ? chosen : tabs[0]?.templateID
  const html = filterListBillWithTemplateID(bills, shown)[0]?.html

  return (
    <WrapperContainerBase
      {...requestProps(slot, load, bills)}
      messageLoading="Đang tải thông tin hoá đơn điện tử ..."
      messageEmpty="Không có danh sách hoá đơn"
      navigation={navigation}
      nameTitle="Hoá đơn điện tử"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      {isOfOrder && tabs.length > 0 ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          role="radiogroup"
          style={styles.strip}
          contentContainerStyle={styles.tabs}
        >
          {tabs.map(({ templateID, templateName }) => (
            <Chip
              key={templateID}
              text={templateName}
              isChosen={templateID === shown}
              onPress={() => setChosen(templateID)}
            />
          ))}
        </ScrollView>
      ) : null}
      {html ? (
        // An invoice is only looked at: nothing in it runs or leads anywhere.
        <WebView source={{ html }} hasScripts={false} label="Hoá đơn điện tử" style={styles.invoice} />
      ) : null}
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  tabs: { gap: 8, paddingVertical: 12, paddingHorizontal: SCREEN_MARGIN },
  invoice: { marginHorizontal: SCREEN_MARGIN },
})
