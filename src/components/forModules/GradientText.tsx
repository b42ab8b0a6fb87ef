import { GradientText as FilledText, type GradientTextProps } from '@/platform/gradientText'

type Props = Omit<GradientTextProps, 'colors'> & { colors?: GradientTextProps['colors'] | null }

/** A text filled with colours that run into each other from left to right. */
export function GradientText({ colors, ...text }: Props) {
  return <FilledText colors={colors ?? ['red', 'green', 'blue']} {...text} />
}
