import { useEffect, useEffectEvent, useState } from 'react'
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { MyText } from '@/components/text/MyText'
import type { NotifyPopupOptions } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { countDownTimer } from '@/foundation/utils/timers'
import { backgroundTimer } from '@/platform/backgroundTimer'

const SECOND = 1000

/** Seconds left. The end is told once, as soon as less than a second is left. */
function useSecondsLeft(expireTime: number, onTimeOut: () => void): number {
  const [left, setLeft] = useState(expireTime)
  const timeOut = useEffectEvent(onTimeOut)

  useEffect(() => {
    // A request without an expiry waits for its answer.
    if (expireTime < 0) return
    function end() {
      backgroundTimer.clearInterval(timer)
      timeOut()
    }
    const timer = countDownTimer(
      expireTime,
      SECOND,
      (seconds) => {
        setLeft(seconds)
        if (seconds === 0) end()
      },
      end,
    )
    return () => backgroundTimer.clearInterval(timer)
  }, [expireTime])
  return left
}

type ContentProps = NotifyPopupOptions & Required<Pick<NotifyPopupOptions, 'onPressConfirm' | 'onPressSkip'>>

function Content(props: ContentProps) {
  const { title, subTitle, extradescription, contentCode, onPressConfirm, onPressSkip } = props
  const [picked, setPicked] = useState('')
  const left = useSecondsLeft(props.expireTime ?? -1, () => props.onTimeOutVerify?.())
  const { top, bottom } = useInsets()
  const skip = () => onPressSkip('')

  return (
    <View style={[styles.page, { paddingTop: top + 12 }]}>
      <HeaderMenu separate nameTitle={title} onPressBack={skip} />
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        <MyText text={subTitle} typeFont="medium" addSize={4} style={styles.subTitle} />
        <MyText text="Nội dung:" category="bold.callout" style={styles.text} />
        <MyText text={extradescription || 'Chưa xác định'} category="regular.callout" style={styles.text} />
        <MyText
          text="Thời gian hết hạn của tin nhắn này là:"
          category="regular.callout"
          style={[styles.text, styles.expiry]}
        >
          {left > 0 ? <MyText text={` ${left} giây`} category="bold.callout" /> : null}
        </MyText>
        {Array.isArray(contentCode) ? (
          <View style={styles.codes}>
            {contentCode.map((code) => {
              const isPicked = code === picked
              return (
                <View key={code} style={styles.cell}>
                  <TouchableOpacity
                    accessibilityRole="radio"
                    accessibilityLabel={code}
                    aria-checked={isPicked}
                    onPress={() => setPicked(isPicked ? '' : code)}
                    style={[styles.code, isPicked && styles.pickedCode]}
                  >
                    <MyText
                      text={code}
                      category="bold.headline"
                      style={isPicked ? styles.pickedText : styles.codeText}
                    />
                  </TouchableOpacity>
                </View>
              )
            })}
          </View>
        ) : null}
      </ScrollView>
      <View style={[styles.row, { paddingBottom: bottom + SCREEN_MARGIN }]}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Bỏ qua"
          activeOpacity={pressedOpacity.filled}
          style={styles.button}
          onPress={skip}
        >
          <MyText text="Bỏ qua" category="bold.callout" style={styles.accent} />
        </TouchableOpacity>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Xác nhận"
          activeOpacity={pressedOpacity.filled}
          style={[styles.button, styles.filled]}
          onPress={() => onPressConfirm(picked)}
        >
          <MyText text="Xác nhận" category="bold.callout" style={styles.pickedText} />
        </TouchableOpacity>
      </View>
    </View>
  )
}

/** Asks the customer to confirm, in time, a request that came from another app or a web site. */
export function PopupNotification({ title = 'Thông báo', ...props }: ContentProps) {
  return (
    <BaseModal isVisible={props.visible} onBackButtonPress={() => props.onPressSkip('')} label={title}>
      <Content {...props} title={title} />
    </BaseModal>
  )
}

const ACCENT = Colors.SECONDARY_BLUE

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.NEUTRALS_GRAY_3 },
  body: { flex: 1, marginTop: 12, backgroundColor: Colors.WHITE },
  content: { padding: SCREEN_MARGIN },
  subTitle: { marginVertical: 16, textAlign: 'center', lineHeight: 26 },
  text: { color: Colors.NEUTRALS_200, lineHeight: 23 },
  expiry: { marginTop: 16 },
  codes: { marginTop: 24, marginHorizontal: -6, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%', padding: 6 },
  code: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: Colors.NEUTRALS_GRAY_5,
  },
  pickedCode: { borderColor: ACCENT, backgroundColor: ACCENT },
  codeText: { color: Colors.NEUTRALS_400 },
  pickedText: { color: Colors.WHITE },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: SCREEN_MARGIN,
    paddingTop: 12,
    backgroundColor: Colors.WHITE,
  },
  button: {
    flex: 1,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: ACCENT,
    backgroundColor: Colors.WHITE,
  },
  filled: { backgroundColor: ACCENT },
  accent: { color: ACCENT },
})
