import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import type { Message } from '@/features/database/records'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { storage } from '@/foundation/storage/storage'
import { Colors } from '@/foundation/theme/colors'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ink } from '@/foundation/theme/roles'
import { deviceInfo } from '@/platform/deviceInfo'
import { callNumber, findHotline } from '../callNumber'

const GROWS = Easing.bezier(0.39, 0.93, 0.75, 0.95)
/** In ms. */
const APPEARS_AFTER = 1000
const STAYS = 8300
const HOPS = 8

function hop(height: Animated.Value) {
  const move = (toValue: number) => Animated.timing(height, { toValue, duration: 200, useNativeDriver })
  return Animated.sequence([move(-4), move(0), Animated.delay(500)])
}

/** Points at a number once, so that customers learn that it can be pressed. */
function HotlineTip({ onEnd }: { onEnd: () => void }) {
  const [width] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0))
  const [height] = useState(() => new Animated.Value(0))
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    const timer = setTimeout(() => end(), STAYS)
    const grow = (toValue: number) =>
      Animated.timing(width, { toValue, duration: 300, easing: GROWS, useNativeDriver })
    const hops = Array.from({ length: HOPS }, () => hop(height))
    const all = Animated.sequence([grow(1), Animated.delay(500), ...hops, grow(0)])
    if (!isMotionReduced()) all.start()
    return () => {
      clearTimeout(timer)
      all.stop()
    }
  }, [width, height])
  return (
    <Animated.View style={[styles.tip, { transform: [{ translateY: height }, { scaleX: width }] }]}>
      <MyText text="Bấm vào SĐT để gọi" category="caption" numberOfLines={1} style={styles.tipText} />
      <View style={styles.arrow} />
    </Animated.View>
  )
}

/** Whether this is the newest message of its topic with a number that the call centre has. */
function isNewest(topic: string, time: number): boolean {
  const known = Number.parseInt(storage.getItem(topic) ?? '', 10) || 0
  if (known < time) storage.setItem(topic, String(time))
  return known <= time
}

type MessageTextProps = { message: Pick<Message, 'msg' | '_updated_at'>; topicId?: string }

export function MessageText({ message: { msg, _updated_at }, topicId }: MessageTextProps) {
  const dispatch = useAppDispatch()
  const hasHotline = useAppSelector(({ audioCallReducer }) =>
    Boolean(findHotline(msg, audioCallReducer.hotlineList)),
  )
  const [hasTip, setHasTip] = useState(false)
  useEffect(() => {
    if (!hasHotline || !topicId) return
    const timer = setTimeout(() => setHasTip(isNewest(topicId, _updated_at)), APPEARS_AFTER)
    return () => clearTimeout(timer)
  }, [hasHotline, topicId, _updated_at])

  return (
    <View>
      <MyText
        text={msg}
        isParsedText
        category="regular.sub.headline"
        customOnPress={(number) => void dispatch(callNumber(number))}
        style={styles.text}
      />
      {hasTip ? <HotlineTip onEnd={() => setHasTip(false)} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  text: { color: ink.strong, lineHeight: 22 },
  tip: {
    position: 'absolute',
    right: 0,
    top: -36,
    width: deviceInfo.os === 'android' ? 120 : 140,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Colors.PRIMARY,
    pointerEvents: 'none',
  },
  tipText: { color: ink.onBrand, fontWeight: '700' },
  arrow: {
    position: 'absolute',
    right: 24,
    bottom: -4,
    width: 8,
    height: 8,
    backgroundColor: Colors.PRIMARY,
    transform: [{ rotate: '45deg' }],
  },
})
