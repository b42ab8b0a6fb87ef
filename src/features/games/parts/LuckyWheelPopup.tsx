import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { getConfettiExtraContent } from '@/features/gifts/requests/rewardPrograms'
import type { Outcome } from '@/features/request/call'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { useInsets } from '@/foundation/theme/useInsets'
import type { CustomError } from '@/network/errors'
import { isWorthRetry } from '../requests/luckyWheel'
import type { WheelReward } from '../wheel'
import { UpdatERPInfoLoading } from './AlertSyncResult'
import { LuckyWheelCore } from './LuckyWheelCore'
import { LuckyWheelWinnerConfetti, MessageFailUpdateERPPOS } from './messages'
import type { WheelHandle } from './PrizeWheel'

type LuckyWheelPopupProps = {
  rewards: readonly WheelReward[]
  winnerIndex: number
  /** What the customer has bought. */
  itemNameSelected: string
  /** Adds a festive line to the prize. */
  isEnableTitleOfWheel: boolean
  /** Writes the won segment to the order. */
  senDataToPOSERP: (reward: WheelReward) => Promise<Outcome<unknown>>
  /**
   * Called when the prize couldn't be written to the order, and the customer has read why. Gives true when it turns out
   * that the order has it after all.
   */
  actionReLoadOrderWhenERPError: (failure?: CustomError) => Promise<boolean>
  onCloseModal: () => void
}

const SLIDE = 450
/** In ms. */
const READ_FOR = 3000

type Stage = 'ready' | 'turning' | 'writing' | 'written' | CustomError

/** One turn: the customer starts the wheel, sees the prize, and hears when it stands on the order. */
export function LuckyWheelPopup(props: LuckyWheelPopupProps) {
  const { rewards, winnerIndex, senDataToPOSERP, onCloseModal } = props
  const wheel = useRef<WheelHandle>(null)
  const [stage, setStage] = useState<Stage>('ready')
  const [caption] = useState(getConfettiExtraContent)
  const { bottom } = useInsets()
  const won = rewards[winnerIndex]
  const failure = typeof stage === 'object' ? stage : undefined
  const canRetry = failure !== undefined && isWorthRetry(failure)

  function start() {
    setStage('turning')
    wheel.current?.startSpin()
  }
  async function write() {
    setStage('writing')
    const { data, error } = await senDataToPOSERP(won)
    if (data || error) setStage(error ?? 'written')
  }

  async function giveUp() {
    setStage('writing')
    if (await props.actionReLoadOrderWhenERPError(failure)) setStage('written')
  }
  const expire = useEffectEvent(giveUp)
  const isRefused = failure !== undefined && !canRetry
  useEffect(() => {
    if (!isRefused) return
    const timer = setTimeout(() => void expire(), READ_FOR)
    return () => clearTimeout(timer)
  }, [isRefused])

  return (
    <BaseModal
      isVisible
      label="Vòng quay may mắn"
      animationIn="fadeInUp"
      animationInTiming={SLIDE}
      animationOutTiming={SLIDE}
      backdropOpacity={0.75}
      // Customers can leave before the wheel turns, and once the prize stands on the order. In between it could get
      // lost.
      onBackButtonPress={() => {
        if (stage === 'ready' || stage === 'written') onCloseModal()
      }}
    >
      <View style={styles.place}>
        <LuckyWheelCore ref={wheel} rewards={rewards} winnerIndex={winnerIndex} getWinner={write} />
        {stage === 'ready' ? (
          <TouchableDebounce
            accessibilityLabel="QUAY"
            activeOpacity={0.75}
            onPress={start}
            style={[styles.start, { bottom: bottom + 60 }]}
          >
            <Picture name="button_spin" style={StyleSheet.absoluteFill} />
            <MyText text="QUAY" category="bold.title.3" style={styles.startText} />
          </TouchableDebounce>
        ) : null}
        {stage === 'writing' ? <UpdatERPInfoLoading message="Đang cập nhật kết quả quay thưởng" /> : null}
        {failure ? (
          <MessageFailUpdateERPPOS
            message={failure.errorReason}
            {...(canRetry && { onRetry: write, onClose: giveUp })}
          />
        ) : null}
        {stage === 'written' ? (
          <LuckyWheelWinnerConfetti onPress={onCloseModal}>
            {props.isEnableTitleOfWheel ? (
              <MyText text={caption} category="regular.title.3" style={styles.caption} />
            ) : null}
            <MyText
              text="Chúc mừng bạn đã quay thành công và nhận được mã giảm trị giá "
              category="body.2"
              style={styles.text}
            >
              <MyText text={won.name} category="bold.callout" style={styles.value} />
              <MyText text={` cho ${props.itemNameSelected.trim()}`} category="body.2" style={styles.text} />
            </MyText>
          </LuckyWheelWinnerConfetti>
        ) : null}
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  start: {
    position: 'absolute',
    width: 208,
    height: 61,
    alignItems: 'center',
    justifyContent: 'center',
  },
  startText: { marginBottom: 5, marginLeft: 32, color: ink.onBrand },
  caption: { color: readable(Colors.SEMANTIC_RED), fontWeight: '700', lineHeight: 28, textAlign: 'center' },
  text: { color: ink.plain, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  value: { color: ink.strong },
})
