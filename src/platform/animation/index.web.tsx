import type { AnimationItem } from 'lottie-web'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { AnimationProps, PrepareAnimations } from './types'

const loadPlayer = async () => (await import('lottie-web/build/player/lottie_light')).default
const canPlay = () => 'IntersectionObserver' in window

export const prepareAnimations: PrepareAnimations = () => {
  if (canPlay()) loadPlayer().catch(() => {})
}

const FILL = { width: '100%', height: '100%' } as const

const pictured = (svg: string) =>
  ({
    backgroundImage: `url("data:image/svg+xml,${encodeURIComponent(svg)}")`,
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
    backgroundSize: 'contain',
  }) as ViewStyle

export function AnimationView({ source, style, loop = true, onFinish }: AnimationProps) {
  const box = useRef<View>(null)
  const [isPlaying, setIsPlaying] = useState(false)
  const finish = useEffectEvent(() => onFinish?.())

  // Screens below others stay in the page: the player is loaded, and runs, only while it can be seen.
  useEffect(() => {
    const container = box.current as unknown as Element | null
    if (!container || !canPlay()) return
    let animation: AnimationItem | undefined
    let isStarted = false
    let isOver = false

    async function start(target: Element) {
      isStarted = true
      const player = await loadPlayer()
      if (isOver) return
      animation = player.loadAnimation({
        container: target,
        renderer: 'svg',
        loop,
        // A copy, since the player changes what it is given.
        animationData: structuredClone(source),
      })
      animation.addEventListener('complete', finish)
      setIsPlaying(true)
    }

    const observer = new IntersectionObserver((entries) => {
      const isVisible = entries.some((entry) => entry.isIntersecting)
      if (!isStarted && isVisible) start(container).catch(() => {})
      else if (loop && isVisible) animation?.play()
      else if (loop) animation?.pause()
    })
    observer.observe(container)
    return () => {
      isOver = true
      observer.disconnect()
      animation?.destroy()
    }
  }, [source, loop])

  const still = !isPlaying && source.still ? pictured(source.still) : undefined
  return <View ref={box} style={[FILL, still, style]} aria-hidden />
}
