import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { WrapperContainerBaseReward } from '@/components/containers/WrapperContainerBaseReward'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { KImage } from '@/components/media/KImage'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { sleep } from '@/foundation/utils/timers'
import { useBusy } from '@/foundation/utils/useBusy'
import { StockCard } from '../parts/StockCard'
import {
  findRewardWithAttributeKey,
  getAttributeByRewardProgram,
  getReportRuzIder,
  getRewardIssueGiftByRewardProgram,
  getRewardProgramLimit,
} from '../requests/rewardPrograms'
import { canClaim, deadlineOf } from '../stock'

/** In ms. After a claim the button stays off until the alert about it lies above it. */
const UNTIL_ALERT = 1000

/** One programme of vouchers: what there is, how many are left, and the button that claims one. */
export function GetGift({ navigation, route }: ScreenProps<'GetGift'>) {
  const { rewardProgramId } = route.params
  const dispatch = useAppDispatch()
  const { top } = useInsets()
  const isFocused = useIsFocused()
  const slot = useAppSelector((state) => state.rewardProgramReducer.getAttributeByRewardProgram)
  const stock = useAppSelector((state) => state.rewardProgramReducer.getRewardProgramLimit)
  const isListing = useAppSelector((state) => state.rewardProgramReducer.getReportRuzIder.fetching)

  const load = useCallback(
    async (isRefresh: boolean) => {
      const limits = { rewardProgramIds: rewardProgramId, attributes: { rewardProgramId } }
      const recipients = { pageIndex: 1, pageSize: 10, rewardProgramId, fromDate: null, toDate: null }
      const ends = await Promise.all([
        dispatch(getAttributeByRewardProgram({ rewardProgramId }, isRefresh)),
        dispatch(getRewardProgramLimit(limits, isRefresh)),
        dispatch(getReportRuzIder(recipients)),
      ])
      return ends.find(({ error }) => error)
    },
    [dispatch, rewardProgramId],
  )
  const reload = () => load(true)
  useEffect(() => void load(false), [load])

  const textOf = (code: string) => findRewardWithAttributeKey(slot.data, code)?.value
  const deadline = deadlineOf(textOf('END_DATE'))
  const policy = textOf('APP_POLICY')
  const isShown = !!slot.data

  const { run } = useBusy()
  /** Names one claim. Repeated after a lost answer, it brings the same voucher, not a second one. */
  const concern = useRef('')

  async function claim(): Promise<void> {
    concern.current ||= String(Date.now())
    const request = {
      rewardProgramId,
      voucherConcern: concern.current,
      recordType: 'APPZLV',
      attributes: { rewardProgramID: rewardProgramId },
    }
    const openWallet = () => navigation.navigate('GiftScreen')
    const isClaimed = await dispatch(getRewardIssueGiftByRewardProgram(request, openWallet, rewardProgramId))
    if (isClaimed) concern.current = ''
    await sleep(UNTIL_ALERT)
  }

  return (
    <View style={styles.screen}>
      {isFocused ? <StatusBar barStyle={isShown ? 'light-content' : 'dark-content'} /> : null}
      <WrapperContainerBaseReward
        // The reason in the slot is the server's own wording, not written for customers.
        {...requestProps({ ...slot, errorReason: '' }, reload)}
        messageLoading="Đang tải dữ liệu ..."
        navigation={navigation}
        onPressBack={() => navigation.goBack()}
        bottom={
          canClaim(stock.data) ? (
            <BottomActionButton
              text={textOf('APP_BUTTONLABEL')}
              isLoading={stock.fetching}
              onPress={() => run(claim)}
            />
          ) : undefined
        }
      >
        <ScrollPage onPull={reload} contentContainerStyle={styles.page}>
          <KImage
            source={{ uri: textOf('APP_IMAGE') ?? '' }}
            resizeMode="stretch"
            containerStyle={styles.picture}
          />
          <Card>
            <MyText text={textOf('TITLE')} category="h6" accessibilityRole="header" style={styles.title} />
            {deadline ? (
              <View style={styles.deadline}>
                <Picture name="ic_calendar" size={20} />
                <MyText text="Hạn chót lấy mã" category="body.2" style={styles.text} />
                <MyText text={deadline} category="subtitle.2" style={styles.date} />
              </View>
            ) : null}
          </Card>
          <StockCard limits={stock.data} onRetry={stock.error ? reload : undefined} />
          <Card>
            <SectionTitle title="Điều lệ thử thách" />
            <MyText text={policy} category="body.2" style={styles.text} />
          </Card>
          {isListing ? <ActivityIndicator size="large" color={Colors.PRIMARY} /> : null}
        </ScrollPage>
      </WrapperContainerBaseReward>
      <TouchableDebounce
        accessibilityLabel="Quay lại"
        onPress={() => navigation.goBack()}
        style={[styles.back, { top }]}
      >
        <View style={[styles.disc, isShown && styles.dark]}>
          <Picture name="ic_left" size={24} color={isShown ? Colors.WHITE : Colors.BLUE_400} />
        </View>
      </TouchableDebounce>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingTop: 0 },
  picture: {
    aspectRatio: 375 / 224,
    marginHorizontal: -SCREEN_MARGIN,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  title: { color: ink.strong, lineHeight: 26 },
  deadline: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  text: { color: ink.plain, lineHeight: 20 },
  date: { color: ink.strong, lineHeight: 20 },
  back: {
    position: 'absolute',
    left: 8,
    width: HIT_AREA,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { padding: 4, borderRadius: 16 },
  // The white arrow must be readable on pictures of any colour.
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
})
