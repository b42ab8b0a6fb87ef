import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { KImage } from '@/components/media/KImage'
import { useViews } from '@/components/sheets/views'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, hitSlopFor, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { AnimationView } from '@/platform/animation'
import type { CampaignStore } from '../state/records'
import { type Profile, RoutingProfile } from '../storeMap'
import type { StoreMapProps } from './useStoreMap'

const OPENING_HOURS = 'Mở cửa: 6 giờ 30 đến 21 giờ 30 (kể cả CN và ngày lễ)'

const Loading = () => (
  <View role="status" aria-label="Đang tải" style={styles.middle}>
    <AnimationView source={animations.loading} style={styles.loading} />
  </View>
)

type RowProps = { store: CampaignStore; showsDistance: boolean; onOpen: () => void }

const StoreRow = ({ store, showsDistance, onOpen }: RowProps) => (
  <View style={styles.row}>
    <KImage source={{ uri: store.imageBrand ?? '' }} resizeMode="contain" containerStyle={styles.logo} />
    <View style={styles.texts}>
      <View style={styles.head}>
        <MyText text={store.searchName} category="bold.headline" numberOfLines={1} style={styles.name} />
        {showsDistance ? (
          <MyText text={`${store.distance} km`} category="regular.sub.headline" style={styles.strong} />
        ) : null}
      </View>
      <MyText
        text={store.searchAddress}
        category="regular.footnote"
        numberOfLines={3}
        style={styles.address}
      />
      <TouchableDebounce
        accessibilityRole="link"
        accessibilityLabel={`Chi tiết cửa hàng ${store.searchName}`}
        onPress={onOpen}
        style={styles.link}
      >
        <MyText text="Chi tiết cửa hàng" category="regular.footnote" style={styles.linkText} />
      </TouchableDebounce>
    </View>
  </View>
)

function NoStores({ isLoading, isError, messageDetail, again }: StoreMapProps['search']) {
  if (isLoading || isError === undefined) return <Loading />
  return (
    <View role="status" style={styles.middle}>
      <MyText
        text={isError ? messageDetail || 'Đã có lỗi xảy ra' : 'Không tìm thấy cửa hàng xung quanh'}
        category="body.2"
        style={styles.reason}
      />
      {isError ? (
        <TouchableDebounce onPress={again} style={styles.again}>
          <MyText text="Thử lại" category="button" style={styles.linkText} />
        </TouchableDebounce>
      ) : null}
    </View>
  )
}

function StoreList({ map, stores, search, openStore }: StoreMapProps) {
  const { FlatList: List } = useViews()
  const { bottom } = useInsets()
  if (!List) return null
  return (
    <List
      data={search.isLoading ? [] : stores}
      keyExtractor={(_store, place) => String(place)}
      ListEmptyComponent={<NoStores {...search} />}
      renderItem={({ item }) => (
        <StoreRow store={item} showsDistance={map.usesPosition} onOpen={() => openStore(item)} />
      )}
      contentContainerStyle={{ paddingBottom: bottom + 24 }}
    />
  )
}

function PinQuestion({ address, removePin, searchAroundPin }: StoreMapProps) {
  return (
    <View style={styles.question}>
      <MyText
        text={address ? `Tìm kiếm gần ${address}` : 'Tìm kiếm theo vị trí đã chọn?'}
        category="subtitle.2"
        numberOfLines={3}
        style={styles.title}
      />
      <ButtonRow>
        <VudiverButton text="Huỷ" type="gray" onPress={removePin} />
        <VudiverButton text="Tiếp tục" onPress={searchAroundPin} />
      </ButtonRow>
    </View>
  )
}

const PROFILES: { profile: Profile; icon: PictureName; label: string }[] = [
  { profile: RoutingProfile.motorcycle, icon: 'ic_motorbike', label: 'Xe máy' },
  { profile: RoutingProfile.car, icon: 'ic_car', label: 'Ô tô' },
  { profile: RoutingProfile.walk, icon: 'ic_walk', label: 'Đi bộ' },
]

