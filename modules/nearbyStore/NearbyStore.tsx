import { MySearch } from '@krv-kits/components'
import { memo, useDeferredValue, useMemo, useState } from 'react'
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
import { distanceOf, isPlace, type Place, type Store, showDistance } from './stores'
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
  if (!isPlace(place?.coordinates)) throw { errorReason: 'Chưa tìm được cửa hàng gần địa chỉ đã lưu.' }

  const [boundaryCircleLon, boundaryCircleLat] = place.coordinates
  const around = { boundaryCircleLon, boundaryCircleLat, boundaryCircleRadius: RADIUS }
  const stores = await ask<Omit<Store, 'distance'>>(storesAround, { ...around, branhName: brandArgs })
  return {
    center: place.coordinates,
    stores: stores
      .filter(({ coordinates }) => isPlace(coordinates))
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

type RowProps = Pick<Props, 'components'> & {
  store: Store
  isChosen: boolean
  choose: (store: Store) => void
}

const Row = memo(function Row({ components, store, isChosen, choose }: RowProps) {
  const { MyText, KImage } = components
  return (
    <View style={styles.row}>
      <Card onPress={() => choose(store)} style={isChosen && styles.chosen}>
        <View style={styles.store}>
          <KImage source={{ uri: store.thumnailBranch }} style={styles.logo} />
          <View style={styles.texts}>
            <MyText text={store.storeName} category="subtitle.1" style={texts.title} />
            <MyText text={store.storeAddress} category="body.2" style={texts.quiet} />
          </View>
          <MyText text={showDistance(store.distance)} category="caption" style={texts.quiet} />
        </View>
        {isChosen && showWay ? (
          <Pressable role="link" onPress={() => showWay(store)} style={styles.way}>
            <MyText text="Chỉ đường" category="body.2" style={styles.wayText} />
          </Pressable>
        ) : null}
      </Card>
    </View>
  )
})

/** How many stores are drawn at first: as many as fill the screen. */
const FIRST = 10

/** A large city has hundreds of stores. Those that aren't in sight follow while the customer can already type. */
function Stores({ center, stores, ...props }: Props & { center: Place; stores: readonly Store[] }) {
  const { components } = props
  const { removeVietnameseTones } = props.common.helper
  const [wanted, setWanted] = useState('')
  const [chosen, choose] = useState<Store>()
  const found = useMemo(() => {
    const plain = (text: string) => removeVietnameseTones(text).toLowerCase()
    const text = plain(wanted.trim())
    return stores.filter(({ storeName, storeAddress }) =>
      plain(`${storeName} ${storeAddress}`).includes(text),
    )
  }, [stores, wanted, removeVietnameseTones])
  const shown = useDeferredValue(found, found.slice(0, FIRST))
  return (
    <>
      <StoresOnMap
        {...props}
        center={center}
        stores={shown}
        isSearching={wanted !== ''}
        chosen={chosen}
        choose={choose}
      />
      <MySearch
        data={shown}
        placeholder="Tên cửa hàng, tên đường"
        isIconDelete={false}
        inputTextSearchStyles={styles.search}
        onChangeText={setWanted}
        warningEmptyText="Không tìm thấy cửa hàng phù hợp"
        renderItem={({ item }) => (
          <Row components={components} store={item} isChosen={item === chosen} choose={choose} />
        )}
      />
    </>
  )
}

/** The group's stores around the customer's address. */
export default function NearbyStore(props: Props) {
  const { components, navigation, name } = props
  const { WrapperContainerBase } = components
  const { data, state } = useAnswer(() => findStores(props))
  return (
    <WrapperContainerBase
      {...state}
      navigation={navigation}
      nameTitle={name}
      separate={false}
      onPressBack={navigation.goBack}
    >
      {data ? <Stores {...props} {...data} /> : null}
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
