import { type ComponentType, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CallEnd, CallOptions, CallState, startCall } from '@/features/calls/gateway/startCall'
import type { AppTextProps } from '@/foundation/services'
import { ground } from '@/foundation/theme/roles'
import { MainButton } from '../parts/MainButton'
import { texts } from '../parts/texts'

type Props = Pick<CallOptions, 'callee' | 'uriJanus'> & {
  MyText: ComponentType<AppTextProps>
  startCall: typeof startCall
  /** The customer's account at the call centre. The call begins once it is known. */
  subscriber?: Partial<CallOptions['subscriber']>
  /** Of the other side. */
  name?: string
  onEnd: () => void
}

const STATES: Record<CallState, string> = {
  connecting: 'Đang kết nối…',
  ringing: 'Đang đổ chuông…',
  talking: 'Đang trò chuyện',
  reconnecting: 'Đang kết nối lại…',
  ended: 'Cuộc gọi đã kết thúc',
}

const ENDS: Record<CallEnd, string> = {
  hungUp: STATES.ended,
  noMicrophone: 'Vui lòng cấp quyền Microphone để thực hiện chức năng này',
  refused: 'Tổng đài chưa nhận được cuộc gọi này. Vui lòng thử lại sau.',
  lost: 'Mất kết nối với tổng đài',
}

/** In ms. Long enough to read why a call has ended. */
const LEAVES_AFTER = 2500

/** A call from its beginning to its end. */
export function Talk({ MyText, startCall, uriJanus, subscriber = {}, callee, name, onEnd }: Props) {
  const { username, password, domain } = subscriber
  const [text, setText] = useState(STATES.connecting)
  const leave = useEffectEvent(onEnd)

  useEffect(() => {
    if (!username || !password) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const hangUp = startCall({
      uriJanus,
      subscriber: { username, password, domain },
      callee,
      tell(state, reason) {
        setText(reason ? ENDS[reason] : STATES[state])
        if (reason) timer = setTimeout(leave, LEAVES_AFTER)
      },
    })
    return () => {
      clearTimeout(timer)
      hangUp()
    }
  }, [startCall, uriJanus, username, password, domain, callee])

  return (
    <View style={styles.page}>
      <View style={styles.side}>
        <MyText text={name} category="bold.title.1" style={texts.title} />
        <MyText text={text} category="body.1" style={texts.quiet} />
      </View>
      <MainButton title="Kết thúc" onPress={onEnd} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 32, backgroundColor: ground.card },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
})
