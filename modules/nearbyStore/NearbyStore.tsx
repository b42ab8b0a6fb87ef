import { MySearch } from '@krv-kits/components'
import { useState } from 'react'
import { Linking, Platform, Pressable, StyleSheet, View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { Card } from '../parts/Card'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import placeOf from './place.graphql'
import { StoresOnMap } from './StoresOnMap'
import { distanceOf, type Place, type Store, showDistance } from './stores'
import storesAround from './stores.graphql'

type Props = ModuleProps<'MapScreen'>

/** For customers who have given no address. */
const CITY = { wardName: 'Phường Bến Thành', districtName: 'Quận 1', provinceName: 'TP. Hồ Chí Minh' }
/** In kilometres. */
const RADIUS = 30

/** The nearest first. */
async function findStores({ config, userInfo, brandArgs }: Props) {
  const ask = async <Item,>(document: typeof placeOf, inputRequest: object): Promise<Item[]> => {
    const [answer] = Object.values(await config.graphqlBase('query', document, { inputRequest }))
    return (answer as { listNearestStoreAddreass?: Item[] | null })?.listNearestStoreAddreass ?? []
  }
  const home = userInfo.address?.find(({ isDefault }) => isDefault === 1) ?? CITY
  const { wardName, districtName, provinceName } = home
  const [place] = await ask<{ coordinates: Place }>(placeOf, { wardName, districtName, provinceName })
  if (!place) throw { errorReason: 'Chưa tìm được cửa hàng gần địa chỉ đã lưu.' }

  const [boundaryCircleLon, boundaryCircleLat] = place.coordinates
  const around = { boundaryCircleLon, boundaryCircleLat, boundaryCircleRadius: RADIUS }
  const stores = await ask<Store>(storesAround, { ...around, branhName: brandArgs })
  return {
    center: place.coordinates,
    stores: stores
      .map((store) => ({ ...store, distance: distanceOf(place.coordinates, store.coordinates) }))
      .sort((one, other) => one.distance - other.distance),
  }
}

/** Opens whatever shows the way on this phone. Browsers know no such links. */
const MAPS = { android: 'geo:0,0?q=', ios: 'maps:?q=' } as const
const showWay =
  Platform.OS in MAPS
    ? ({ storeName, storeAddress }: Store) =>
        Linking.openURL(
          MAPS[Platform.OS as keyof typeof MAPS] + encodeURIComponent(`${storeName}, ${storeAddress}`),
        )
    : undefined

/** The group's stores around the customer's address. */
export default function NearbyStore(props: Props) {
  const { components, navigation, name, common } = props
  const { WrapperContainerBase, MyText, KImage } = components
  const { data, state } = useAnswer(() => findStores(props))
  const [wanted, setWanted] = useState('')
  const [chosen, choose] = useState<Store>()
  const plain = (text: string) => common.helper.removeVietnameseTones(text).toLowerCase()
  const found = (data?.stores ?? []).filter(({ storeName, storeAddress }) =>
    plain(`${storeName} ${storeAddress}`).includes(plain(wanted.trim())),
  )

  return (
    <WrapperContainerBase
      {...state}
      navigation={navigation}
      nameTitle={name}
      separate={false}
      onPressBack={navigation.goBack}
    >
      {data ? (
        <StoresOnMap {...props} center={data.center} stores={found} chosen={chosen} choose={choose} />
      ) : null}
      <MySearch
        data={found}
        placeholder="Tên cửa hàng, tên đường"
        isIconDelete={false}
        inputTextSearchStyles={styles.search}
        onChangeText={setWanted}
        warningEmptyText="Không có cửa hàng nào như vậy"
        renderItem={({ item }) => (
          <View style={styles.row}>
            <Card onPress={() => choose(item)} style={item === chosen && styles.chosen}>
              <View style={styles.store}>
                <KImage source={{ uri: item.thumnailBranch }} style={styles.logo} />
                <View style={styles.texts}>
                  <MyText text={item.storeName} category="subtitle.1" style={texts.title} />
                  <MyText text={item.storeAddress} category="body.2" style={texts.quiet} />
                </View>
                <MyText text={showDistance(item.distance)} category="caption" style={texts.quiet} />
              </View>
              {item === chosen && showWay ? (
                <Pressable role="link" onPress={() => showWay(item)} style={styles.way}>
                  <MyText text="Chỉ đường" category="body.2" style={styles.wayText} />
                </Pressable>
              ) : null}
            </Card>
          </View>
        )}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  search: { margin: SCREEN_MARGIN, marginTop: 12, backgroundColor: ground.card },
  row: { paddingHorizontal: SCREEN_MARGIN, paddingBottom: 12 },
  chosen: { borderWidth: 1, borderColor: Colors.PRIMARY },
  way: { alignSelf: 'flex-end', paddingVertical: 8 },
  wayText: { color: ink.action },
  store: { flexDirection: 'row', gap: 12 },
  logo: { width: 40, height: 40, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
})
