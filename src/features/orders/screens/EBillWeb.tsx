import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { Chip } from '@/components/marks/Chip'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ground } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { WebView } from '@/platform/webView'
import { EBillBusinessTypeEnum, filterListBillWithTemplateID, getTemplateIDsTab } from '../invoices'
import { getEBillInfoFromNotify, getEBillInfoFromOrder } from '../requests/invoices'
import { eBillState, slotOfInvoices } from '../state/eBillReducer'

/** How much of the free room beside the chosen tab is on its left. Its neighbours can be seen on both sides. */
const PLACE = 0.4

/** The electronic invoices of an order, a tab for each kind, or the one that a notification is about. */
export function EBillWeb({ navigation, route }: ScreenProps<'EBillWeb'>) {
  const { businessType, billID, tempID, templateIDs } = route.params
  const isOfOrder = businessType === EBillBusinessTypeEnum.EBillOrder
  const dispatch = useAppDispatch()
  const loaded = useAppSelector((state) => state.eBillReducer.getBillData)
  const id = String(billID).trim()
  // The store may still hold the invoices of another order.
  const isOwn = loaded.owner === (isOfOrder ? id : String(tempID ?? ''))
  const slot = slotOfInvoices(isOwn ? loaded : eBillState.getBillData)
  const bills = slot.data
  const [chosen, setChosen] = useState(0)
  const strip = useRef<ScrollView>(null)
  const width = useRef(0)
  const places = useRef<Record<number, { x: number; width: number }>>({})

  const load = () =>
    dispatch(isOfOrder ? getEBillInfoFromOrder(id, templateIDs) : getEBillInfoFromNotify(id, tempID ?? ''))
  const begin = useEffectEvent(() => {
    setChosen(0)
    void load()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a notification can open another invoice in this screen
  useEffect(() => begin(), [id, tempID])

  const tabs = getTemplateIDsTab(bills)
  const templateID = tabs[chosen]?.templateID
  // Two invoices can have the same template. Each has its own tab, so the earlier tabs are counted.
  const before = tabs.slice(0, chosen).filter((tab) => tab.templateID === templateID)
  const html = filterListBillWithTemplateID(bills, templateID)[before.length]?.html

  function choose(index: number): void {
    setChosen(index)
    const place = places.current[index]
    if (!place) return
    const x = place.x - PLACE * (width.current - place.width)
    strip.current?.scrollTo({ x: Math.max(0, x), animated: !isMotionReduced() })
  }

  return (
    <WrapperContainerBase
      {...requestProps(slot, load)}
      messageLoading="Đang tải thông tin hoá đơn điện tử ..."
      messageEmpty="Không có danh sách hoá đơn"
      navigation={navigation}
      nameTitle="Hoá đơn điện tử"
      separate={false}
      onPressBack={() => navigation.goBack()}
      customBaseViewStyle={styles.page}
    >
      {isOfOrder && tabs.length > 0 ? (
        <ScrollView
          ref={strip}
          onLayout={({ nativeEvent }) => {
            width.current = nativeEvent.layout.width
          }}
          horizontal
          showsHorizontalScrollIndicator={false}
          role="radiogroup"
          style={styles.strip}
          contentContainerStyle={styles.tabs}
        >
          {tabs.map(({ templateName }, index) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: the place is what tells two tabs apart
              key={index}
              onLayout={({ nativeEvent }) => {
                places.current[index] = nativeEvent.layout
              }}
            >
              <Chip text={templateName} isChosen={index === chosen} onPress={() => choose(index)} />
            </View>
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
  page: { backgroundColor: ground.card },
  strip: { flexGrow: 0 },
  tabs: { gap: 8, paddingVertical: 12, paddingHorizontal: SCREEN_MARGIN },
  invoice: { marginHorizontal: SCREEN_MARGIN },
})
