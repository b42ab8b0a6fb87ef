import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { Thumbnail } from '@/components/media/Thumbnail'
import { ElementResult } from '@/components/states/ElementResult'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ink } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { appState } from '@/platform/appState'
import { getAllVerify } from '../requests/linkedApps'
import { slotOfLinkedApps } from '../state/linkAccountReducer'

const NoApps = () => (
  <ElementResult
    props={{
      nameImage: 'ic_account_link_empty',
      content: 'Chưa có nhãn hàng liên kết',
      descriptionEmpty: `Hiện tại ${useCustomer().gender.toLowerCase()} chưa liên kết với đối tác nào`,
      hideButtonRetry: true,
      containerStyle: styles.empty,
    }}
  />
)

/** The apps of partners that are linked to this phone. */
export function LinkAccountScreen({ navigation }: ScreenProps<'LinkAccount'>) {
  const dispatch = useAppDispatch()
  const { gender } = useCustomer()
  const slot = slotOfLinkedApps(useAppSelector((state) => state.linkAccountReducer.listVerifiedApp))

  const load = () => dispatch(getAllVerify())
  const begin = useEffectEvent(() => void load())
  useEffect(() => {
    begin()
    // Links are made in the partners' apps: the customer comes back from there.
    return appState.subscribe((state) => {
      if (state === 'active') begin()
    })
  }, [])

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Liên kết nhãn hàng"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ListPage
        {...requestProps(slot, () => dispatch(getAllVerify({ isRefetching: true })))}
        messageLoading="Đang tải danh sách nhãn hàng liên kết"
        messageNetworkErrorCustom={TXT_ERROR_SYSTEM(gender)}
        renderEmptyView={() => <NoApps />}
        data={slot.data}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <Card onPress={() => navigation.navigate('DetailLinkAccount', item)} style={styles.app}>
            <Thumbnail uri={item.thumnailBranch ?? ''} size={32} isRound />
            <View style={styles.texts}>
              <MyText text={item.partnerAppName} category="subtitle.1" style={styles.name} />
              <MyText text={item.brandDescription} category="caption" numberOfLines={1} style={styles.note} />
            </View>
          </Card>
        )}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  empty: { flexGrow: 1, justifyContent: 'center', paddingBottom: 56 },
  app: { flexDirection: 'row', alignItems: 'center', minHeight: 49, paddingVertical: 4 },
  texts: { flex: 1 },
  name: { color: ink.name, lineHeight: 22 },
  note: { color: ink.quiet, lineHeight: 18 },
})
