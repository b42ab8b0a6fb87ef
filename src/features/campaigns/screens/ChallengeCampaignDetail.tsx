import { useCallback, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { KImage } from '@/components/media/KImage'
import { Card } from '@/components/surfaces/Card'
import { TabStrip } from '@/components/tabs/TabStrip'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { isOutcomeOpen } from '@/features/request/call'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { ground, ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { openUrl } from '@/foundation/utils/links'
import { useBusy } from '@/foundation/utils/useBusy'
import { detailPlan, headPlan } from '../detailPlan'
import { CampaignRankingList } from '../parts/CampaignRankingList'
import { DecorLine } from '../parts/DecorLine'
import { EndingTag, RemindTimeTag } from '../parts/pieces'
import { type StoreChoice, StoreChoiceSheet } from '../parts/StoreChoice'
import {
  Benefits,
  CurrentProgress,
  LadderBenefits,
  LadderGifts,
  ReceivedGifts,
  Texts,
} from '../parts/sections'
import { useOwnSlots } from '../parts/useOwnSlots'
import { useRanking } from '../parts/useRanking'
import {
  EXCHANGED,
  exchangeForGift,
  getChallengeForCampaignDetail,
  getDataCampaignFeature,
  getInfoCampaignDetail,
  getReceivedGiftForCampaignDetail,
  getRedeemForCampaignDetail,
  resetAllDataCampaignDetail,
} from '../requests/campaigns'
import type { CampaignRedeem } from '../state/records'

const TRY_AGAIN = 'Vì một vài sự cố, vui lòng thử lại'
/** For good news. Without a picture, `tell` shows a warning sign. */
const TICK = { imageUri: 'ic_success', width: 20 }

const TABS = ['Bảng xếp hạng', 'Chi tiết']
const RANKING = 0

/** One campaign: how far the customer has come, what can be won or exchanged, and the rules. */
export function ChallengeCampaignDetail({ navigation, route }: ScreenProps<'ChallengeCampaignDetail'>) {
  const campaignId = Number(route.params.campaignId)
  const dispatch = useAppDispatch()
  const slots = useAppSelector((state) => state.challengeCampaignReducer)
  const [tab, setTab] = useState(RANKING)
  const [slides, setSlides] = useState({ redeem: 0, received: 0 })
  const [isChoosingStore, setIsChoosingStore] = useState(false)
  const [storeChoice, setStoreChoice] = useState<StoreChoice>({
    hasRequestedLocationPermissionSuccess: false,
  })

  function load() {
    setTab(RANKING)
    setSlides({ redeem: 0, received: 0 })
    return Promise.all([
      dispatch(getInfoCampaignDetail(campaignId)),
      dispatch(getRedeemForCampaignDetail(campaignId)),
      dispatch(getReceivedGiftForCampaignDetail(campaignId)),
      dispatch(getChallengeForCampaignDetail(campaignId)),
    ])
  }
  const { isOwner, ownsNow } = useOwnSlots('detail', {
    campaignId,
    load,
    reset: () => dispatch(resetAllDataCampaignDetail()),
  })

  const { data: info, success, error, errorReason, errorCode } = slots.getInfoCampaignDetailData
  const head = headPlan(isOwner ? info : undefined)
  const ranking = useRanking(campaignId, { isWanted: head.isRanking })
  const plan = useMemo(() => detailPlan(slots, slides), [slots, slides])

  const { run } = useBusy()
  /** Exchanges for a gift, and waits until the page shows the result. Until then `run` ignores further taps. */
  async function exchange({ redeemId = 0 }: CampaignRedeem) {
    const request = { redeemId, campaignId, communityId: null, quantityRedeem: 1, redeemType: 'MANUAL' }
    const { data, error } = await withLoader(dispatch(exchangeForGift(request)), 'Đang xử lí...')
    // The customer was signed out meanwhile.
    if (!data && !error) return
    const isOpen = isOutcomeOpen(error)
    const reason = isOpen ? error?.errorReason : data?.message
    if (data?.isError === false)
      tell({ iconObject: TICK, message: data.message || EXCHANGED, onlyConfirm: true })
    else tell({ type: 'error', message: reason || TRY_AGAIN, onlyConfirm: true })
    if (error && !isOpen) return
    dispatch(getDataCampaignFeature())
    if (ownsNow()) await load()
  }

  const showRedeem = useCallback((redeem: number) => setSlides((last) => ({ ...last, redeem })), [])
  const showReceived = useCallback((received: number) => setSlides((last) => ({ ...last, received })), [])

  const drawRest = () => (
    <>
      <View style={styles.wide}>
        <DecorLine />
      </View>
      <LadderBenefits uri={plan.benefitImage} />
      {head.isRanking ? (
        <View style={styles.wide}>
          <TabStrip titles={TABS} index={tab} onChange={setTab} />
        </View>
      ) : null}
      {head.isRanking && tab === RANKING ? (
        <View style={[styles.wide, styles.ranking]}>
          <CampaignRankingList
            ranking={ranking}
            showBannerInRankingSection={head.showsRankingBanner}
            lockPullToRefresh
            style={styles.rankingList}
          />
        </View>
      ) : (
        <Texts plan={plan.texts} />
      )}
    </>
  )
  const hasReceived = plan.received.kind !== 'hidden'

  return (
    <>
      <WrapperContainerBase
        navigation={navigation}
        nameTitle="Chi tiết"
        separate={false}
        onPressBack={() => navigation.goBack()}
        isLoading={!isOwner || !(success || error)}
        messageLoading="Đang tải dữ liệu ..."
        isSuccess={success && !!info}
        isError={error || !info}
        messageError={error ? errorReason : TRY_AGAIN}
        errorCode={errorCode}
        actionRetry={load}
        bottom={
          head.productLink === undefined ? undefined : (
            <BottomActionButton text="Mua sản phẩm" onPress={() => openUrl(head.productLink)} />
          )
        }
      >
        <ScrollPage nestedScrollEnabled onPull={load}>
          <Card style={styles.card}>
            <View style={styles.head}>
              <KImage source={{ uri: head.logo }} containerStyle={styles.logo} />
              <MyText
                text={head.name}
                category="bold.headline"
                accessibilityRole="header"
                style={styles.name}
              />
              <EndingTag text={plan.ending} />
              <RemindTimeTag type={plan.status} />
            </View>
            <CurrentProgress plan={plan.current} partner={route.params.partner ?? ''} />
            <LadderGifts plan={plan.ladderGifts} />
            <Benefits
              plan={plan.benefits}
              onExchange={(redeem) => run(() => exchange(redeem))}
              onChangeSlideIndex={showRedeem}
            />
            {hasReceived ? null : drawRest()}
          </Card>
          {hasReceived ? (
            <Card style={styles.card}>
              <ReceivedGifts
                plan={plan.received}
                onChangeSlideIndex={showReceived}
                onFindStores={() => setIsChoosingStore(true)}
              />
              {drawRest()}
            </Card>
          ) : null}
        </ScrollPage>
      </WrapperContainerBase>
      {isChoosingStore ? (
        <StoreChoiceSheet
          productIds={plan.received.kind === 'hidden' ? [] : plan.received.products}
          choice={storeChoice}
          onChange={(change) => setStoreChoice((last) => ({ ...last, ...change }))}
          onClosed={() => setIsChoosingStore(false)}
        />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  card: { gap: 16, overflow: 'hidden' },
  head: { alignItems: 'center', gap: 8 },
  logo: { width: 48, height: 48, borderRadius: radius.round, backgroundColor: ground.sunken },
  name: { maxWidth: 300, color: ink.strong, lineHeight: 24, textAlign: 'center' },
  // From edge to edge of the card.
  wide: { marginHorizontal: -SCREEN_MARGIN },
  ranking: { height: 0.75 * constants.height, marginTop: -16, marginBottom: -16 },
  rankingList: { paddingHorizontal: 0 },
})
