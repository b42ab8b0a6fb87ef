import { StyleSheet, View } from 'react-native'
import { ScreenFrame } from '@/components/containers/ScreenFrame'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { ElementResult } from '@/components/states/ElementResult'
import { Colors } from '@/foundation/theme/colors'

type Props = { navigation?: { canGoBack(): boolean; goBack(): void; getState(): { type: string } } }

/** Stands in for every screen that is still to come. */
export function ComingSoon({ navigation }: Props) {
  // A tab is left by the bar below it.
  const isTab = navigation?.getState().type === 'tab'
  const goBack = !isTab && navigation?.canGoBack() ? () => navigation.goBack() : undefined
  return (
    <ScreenFrame gap={12} color={Colors.WHITE} header={<HeaderMenu onPressBack={goBack} />}>
      <View style={styles.body}>
        <ElementResult
          props={{
            nameImage: 'ic_empty',
            content: 'Sắp ra mắt',
            descriptionEmpty: 'Chúng tôi đang hoàn thiện tính năng này.\nAnh/Chị vui lòng quay lại sau nhé.',
            nameButton: 'Quay lại',
            actionButton: goBack,
            hideButtonRetry: !goBack,
          }}
        />
      </View>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1, justifyContent: 'center', paddingBottom: 64 },
})
