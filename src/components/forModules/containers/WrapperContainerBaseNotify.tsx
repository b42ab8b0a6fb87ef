import { StyleSheet, View } from 'react-native'
import { fill, ScreenFrame } from '@/components/containers/ScreenFrame'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { useRequestLoader } from '@/components/containers/useRequestLoader'
import type { WrapperContainerBaseProps } from '@/components/containers/WrapperContainerBase'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'

/** For the notification lists of a tab: a header without a way back. */
export function WrapperContainerBaseNotify(props: WrapperContainerBaseProps) {
  useBackOrPressBack(props.navigation, props.onPressBack)
  useRequestLoader(props.stateComponent)

  return (
    <ScreenFrame
      style={props.customBaseViewStyle}
      state={props}
      header={
        <View style={styles.band}>
          <HeaderMenu nameTitle={props.nameTitle} onPressGift={props.gift} />
        </View>
      }
    >
      <View style={fill.view}>
        <BaseViewWithLoading {...props} styleImageIcon={props.styleImageIcon ?? styles.picture} />
      </View>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  band: { paddingBottom: 10 },
  picture: { width: 100, height: 100 },
})
