import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native'
import { useViews } from '@/components/sheets/views'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { PullToRefresh } from './PullToRefresh'

type ScrollPageProps = Omit<ScrollViewProps, 'refreshControl'> & {
  /** Loads again what the page shows. */
  onPull?: () => unknown
}

/** The body of every screen that is a few cards below each other. Its container shows the loading and the failure. */
export function ScrollPage({ onPull, contentContainerStyle, ...props }: ScrollPageProps) {
  const { ScrollView: Page = ScrollView } = useViews()
  const { bottom } = useInsets()
  return (
    <Page
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...props}
      refreshControl={onPull ? <PullToRefresh onPull={onPull} /> : undefined}
      // Merged into one style: of several, the scroll view of a bottom sheet would take the first two only.
      contentContainerStyle={StyleSheet.flatten([
        styles.cards,
        { paddingBottom: bottom + 24 },
        contentContainerStyle,
      ])}
    />
  )
}

const styles = StyleSheet.create({
  cards: { flexGrow: 1, gap: 12, paddingTop: 12, paddingHorizontal: SCREEN_MARGIN },
})
