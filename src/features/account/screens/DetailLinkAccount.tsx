import { StyleSheet, View } from 'react-native'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import type { ScreenProps } from '@/features/navigation'

/** One linked app. It loads nothing: the list hands over all that it shows. */
export function DetailLinkAccount({ navigation, route }: ScreenProps<'DetailLinkAccount'>) {
  const { thumnailBranch, partnerAppName, brandDescription } = route.params
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Chi tiết liên kết nhãn hàng"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ScrollPage>
        <View style={styles.logo}>
          <Thumbnail uri={thumnailBranch ?? ''} size={72} />
        </View>
        <Card>
          <Fact label="Nhãn hàng: " value={partnerAppName} />
          <Fact label="Mô tả: " value={brandDescription} numberOfLines={3} isLong />
        </Card>
      </ScrollPage>
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({ logo: { alignItems: 'center', paddingVertical: 12 } })
