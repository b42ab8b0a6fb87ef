import { memo, type ReactNode, type Ref } from 'react'
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { HeaderHome } from '@/components/headers/HeaderHome'
import { Colors } from '@/foundation/theme/colors'
import { RefreshControl } from '@/platform/refreshControl'
import { fill } from './ScreenFrame'

export type WrapperContainerHomeProps = {
  user?: { avatar?: string | null; point?: { usablePoint?: number | null } | null } | null
  onPressProfile?: () => void
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** Receives the handle of the scroll view. */
  newRef?: Ref<ScrollView>
  onScrollEndDrag?: ScrollViewProps['onScrollEndDrag']
  /** The floating report button is being dragged: the page stands still. */
  isDraggingErrorButton?: boolean
  enabledRefresh?: boolean
  refreshing?: boolean
  onRefresh?: () => void
}

/** Below this height the header would leave no room for the page, and scrolls away with it. */
const LOW = 500

export const WrapperContainerHome = memo(function WrapperContainerHome(props: WrapperContainerHomeProps) {
  const { user, enabledRefresh, refreshing = false, onRefresh } = props
  const isLow = useWindowDimensions().height < LOW
  const header = (
    <HeaderHome
      avatarUrl={user?.avatar || ''}
      currentPoint={user?.point?.usablePoint ?? 0}
      onPressProfile={props.onPressProfile}
    />
  )
  const [above, within] = isLow ? [null, header] : [header, null]
  return (
    <View style={styles.page}>
      {above}
      <ScrollView
        ref={props.newRef}
        nestedScrollEnabled
        scrollEnabled={!props.isDraggingErrorButton}
        showsVerticalScrollIndicator={false}
        onScrollEndDrag={props.onScrollEndDrag}
        style={[fill.view, props.style]}
        contentContainerStyle={styles.content}
        refreshControl={
          enabledRefresh ? (
            <RefreshControl
              refreshing={refreshing}
              onRefresh={onRefresh}
              colors={[Colors.PRIMARY]}
              tintColor={Colors.PRIMARY}
            />
          ) : undefined
        }
      >
        {within}
        {props.children}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
  content: { flexGrow: 1, paddingBottom: 120 },
})
