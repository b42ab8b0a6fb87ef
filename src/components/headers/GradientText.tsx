import { GradientText as FilledText, type GradientTextProps } from '@/platform/gradientText'

type Props = Omit<GradientTextProps, 'colors'> & Partial<Pick<GradientTextProps, 'colors'>>

/** A text filled with colours that run into each other from left to right. */
export function GradientText({ colors = ['red', 'green', 'blue'], ...text }: Props) {
  return <FilledText colors={colors} {...text} />
}
