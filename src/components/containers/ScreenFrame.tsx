import type { ComponentProps, ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { BaseView } from '@/components/states/BaseView'
import type { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { BottomPlace, type BottomPlaceProps } from './BottomPlace'

/** What every container hands on to the view that chooses between loading, error and content. */
export type StateProps = ComponentProps<typeof BaseViewWithLoading> & BottomPlaceProps

type Props = {
  header?: ReactNode
  /** Free space between the safe area and the header; null: the page reaches up behind the status bar. */
  gap?: number | null
  color?: string
  style?: StyleProp<ViewStyle>
  /** What the container was given: decides whether its buttons at the bottom show. */
  state?: StateProps
  children?: ReactNode
}

/** Where a page begins. Windows without a status bar keep a little air above the header. */
export function usePageTop(gap = 0): number {
  return Math.max(useInsets().top + gap, 12)
}

/** The page that all containers stand on. */
export function ScreenFrame({ header, gap = 0, style, state = {}, children, ...props }: Props) {
  const { color = Colors.NEUTRALS_GRAY_3 } = props
  const top = usePageTop(gap ?? 0)
  return (
    <BaseView style={[{ backgroundColor: color, paddingTop: gap === null ? 0 : top }, style]}>
      {header}
      <BottomPlace state={state}>{children}</BottomPlace>
    </BaseView>
  )
}

export const fill = StyleSheet.create({ view: { flex: 1 }, content: { flexGrow: 1 } })
