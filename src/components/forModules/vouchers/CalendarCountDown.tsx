import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { MyText } from '@/components/text/MyText'
import type { Decision } from '@/components/vouchers/offer'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { secondsToTime } from '@/foundation/utils/dates/clock'
import { useCountdown } from '@/foundation/utils/useCountdown'
import { ButtonGetCode } from './ButtonGetCode'
import { CalendarItem } from './CalendarItem'

type CalendarCountDownProps = {
  /** When the time to claim the offer ends, in ms. */
  initialValue?: number
  /** Text of the claim button. */
  title?: string
  isGet?: boolean
  isConfirm?: Decision
  onPress?: () => void
  /** With a way to skip the offer, for a page of its own. */
  isDetail?: boolean
  skipCodeGift?: () => void
  getCodeGift?: (decision: 1) => void
}

const LARGE = { width: 29, height: 30, fontSize: 16 }

/** Hours, minutes and seconds. Days count as hours. */
const Digits = ({ seconds, isLarge }: { seconds: number; isLarge?: boolean }) => (
  <View style={styles.digits} accessible accessibilityLabel={`Còn ${secondsToTime(seconds)}`}>
    {secondsToTime(seconds)
      .split(':')
      .map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the place says which unit it is
        <Fragment key={place}>
          {place > 0 ? <MyText text=":" style={styles.colon} /> : null}
          <CalendarItem text={part} {...(isLarge && LARGE)} {...(part.length > 2 && { width: 34 })} />
        </Fragment>
      ))}
  </View>
)

/** How long an offer can still be claimed, and the buttons that do it. */
export function CalendarCountDown(props: CalendarCountDownProps) {
  const { initialValue, title, isDetail, skipCodeGift, getCodeGift, ...button } = props
  const end = Number.isFinite(initialValue) ? initialValue : 0
  const seconds = useCountdown(end)

  if (!isDetail) {
    return (
      <View style={styles.row}>
        {seconds > 0 ? <Digits seconds={seconds} /> : null}
        <View style={styles.button}>
          <ButtonGetCode {...button} title={title} isExpired={seconds} />
        </View>
      </View>
    )
  }
  if (seconds <= 0) {
    return (
      <View style={styles.over}>
        <MyText text="HẾT HẠN NHẬN QUÀ" category="button" style={styles.overText} />
      </View>
    )
  }
  return (
    <View style={styles.detail}>
      <View style={styles.head}>
        <MyText text="Thời gian nhận ưu đãi" category="body.2" style={styles.label} />
        <Digits seconds={seconds} isLarge />
      </View>
      <View style={styles.divider} />
      <MyText text={'Bấm "NHẬN ƯU ĐÃI" để sử dụng ngay'} category="body.2" style={styles.hint} />
      <ButtonRow>
        <VudiverButton
          text="BỎ QUA"
          type="secondary"
          onPress={skipCodeGift}
          containerStyle={styles.skip}
          textStyle={styles.skipText}
        />
        <VudiverButton text="NHẬN ƯU ĐÃI" onPress={() => getCodeGift?.(1)} containerStyle={styles.take} />
      </ButtonRow>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  digits: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  colon: { color: ink.strong, fontWeight: '700' },
  button: { flexGrow: 1, alignItems: 'flex-end' },
  over: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
    backgroundColor: Colors.NEUTRALS_GRAY_6,
  },
  overText: { color: Colors.NEUTRALS_200 },
  detail: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  label: { flexShrink: 1, color: ink.plain, lineHeight: 20 },
  divider: { height: 1, backgroundColor: ground.line },
  hint: { color: ink.plain, textAlign: 'center', lineHeight: 20 },
  skip: { borderColor: Colors.SECONDARY_BLUE_400 },
  // The caption keeps to one line on the smallest phones.
  take: { paddingHorizontal: 4 },
  skipText: { color: Colors.SECONDARY_BLUE_400 },
})
