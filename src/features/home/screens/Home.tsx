import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { HeaderHome } from '@/components/headers/HeaderHome'
import { ElementResult } from '@/components/states/ElementResult'
import type { RootState } from '@/features/slices'
import { Colors } from '@/foundation/theme/colors'

type Props = { navigation: { navigate(name: string): void } }

/** The first tab: the customer, their points and the code for the till. */
export function Home({ navigation }: Props) {
  const { avatar, point } = useSelector((state: RootState) => state.userReducer.userInfo)
  return (
    <View style={styles.page}>
      <HeaderHome
        avatarUrl={avatar}
        currentPoint={Number(point?.availablePoint) || 0}
        onPressProfile={() => navigation.navigate('Account')}
      />
      <View style={styles.body}>
        <ElementResult
          props={{
            nameImage: 'ic_gift_default',
            content: 'Ưu đãi dành cho Anh/Chị sẽ có tại đây',
            descriptionEmpty: 'Đưa mã tích điểm cho thu ngân mỗi lần mua sắm để nhận điểm.',
            hideButtonRetry: true,
          }}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.BACKGROUNG_APP },
  body: { flex: 1, justifyContent: 'center' },
})
