import { memo, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { cubicBezier, MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'
import { VectorImage } from '@/platform/vectorImage'
import { segmentPath, turnTo, type WheelReward } from '../wheel'

export type WheelHandle = { startSpin: () => void }

export type WheelProps = {
  /** Clockwise from the top. */
  rewards: readonly WheelReward[]
  /** The segment that has to win. */
  winnerIndex: number
  /** Called when the wheel has stopped, with the winner's index as both arguments. */
  getWinner?: (index: number, sameIndex: number) => void
  ref?: Ref<WheelHandle>
}

export type WheelLook = {
  radius: number
  /** The higher, the closer to the middle of a segment the wheel stops (see `turnTo`). */
  spread: number
  fillOf: (index: number) => string
  /**
   * The label as SVG, around its own middle. Texts of the back-end have to go through `svgText`, which makes them safe.
   */
  labelOf: (reward: WheelReward, index: number, count: number) => string
}

type TextLook = { size: number; color: string; font?: string; y?: number; edge?: string }

/** One centred line of text. Characters that could end it are left out, because the page reads the result as markup. */
export function svgText(text: string, { size, color, font = 'Inter-SemiBold', y = 0, edge = '' }: TextLook) {
  const letters = text.replace(/[<>&]/g, '')
  return `<text x="0" y="${y}" text-anchor="middle" font-family="${font}" font-size="${size}" fill="${color}" ${edge || 'stroke="none"'}>${letters}</text>`
}

function drawSegments(rewards: readonly WheelReward[], { radius, fillOf, labelOf }: WheelLook): string {
  const count = rewards.length
  const segment = 360 / Math.max(count, 1)
  const shapes = rewards.map(
    (_, index) =>
      `<path d="${segmentPath(index, count, radius)}" fill="${fillOf(index)}" stroke="#FFFFFF" stroke-width="1.5"/>`,
  )
  // Each label runs across its segment, with its top towards the rim.
  const labels = rewards.map(
    (reward, index) =>
      `<g transform="rotate(${90 + (index + 0.5) * segment}) translate(0 ${-0.75 * radius})">${labelOf(reward, index, count)}</g>`,
  )
  // The first segment stands at the top.
  return `<g transform="rotate(${-90 - segment / 2})">${shapes.join('')}${labels.join('')}</g>`
}

const Segments = memo(function Segments({ markup, radius }: { markup: string; radius: number }) {
  const width = 2 * radius
  return (
    <VectorImage
      markup={markup}
      width={width}
      height={width}
      viewBox={`${-radius} ${-radius} ${width} ${width}`}
    />
  )
})

/** In ms. */
const SPIN = 4000

type Spin = { winner: number; isTurning: boolean; style: MotionStyle }

/** A turn that begins and ends slowly. The system animates it by itself, so that a busy app can't make it stutter. */
function spinBy(angle: number): MotionStyle {
  const turned = (degrees: number): ViewStyle => ({ transform: [{ rotate: `${degrees}deg` }] })
  return {
    ...turned(angle),
    animationName: {
      '0%': { ...turned(0), animationTimingFunction: cubicBezier(0.42, 0, 1, 1) },
      '50%': { ...turned(angle / 2), animationTimingFunction: cubicBezier(0, 0, 0.58, 1) },
      '100%': turned(angle),
    },
    animationDuration: `${SPIN}ms`,
  }
}

/** The turning part of a wheel. It doesn't choose the prize, but stops at the one that its owner names. */
export function PrizeWheel({ rewards, winnerIndex, getWinner, ref, look }: WheelProps & { look: WheelLook }) {
  const [spin, setSpin] = useState<Spin>()
  const { animationName: _, ...atRest } = spin?.style ?? {}

  const startSpin = () =>
    setSpin((running) =>
      running?.isTurning
        ? running
        : {
            winner: winnerIndex,
            isTurning: true,
            style: spinBy(turnTo(winnerIndex, rewards.length, look.spread)),
          },
    )
  useImperativeHandle(ref, () => ({ startSpin }))

  const stop = useEffectEvent((stopped: Spin) => {
    setSpin({ ...stopped, isTurning: false })
    getWinner?.(stopped.winner, stopped.winner)
  })
  useEffect(() => {
    if (!spin?.isTurning) return
    const timer = setTimeout(() => stop(spin), isMotionReduced() ? 0 : SPIN)
    return () => clearTimeout(timer)
  }, [spin])

  return (
    <MotionView
      renderToHardwareTextureAndroid
      shouldRasterizeIOS
      style={[
        styles.disc,
        { width: 2 * look.radius, height: 2 * look.radius, borderRadius: look.radius },
        spin?.isTurning && !isMotionReduced() ? spin.style : atRest,
      ]}
    >
      <Segments markup={drawSegments(rewards, look)} radius={look.radius} />
    </MotionView>
  )
}

const styles = StyleSheet.create({
  // Browsers then draw it once, and turn what they have drawn.
  disc: { overflow: 'hidden', willChange: 'transform' } as ViewStyle,
})
