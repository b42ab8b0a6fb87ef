import type { ReactNode, Ref } from 'react'
import {
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { HEADER_HEIGHT } from '@/foundation/constants/metrics'
import { Colors } from '@/foundation/theme/colors'
import { keyboardViews } from '@/platform/keyboardViews'
import type { KeyboardAwareScrollViewProps } from '@/platform/keyboardViews/types'
import { RefreshControl } from '@/platform/refreshControl'
import { fill, type StateProps } from './ScreenFrame'
import { useKeyboardEvents } from './useKeyboard'

/** What `WrapperContainerTitle` and `WrapperContainerInset` take for their body. */
export type TitledBodyProps = {
  /** Draws the body without a scroll view. */
  offAutoKeyboard?: boolean
  /** Receives the handle of the scroll view. */
  newRef?: Ref<ScrollView>
  contentContainerStyle?: StyleProp<ViewStyle>
  /** Applied after `contentContainerStyle`. */
  customContentContainerStyle?: StyleProp<ViewStyle>
  enabledRefresh?: boolean
  refreshing?: boolean
  onRefresh?: () => void
  onKeyboardDidShow?: () => void
  onKeyboardDidHide?: () => void
}

type Props = TitledBodyProps & {
  state: StateProps
  /** Where the scroll views of the containers differ. */
  scroll: KeyboardAwareScrollViewProps
  /** Goes around the content inside the scroll view. */
  wrap?: (content: ReactNode) => ReactNode
}

/** Loading, error or content, in a scroll view that keeps the focused field above the keyboard. */
export function TitledBody({ state, scroll, wrap = (content) => content, ...props }: Props) {
  useKeyboardEvents(
    props.offAutoKeyboard ? undefined : props.onKeyboardDidShow,
    props.offAutoKeyboard ? undefined : props.onKeyboardDidHide,
  )
  if (props.offAutoKeyboard) {
    return (
      <View style={fill.view}>
        <BaseViewWithLoading {...state} />
      </View>
    )
  }
  return (
    <keyboardViews.KeyboardAwareScrollView
      ref={props.newRef}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.content, props.contentContainerStyle, props.customContentContainerStyle]}
      refreshControl={props.enabledRefresh ? refreshControl(props) : undefined}
      {...scroll}
    >
      {wrap(
        <View style={fill.content}>
          <BaseViewWithLoading {...state} />
        </View>,
      )}
    </keyboardViews.KeyboardAwareScrollView>
  )
}

const refreshControl = ({
  refreshing = false,
  onRefresh,
}: TitledBodyProps): ScrollViewProps['refreshControl'] => (
  <RefreshControl
    refreshing={refreshing}
    onRefresh={onRefresh}
    colors={[Colors.PRIMARY]}
    tintColor={Colors.PRIMARY}
    progressViewOffset={HEADER_HEIGHT + 40}
  />
)

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 0, backgroundColor: Colors.NEUTRALS_GRAY_3 },
})
