import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { Thumbnail } from '@/components/media/Thumbnail'
import { ElementResult } from '@/components/states/ElementResult'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { endingOf } from '@/features/request/call'
import { slotOfDescribed } from '@/features/request/requestSlot'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ink, readable } from '@/foundation/theme/roles'
import { convert_time_format } from '@/foundation/utils/dates/formats'
import type { CustomError } from '@/network/errors'
import { AlertSyncResult } from '../parts/AlertSyncResult'
import { LuckyWheelPopup } from '../parts/LuckyWheelPopup'
import { MessageErrorGenSpin, MessageSpinExpiredTime } from '../parts/messages'
import {
  getDetailByRandomDiscApplyID,
  getRandom,
  getSearchRandom,
  isTurnExpired,
  isWorthRetry,
  lookForResult,
  resetDataWhenUpdateFail,
  updateSaleOrderRotation,
} from '../requests/luckyWheel'
import type { WheelSegmentOption, WheelTurn } from '../state/gameInAppReducer'
import { convertSaleOrderIdDisplay, groupTurns, rewardOf } from '../turns'

/** How long the message about an expired turn stays, in ms. */
const TOLD_FOR = 5000

const GameItemCard = ({ turn, onPress }: { turn: WheelTurn; onPress: () => void }) => (
  <Card onPress={onPress} style={styles.card}>
    {turn.cusImage ? (
      <Thumbnail uri={turn.cusImage} size={48} />
    ) : (
      <Picture source={themeImages.ICON_GAME.ICON_SPIN_DEFAULT} size={56} />
    )}
    <MyText text={turn.productName?.trim()} category="body.2" numberOfLines={2} style={styles.product} />
  </Card>
)

type TurnsProps = { turns: readonly WheelTurn[]; onPlay: (turn: WheelTurn) => void }

/** The turns that one order has brought. */
const Turns = ({ turns, onPlay }: TurnsProps) => {
  const [{ saleOrderID, cusExprieTime }] = turns
  return (
    <View style={styles.group}>
      <MyText text="Bạn đang có " category="h6" accessibilityRole="header" style={styles.title}>
        <MyText text={`${turns.length} lượt quay may mắn `} category="h6" style={styles.count} />
        <MyText
          text={`cho đơn hàng ${convertSaleOrderIdDisplay(saleOrderID)}`}
          category="h6"
          style={styles.order}
        />
      </MyText>
      <MyText
        text={`Thời hạn quay: ${convert_time_format(cusExprieTime, 'HH:mm - DD/MM/YYYY')}`}
        category="caption"
        style={styles.deadline}
      />
      <View style={styles.cards}>
        {turns.map((turn) => (
          <View key={turn.randomDiscApplyID} style={styles.half}>
            <GameItemCard turn={turn} onPress={() => onPlay(turn)} />
          </View>
        ))}
      </View>
    </View>
  )
}

const NoTurns = () => (
  <View style={styles.empty}>
    <ElementResult
      props={{ nameImage: 'game_img_default', content: 'Bạn không có lượt quay!', hideButtonRetry: true }}
    />
  </View>
)

type Stage = 'loading' | 'failed' | 'expired' | 'playing'
type Game = { turn: WheelTurn; options: WheelSegmentOption[]; winnerIndex: number }

