import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { fill, ScreenFrame, type StateProps } from '@/components/containers/ScreenFrame'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { HeaderHistoryFinance, type HeaderHistoryFinanceProps } from './HeaderHistoryFinance'

/** The frame of the bill-payment history. */
export const WrapperContainerHistoryFinance = memo(function WrapperContainerHistoryFinance(
  props: StateProps & HeaderHistoryFinanceProps,
) {
  const { navigation, nameTitle, onPressBack, hitSlop } = props
  useBackOrPressBack(navigation, onPressBack)

  return (
    <ScreenFrame
      gap={12}
      state={props}
      header={<HeaderHistoryFinance nameTitle={nameTitle} onPressBack={onPressBack} hitSlop={hitSlop} />}
    >
      <View style={fill.view}>
        <BaseViewWithLoading {...props} styleImageIcon={props.styleImageIcon ?? styles.picture} />
      </View>
    </ScreenFrame>
  )
})

const styles = StyleSheet.create({ picture: { width: 100, height: 100 } })
