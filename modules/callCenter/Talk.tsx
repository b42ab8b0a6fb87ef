import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { HostObjects } from '@/components/modules/WrapperRepackContainer'
import type { CallEnd, CallOptions, CallState, RunningCall } from '@/features/calls/gateway/startCall'
import type { talking } from '@/features/calls/parts/given'
import { Colors } from '@/foundation/theme/colors'
import { asDuration } from './times'

type Props = Pick<CallOptions, 'callee' | 'uriJanus'> & {
  /** What the app lends: the way to hold a call, and its look. */
  app: typeof talking & Pick<HostObjects, 'MyText'>
  /** The customer's account at the call centre. The call begins once it is known. */
  subscriber?: Partial<CallOptions['subscriber']>
  /** The name and the picture of the other side. */
  name?: string
  picture?: string | null
  /** Gets a record of how the call went. */
  log?: (record: object) => void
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

const KEYS = ['123', '456', '789', '*0#']

/** The seconds since both sides could hear each other first; nothing before. */
function useDuration(since?: number): number | undefined {
  const [now, setNow] = useState(since)
  useEffect(() => {
    if (since === undefined) return
    const timer = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(timer)
  }, [since])
  return since === undefined ? undefined : Math.max(0, Math.round(((now ?? since) - since) / 1000))
}

/** A call from its beginning to its end. */
export function Talk({ app, uriJanus, subscriber = {}, callee, name, picture, log, onEnd }: Props) {
  const { startCall, CallStage, CallButtons, CallButton, MyText } = app
  const { username, password, domain } = subscriber
  const [call, setCall] = useState<RunningCall>()
  const [state, setState] = useState<CallState>('connecting')
  const [end, setEnd] = useState<CallEnd>()
  const [since, setSince] = useState<number>()
  const [isMuted, setMuted] = useState(false)
  const [isLoud, setLoud] = useState(false)
  /** The keys so far, while the keypad is open. */
  const [pressed, setPressed] = useState<string>()
  const seconds = useDuration(state === 'ended' ? undefined : since)
  const started = useRef<number>(undefined)

  const leave = useEffectEvent(onEnd)
  const report = useEffectEvent((reason?: CallEnd) => {
    const duration = started.current ? Math.round((Date.now() - started.current) / 1000) : 0
    log?.({ callee, reason: reason ?? 'ended', duration })
  })

  useEffect(() => {
    if (!username || !password) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const running = startCall({
      uriJanus,
      subscriber: { username, password, domain },
      callee,
      tell(next, reason) {
        setState(next)
        setEnd(reason)
        if (next === 'talking') {
          started.current ??= Date.now()
          setSince(started.current)
        }
        if (next === 'ended') report(reason)
        if (reason) timer = setTimeout(leave, LEAVES_AFTER)
      },
    })
    setCall(running)
    return () => {
      clearTimeout(timer)
      running.hangUp()
    }
  }, [startCall, uriJanus, username, password, domain, callee])

  const duration = state === 'talking' && seconds !== undefined ? asDuration(seconds) : undefined
  const hasKeys = pressed !== undefined

  function pressKey(key: string): void {
    call?.press(key)
    setPressed(`${pressed}${key}`)
  }

  function toggleMute(): void {
    call?.mute(!isMuted)
    setMuted(!isMuted)
  }

  function toggleLoudspeaker(): void {
    call?.setLoudspeaker(!isLoud)
    setLoud(!isLoud)
  }

  const hangUp = (
    <CallButton text="Kết thúc" icon="ic_phone" color={Colors.SEMANTIC_RED} isTurned onPress={onEnd} />
  )
  const keypad = (
    <CallButton
      text="Bàn phím"
      icon="ic_keypad_black"
      isOn={hasKeys}
      onPress={() => setPressed(hasKeys ? undefined : '')}
    />
  )

  return (
    <CallStage
      label={end ? undefined : STATES[state]}
      name={name}
      note={end ? ENDS[end] : pressed || duration}
      picture={picture}
      hasPicture={!hasKeys}
    >
      {hasKeys ? (
        <>
          <View style={styles.keys}>
            {KEYS.map((row) => (
              <CallButtons key={row}>
                {[...row].map((key) => (
                  <Pressable
                    key={key}
                    role="button"
                    aria-label={key}
                    onPress={() => pressKey(key)}
                    style={({ pressed: isPressed }) => [styles.key, isPressed && styles.pressedKey]}
                  >
                    <MyText text={key} category="regular.title.1" style={styles.digit} />
                  </Pressable>
                ))}
              </CallButtons>
            ))}
          </View>
          <CallButtons>
            <View style={styles.place} />
            {hangUp}
            {keypad}
          </CallButtons>
        </>
      ) : (
        <>
          <CallButtons>
            <CallButton text="Tắt tiếng" icon="ic_mic_off" isOn={isMuted} onPress={toggleMute} />
            {keypad}
            {call?.hasEarpiece ? (
              <CallButton text="Loa ngoài" icon="ic_speaker" isOn={isLoud} onPress={toggleLoudspeaker} />
            ) : null}
          </CallButtons>
          <CallButtons>{hangUp}</CallButtons>
        </>
      )}
    </CallStage>
  )
}

const styles = StyleSheet.create({
  keys: { flex: 1, justifyContent: 'center', gap: 12, paddingHorizontal: 24 },
  // As wide as a button, so that the one that hangs up stays in the middle.
  place: { width: 112 },
  key: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  pressedKey: { backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  digit: { color: Colors.WHITE, lineHeight: 36 },
})