/** The turns that the customer is owed for their purchases; a press opens the wheel of one. */
export function LuckyWheelGame({ navigation }: ScreenProps<'LuckyWheelGame'>) {
  const dispatch = useAppDispatch()
  const { turnData, detailByRandomDiscApplyIDData } = useAppSelector(
    (state) => state.gameInAppReducer.luckyWheelGame,
  )
  const [stage, setStage] = useState<Stage>()
  const [chosen, setChosen] = useState<WheelTurn>()
  const [game, setGame] = useState<Game>()
  /** The turns whose prize stands on the order, by `randomDiscApplyID`. The list may fail to load without them. */
  const [used, setUsed] = useState<WheelTurn['randomDiscApplyID'][]>([])
  const load = useCallback(() => dispatch(getSearchRandom()), [dispatch])
  const rest = () => setStage(undefined)

  useEffect(() => void load(), [load])
  useEffect(() => {
    if (stage !== 'expired') return
    const timer = setTimeout(() => setStage(undefined), TOLD_FOR)
    return () => clearTimeout(timer)
  }, [stage])

  /** The prize is drawn before the wheel turns, and stays the same however often it is asked for. */
  async function play(turn: WheelTurn, isRetry = false): Promise<void> {
    if (isTurnExpired(turn)) {
      setStage('expired')
      return
    }
    setChosen(turn)
    setStage('loading')
    const known = isRetry ? detailByRandomDiscApplyIDData.data : null
    const { data: detail } = known
      ? { data: known }
      : await dispatch(getDetailByRandomDiscApplyID(turn.randomDiscApplyID, isRetry))
    const { data: prize } = detail
      ? await dispatch(getRandom(detail.saleOrderDetailID, detail.sessionID))
      : { data: undefined }
    const options = detail?.cusRandomDiscountOptionBOList ?? []
    const winnerIndex = options.findIndex(
      ({ discountOptionID }) => discountOptionID === prize?.discountOptionID,
    )
    if (winnerIndex >= 0) setGame({ turn, options, winnerIndex })
    setStage(winnerIndex >= 0 ? 'playing' : 'failed')
  }

  function finishTurn({ randomDiscApplyID }: WheelTurn): void {
    setUsed((ids) => [...ids, randomDiscApplyID])
    void load()
  }
  async function write({ turn, options, winnerIndex }: Game) {
    const outcome = await dispatch(updateSaleOrderRotation(options[winnerIndex]))
    if (outcome.data) finishTurn(turn)
    return outcome
  }
  /**
   * Answers whether the prize stands on the order after all. An order that has refused it doesn't have it; when the last
   * try found no service, an earlier one may have arrived.
   */
  async function giveUp(turn: WheelTurn, failure?: CustomError): Promise<boolean> {
    const isRefused = !!failure && !isWorthRetry(failure) && endingOf(failure) === 'refused'
    const found = isRefused ? undefined : await dispatch(lookForResult(turn.randomDiscApplyID))
    if (found?.data) {
      finishTurn(turn)
      return true
    }
    void load()
    rest()
    dispatch(resetDataWhenUpdateFail())
    return false
  }

  const turns = (turnData.data ?? []).filter(({ randomDiscApplyID }) => !used.includes(randomDiscApplyID))
  return (
    <>
      <WrapperContainerBase
        navigation={navigation}
        nameTitle="Vòng quay may mắn"
        separate={false}
        onPressBack={() => navigation.goBack()}
      >
        <ListPage
          {...requestProps(slotOfDescribed(turnData), load)}
          messageLoading="Đang tải dữ liệu vòng quay may mắn"
          renderEmptyView={() => <NoTurns />}
          data={groupTurns(turns)}
          keyExtractor={([{ saleOrderID }]) => saleOrderID}
          renderItem={({ item }) => <Turns turns={item} onPlay={(turn) => void play(turn)} />}
          contentContainerStyle={{ gap: 24 }}
        />
      </WrapperContainerBase>
      {stage === 'loading' ? <AlertSyncResult message="Đang tải dữ liệu trò chơi" /> : null}
      {stage === 'playing' && game ? (
        <LuckyWheelPopup
          rewards={game.options.map(rewardOf)}
          winnerIndex={game.winnerIndex}
          itemNameSelected={game.turn.productName ?? ''}
          isEnableTitleOfWheel={game.turn.isEnableTitle}
          senDataToPOSERP={() => write(game)}
          actionReLoadOrderWhenERPError={(failure) => giveUp(game.turn, failure)}
          onCloseModal={rest}
        />
      ) : null}
      <MessageErrorGenSpin
        isVisible={stage === 'failed'}
        onClose={rest}
        onRetry={() => chosen && void play(chosen, true)}
      />
      <MessageSpinExpiredTime
        isVisible={stage === 'expired'}
        onClose={() => {
          rest()
          void load()
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({
  group: { gap: 4 },
  title: { color: ink.strong, lineHeight: 26, textAlign: 'center' },
  order: { color: ink.strong },
  count: { color: readable(Colors.SEMANTIC_RED) },
  deadline: { color: ink.quiet, lineHeight: 18, textAlign: 'center' },
  // Half of the gap lies at each side of a card.
  cards: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, marginTop: 12, marginHorizontal: -4 },
  half: { width: '50%', paddingHorizontal: 4 },
  card: { minHeight: 140, alignItems: 'center', justifyContent: 'center' },
  product: { color: ink.strong, lineHeight: 20, textAlign: 'center' },
  empty: { flexGrow: 1, justifyContent: 'center' },
})
