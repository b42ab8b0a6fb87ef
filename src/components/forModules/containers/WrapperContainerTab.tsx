import { memo, type ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BottomPlace } from '@/components/containers/BottomPlace'
import { fill, usePageTop } from '@/components/containers/ScreenFrame'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { useRequestLoader } from '@/components/containers/useRequestLoader'
import type { WrapperContainerBaseProps } from '@/components/containers/WrapperContainerBase'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { PullToRefresh } from '@/components/lists/PullToRefresh'
import { BaseView } from '@/components/states/BaseView'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { Colors } from '@/foundation/theme/colors'

export type WrapperContainerTabProps = Omit<WrapperContainerBaseProps, 'gift'> & {
  /** Draws the tab strip. */
  renderTab: () => ReactNode
  /** Lets the body scroll, and pulling it down calls `actionRetry`. */
  scrollEnabled?: boolean
  /** Style of the body. */
  customStyle?: StyleProp<ViewStyle>
  /** Takes the place of the page's own style. */
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** The frame of screens with tabs under their header. */
export const WrapperContainerTab = memo(function WrapperContainerTab(props: WrapperContainerTabProps) {
  const { navigation, scrollEnabled, customStyle } = props
  const top = usePageTop(12)
  // The key goes back one screen, also where the header's arrow does something else.
  useBackOrPressBack(navigation)
  useRequestLoader(props.stateComponent)

  const page = [styles.page, { paddingTop: top }, props.customBaseViewStyle]
  const body = <BaseViewWithLoading {...props} />
  return (
    <BaseView style={props.style ?? page} containerStyle={props.containerStyle}>
      <HeaderMenu
        nameTitle={props.nameTitle}
        onPressBack={props.onPressBack}
        separate={props.separate ?? true}
        onPressFilter={props.onPressFilter}
        isFetching={props.isLoading === true}
        headerRightComponentCustom={props.headerRightComponentCustom}
      />
      <View style={styles.tabs}>{props.renderTab()}</View>
      <BottomPlace state={props}>
        {scrollEnabled ? (
          <ScrollView
            style={[fill.view, customStyle]}
            contentContainerStyle={fill.content}
            refreshControl={<PullToRefresh onPull={() => props.actionRetry?.()} />}
          >
            {body}
          </ScrollView>
        ) : (
          <View style={[fill.view, customStyle]}>{body}</View>
        )}
      </BottomPlace>
    </BaseView>
  )
})

const styles = StyleSheet.create({ page: { backgroundColor: Colors.WHITE }, tabs: { marginTop: 16 } })
