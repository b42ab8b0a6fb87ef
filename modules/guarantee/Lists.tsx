import type { StackScreenProps } from '@react-navigation/stack'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import type { WarrantyProduct } from '@/features/orders/state/warrantyRecords'
import type { AppDispatch, RootState } from '@/features/slices'
import { Card } from '../parts/Card'
import { reasonOf } from '../parts/reasonOf'
import { useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { isInRepair, type JobParams, type Screens } from './screens'

const warranties = (state: RootState) => state.guaranteeReducer

/** The state of a request, as the app's lists take it. */
const stateOf = (rows: readonly unknown[], isLoaded: boolean, hasFailed: boolean) => ({
  isLoading: rows.length === 0 && !isLoaded && !hasFailed,
  isSuccess: rows.length > 0 || isLoaded,
  isEmpty: rows.length === 0,
  isError: rows.length === 0 && hasFailed,
})

type EntryProps = {
  title: string | null
  picture: string | null
  /** Chains have a small logo. */
  pictureSize?: number
  onPress?: () => void
  children: ReactNode
}

function Entry({ title, picture, pictureSize = 40, onPress, children }: EntryProps) {
  const { MyText, KImage } = useGiven<'Guarantee'>()
  const square = { width: pictureSize, height: pictureSize, borderRadius: 8 }
  return (
    <Card onPress={onPress} style={styles.entry}>
      <KImage source={{ uri: picture ?? '' }} style={square} />
      <View style={styles.facts}>
        <MyText text={title ?? ''} category="subtitle.1" style={texts.title} />
        {children}
      </View>
    </Card>
  )
}

/** Devices that are due for maintenance. */
function Reminders() {
  const { ListPage, MyText, date, actionSuggesstionCreator } = useGiven<'Guarantee'>()
  const dispatch = useDispatch<AppDispatch>()
  const { data, success, error, errorReason, errorCode } = useSelector(warranties).getRemindCustomerData
  const load = () => dispatch(actionSuggesstionCreator.getRemindCustomer())
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the tab opens
  useEffect(() => void load(), [])

  const rows = data ?? []
  return (
    <ListPage
      {...stateOf(rows, success, error)}
      messageError={errorReason}
      errorCode={errorCode}
      messageEmpty="Chưa có thiết bị nào đến hạn bảo dưỡng"
      actionRetry={load}
      data={rows}
      keyExtractor={(_, index) => `${index}`}
      renderItem={({ item }) => (
        <Entry title={item.productName} picture={item.imageLocation} pictureSize={64}>
          <MyText text={item.filterProductName ?? ''} category="body.2" style={texts.plain} />
          {item.remindDate ? (
            <MyText
              text={`Đến hạn: ${date.convert_time_format(item.remindDate, 'DD/MM/YYYY')}`}
              category="body.2"
              style={texts.quiet}
            />
          ) : null}
          {item.salePrice ? (
            <MyText
              text={`${item.salePrice.toLocaleString('vi-VN')}₫`}
              category="subtitle.2"
              style={texts.title}
            />
          ) : null}
        </Entry>
      )}
    />
  )
}

type ProductsProps = {
  /** Shows the finished repairs instead of what the customer has bought. */
  isHistory: boolean
  open: (product: WarrantyProduct) => void
}

function Products({ isHistory, open }: ProductsProps) {
  const { ListPage, MyText, date, actionSuggesstionCreator } = useGiven<'Guarantee'>()
  const { fromHistoryScreen, GetDataGuaranteeInit } = actionSuggesstionCreator
  const dispatch = useDispatch<AppDispatch>()
  const { isSyncingData, stateDataGuaranteeAll: slot } = useSelector(warranties)
  const rows = isHistory ? slot.hisGuarantee : slot.dataGuarantee
  const isLoaded = isHistory ? slot.successGetGuaranteeHis : slot.successGetGuarantee

  async function load(isMore = false) {
    // A notification about the other list may have changed which one is asked for.
    dispatch(fromHistoryScreen(isHistory ? 1 : 0))
    try {
      await dispatch(GetDataGuaranteeInit(isMore, !isMore && rows.length > 0))
      return {}
    } catch (failure) {
      return { error: { errorReason: reasonOf(failure, '') } }
    }
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the tab opens
  useEffect(() => void load(), [])

  const day = (time: number | string) => date.convert_time_format(time, 'DD/MM/YYYY')
  function factOf({ typeWarranty, toDate, jobCardStatus, createdDate }: WarrantyProduct) {
    const facts = isHistory
      ? [jobCardStatus, createdDate && `nhận ngày ${day(createdDate)}`]
      : [typeWarranty, toDate && `hạn ${day(toDate)}`]
    return facts.filter(Boolean).join(', ')
  }
  function noteOf(product: WarrantyProduct) {
    if (isHistory) return product.description
    return isInRepair(product) ? ['Đang bảo hành', product.jobCardStatus].filter(Boolean).join(': ') : null
  }

  return (
    <ListPage
      {...stateOf(rows, isLoaded, slot.errorGuarantee)}
      // The service is still gathering the products. It sends a notification when it has them, and the app loads them
      // then.
      messageLoading={isSyncingData ? 'Dữ liệu đang được đồng bộ, vui lòng chờ trong ít phút' : undefined}
      messageError={slot.descriptionError}
      errorCode={slot.errorCode}
      messageEmpty={isHistory ? 'Chưa có lần bảo hành nào hoàn tất' : 'Chưa có sản phẩm nào được bảo hành'}
      actionRetry={load}
      onMore={rows.length < (rows[0]?.totalNumber ?? 0) ? () => load(true) : undefined}
      data={rows}
      keyExtractor={(_, index) => `${index}`}
      renderItem={({ item }) => {
        const note = noteOf(item)
        return (
          <Entry title={item.productName} picture={item.thumnailBranch} onPress={() => open(item)}>
            <MyText text={factOf(item)} category="body.2" style={texts.quiet} />
            {note ? <MyText text={note} category="body.2" style={texts.plain} /> : null}
          </Entry>
        )
      }}
    />
  )
}

/** Maintenance that is due, what the customer has bought with its warranty, and finished repairs. */
export function Lists({ navigation }: StackScreenProps<Screens, 'Lists'>) {
  const { WrapperContainerBase, TabStrip, actionSuggesstionCreator, ...host } = useGiven<'Guarantee'>()
  const { CONST_MAIN_CATE_GUARANTEE: tabs, ENUM_MAIN_TAB, updateMainTab } = actionSuggesstionCreator
  const dispatch = useDispatch<AppDispatch>()
  const { mainTab } = useSelector(warranties)

  // A notification about one repair stores which it is, and then opens this module.
  const { notificationData, detailData } = host
  const asked = notificationData.screenName === 'DetailGuarantee' ? detailData : null
  useEffect(() => {
    if (!asked) return
    const { productId, outputVoucherDetailId, jobCardId } = asked
    const job: JobParams = {
      productId: String(productId),
      outputVoucherDetailId: String(outputVoucherDetailId),
      jobCardId: String(jobCardId),
    }
    // A moment later: the stack around the lists is drawn after them, and can't open another screen before.
    const timer = setTimeout(() => navigation.navigate('Job', job))
    return () => clearTimeout(timer)
  }, [asked, navigation])

  const isHistory = mainTab === ENUM_MAIN_TAB.LIST_TRACK_GUARANTEE
  function open(product: WarrantyProduct) {
    if (isHistory || isInRepair(product)) navigation.navigate('Job', product)
    else navigation.navigate('Repair', { product })
  }
  return (
    <WrapperContainerBase
      // Not the host's: that has focus also while a form lies over the lists, and the back key would close both.
      navigation={navigation}
      nameTitle={host.name}
      separate={false}
      onPressBack={host.navigation.goBack}
    >
      <TabStrip
        titles={tabs.map(({ brandName }) => brandName)}
        index={tabs.findIndex(({ brandId }) => brandId === mainTab)}
        onChange={(index) => dispatch(updateMainTab(tabs[index].brandId))}
      />
      {mainTab === ENUM_MAIN_TAB.LIST_REMIND_PRODUCT ? (
        <Reminders />
      ) : (
        <Products key={mainTab} isHistory={isHistory} open={open} />
      )}
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: 12 },
  facts: { flex: 1, gap: 4 },
})
