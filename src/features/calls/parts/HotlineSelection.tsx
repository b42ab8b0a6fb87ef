import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { downloadModule } from '@/components/modules/downloadModule'
import { LazyView } from '@/components/modules/LazyView'
import { MyErrorBoundary } from '@/components/modules/MyErrorBoundary'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { useViews } from '@/components/sheets/views'
import { ElementResult } from '@/components/states/ElementResult'
import { Skeleton } from '@/components/states/Skeleton'
import { MyText } from '@/components/text/MyText'
import type { AppNavigation } from '@/features/navigation'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { overlays, useOverlays } from '@/foundation/overlays/store'
import { Picture } from '@/foundation/pictures/Picture'
import { storage } from '@/foundation/storage/storage'
import { themeImages } from '@/foundation/theme/images'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
// biome-ignore lint/style/noRestrictedImports: the module sends by it
import { graphqlBase } from '@/network/graphqlBase'
import { callHotline } from '../callHotline'
import { canSpeak } from '../microphone'
import { FAILED } from '../rules'
import type { Hotline, Subscriber } from '../state/audioCallReducer'

const close = () => overlays.set({ hotline: { ...overlays.get().hotline, open: false } })

async function choose(hotline?: Hotline, subscriber?: Subscriber): Promise<void> {
  const isAllowed = await canSpeak()
  const { hotlineList: hotlineListName, navigation } = overlays.get().hotline
  close()
  if (isAllowed)
    callHotline({ hotline, subscriber, hotlineListName }, navigation as AppNavigation | undefined)
}

const given = {
  MyText,
  Picture,
  ElementResult,
  iconSource: themeImages.ICON_HOTLINE_CALL.HOTLINE,
  componentName: 'HotlineList',
  graphqlBase,
  APPNAME: constants.APPNAME_CALLCENTER,
  API_REQUEST_GRAPHQL_CDP: API_CONST.API_REQUEST_GRAPHQL_CDP,
  storage,
  onPressItem: choose,
  renderLoading: () => (
    <View style={styles.rows}>
      {Array.from({ length: 10 }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
        <View key={row} style={styles.row}>
          <Skeleton style={styles.circle} />
          <Skeleton style={styles.bar} />
          <Skeleton style={styles.square} />
        </View>
      ))}
    </View>
  ),
}

/** What the call module is given to list the hotlines. */
export type HotlineListProps = typeof given & { hotlineListName?: string }

function Failure({ retry }: { retry: () => void }) {
  const result = {
    nameImage: 'ic_fail',
    content: 'Gián đoạn khi tải dữ liệu',
    descriptionEmpty: FAILED,
    nameButton: 'Tải lại trang',
    actionButton: retry,
  } as const
  return <ElementResult props={result} />
}

const nothing = () => {}

function Hotlines() {
  const { ScrollView: Body = ScrollView } = useViews()
  const hotlineListName = useOverlays((state) => state.hotline.hotlineList)
  const loadList = () => () => downloadModule('CallCenter', './HotlineList')
  const [load, setLoad] = useState(loadList)
  return (
    <Body contentContainerStyle={styles.list}>
      <MyErrorBoundary
        onCatch={nothing}
        reloadModule={() => setLoad(loadList)}
        customErrorView={(retry) => <Failure retry={retry} />}
        navigation={undefined as never}
      >
        <LazyView
          load={load}
          renderLoading={given.renderLoading}
          viewProps={{ ...given, hotlineListName }}
          onDrawn={nothing}
        />
      </MyErrorBoundary>
    </Body>
  )
}

/** The free numbers of the call centre, over whatever is open. */
export function HotlineSelection() {
  const sheet = useRef<BottomSheetModal>(null)
  return (
    <PickerSheet
      sheet={sheet}
      title="Gọi tổng đài hỗ trợ miễn phí"
      snapPointsList={['66%']}
      opacity={0.6}
      onClosed={close}
    >
      <Hotlines />
    </PickerSheet>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: 8 },
  rows: { paddingHorizontal: SCREEN_MARGIN },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14 },
  circle: { width: 24, height: 24, borderRadius: radius.round },
  bar: { flex: 1, width: undefined, height: 24 },
  square: { width: 24, height: 24 },
})