const WayRow = ({ map, chooseProfile, toggleWay }: StoreMapProps) => (
  <View style={styles.way}>
    <View role="radiogroup" aria-label="Phương tiện" style={styles.profiles}>
      {PROFILES.map(({ profile, icon, label }) => {
        const isChosen = profile === map.profile
        return (
          <TouchableDebounce
            key={profile}
            role="radio"
            aria-checked={isChosen}
            aria-label={label}
            activeOpacity={isChosen ? 1 : 0.5}
            debounceTime={0}
            onPress={() => chooseProfile(profile)}
            style={[styles.profile, isChosen && styles.chosen]}
          >
            <Picture name={icon} size={24} color={isChosen ? Colors.WHITE : Colors.SECONDARY_BLUE} />
          </TouchableDebounce>
        )
      })}
    </View>
    <TouchableDebounce onPress={toggleWay} style={styles.end}>
      <MyText text="Tắt chỉ dẫn" category="button" numberOfLines={1} style={styles.endText} />
    </TouchableDebounce>
  </View>
)

type FactProps = { icon: PictureName; text: string; children?: ReactNode }

const Fact = ({ icon, text, children }: FactProps) => (
  <View style={styles.fact}>
    <Picture name={icon} size={20} color={ink.quiet} />
    <MyText text={text} category="regular.body" style={styles.factText} />
    {children}
  </View>
)

function StoreFacts(props: StoreMapProps & { store: CampaignStore }) {
  const { map, view, store, canShowWay, toggleWay } = props
  return (
    <>
      {view === 'route' ? <WayRow {...props} /> : null}
      {map.usesPosition ? (
        <Fact icon="ic_shop" text={`${store.distance} km`}>
          {view === 'store' && canShowWay ? (
            <TouchableDebounce aria-label="Chỉ đường" onPress={toggleWay} style={styles.turn}>
              <TouchRoom reach={hitSlopFor(28)} />
              <Picture name="ic_turn_right" size={18} color={Colors.WHITE} />
            </TouchableDebounce>
          ) : null}
        </Fact>
      ) : null}
      <Fact icon="ic_location" text={store.searchAddress} />
      <Fact icon="ic_clock" text={OPENING_HOURS} />
    </>
  )
}

/**
 * The sheet below the map. It shows the list of stores, one store, or the question whether to search around the pin.
 */
export function StorePanel(props: StoreMapProps) {
  const { map, view, isLoading, closeStore } = props
  if (view === 'list') return <StoreList {...props} />
  if (!map.store) return isLoading ? <Loading /> : <PinQuestion {...props} />
  return (
    <View style={styles.store}>
      <View style={styles.storeHead}>
        <MyText
          text={map.store.searchName}
          category="bold.title.3"
          accessibilityRole="header"
          style={styles.storeName}
        />
        <TouchableDebounce aria-label="Đóng" onPress={closeStore}>
          <TouchRoom reach={hitSlopFor(20)} />
          <Picture name="ic_close" size={20} color={ink.quiet} />
        </TouchableDebounce>
      </View>
      {isLoading ? <Loading /> : <StoreFacts {...props} store={map.store} />}
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', paddingTop: 24, paddingHorizontal: SCREEN_MARGIN },
  loading: { width: 46, height: 46 },
  again: { minHeight: HIT_AREA, justifyContent: 'center' },
  reason: { color: ink.plain, lineHeight: 20, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: SCREEN_MARGIN,
    paddingTop: 12,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  logo: { width: 32, height: 32, borderRadius: radius.round },
  texts: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, color: ink.strong, lineHeight: 24 },
  strong: { color: ink.strong, lineHeight: 24 },
  address: { color: ink.plain, lineHeight: 20 },
  link: { minHeight: HIT_AREA, alignSelf: 'flex-start', justifyContent: 'center' },
  linkText: { color: ink.action, textDecorationLine: 'underline' },
  question: { gap: 12, paddingHorizontal: SCREEN_MARGIN },
  title: { color: ink.strong, lineHeight: 20, textAlign: 'center' },
  store: { paddingHorizontal: SCREEN_MARGIN },
  storeHead: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingBottom: 12 },
  storeName: { flex: 1, color: ink.strong, lineHeight: 28 },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  profiles: { flex: 1, flexDirection: 'row', gap: 8 },
  profile: {
    flex: 1,
    maxWidth: 56,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.medium,
    backgroundColor: Colors.SECONDARY_BLUE_100,
  },
  chosen: { backgroundColor: Colors.BLUE_400 },
  end: { minHeight: HIT_AREA, justifyContent: 'center' },
  endText: { color: ink.action, textTransform: 'uppercase' },
  fact: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  factText: { flex: 1, color: ink.strong, lineHeight: 24 },
  turn: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.BLUE_400,
  },
})
