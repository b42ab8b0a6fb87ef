import { useEffect, useRef, useState } from 'react'
import { type ScrollView, StyleSheet, type TextInput, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { followFocus, type ScreenNavigation } from '@/components/containers/navigation'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { MyText } from '@/components/text/MyText'
import { useEndOfTour } from '@/features/tour/shared/useEndOfTour'
import { constants } from '@/foundation/constants/app'
import { ENUM_TAB_EARNPOINT } from '@/foundation/constants/enum'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { keyboard } from '@/platform/keyboard'
import { keyboardViews } from '@/platform/keyboardViews'
import { RefreshControl } from '@/platform/refreshControl'
import { IdentifierComponent } from '../parts/identifier/IdentifierComponent'
import { ScanTab } from '../parts/scan/ScanTab'
import { useCameraPermission } from '../parts/scan/useCameraPermission'
import { useEarning } from '../parts/scan/useEarning'

const { INFO_QR, SCAN_CODE } = ENUM_TAB_EARNPOINT
const REFRESH_TIME = 500

type Props = {
  navigation: ScreenNavigation
  route: { params?: { initTab?: number | string | null; saleOrderID?: string | null } }
}

type TabProps = { title: string; picture: PictureName; isShown: boolean; onPress: () => void }

const Tab = ({ title, picture, isShown, onPress }: TabProps) => (
  <TouchableDebounce
    accessibilityRole="tab"
    aria-selected={isShown}
    debounceTime={0}
    onPress={onPress}
    style={[styles.tab, isShown && styles.shownTab]}
  >
    <Picture name={picture} size={20} color={isShown ? Colors.YELLOW_50 : Colors.NEUTRALS_300} />
    <MyText text={title} category="button" style={[styles.tabText, isShown && styles.shownTabText]} />
  </TouchableDebounce>
)

/** The customer's own code for the till, and earning with the code of an invoice. */
export function EarnPoints({ navigation, route }: Props) {
  // Only the first opening chooses the tab: the tab bar sends parameters at every press.
  const [{ initTab, saleOrderID }] = useState(() => route.params ?? {})
  const [tabFocus, setTabFocus] = useState(initTab || INFO_QR)
  const [isFocused, setFocused] = useState(false)
  /** The drawing of a receipt is in the camera's place: while the customer types, or when the camera fails. */
  const [isHintShown, showHint] = useState(false)
  const [isRefreshing, setRefreshing] = useState(false)
  /** The half typed code. It is kept here because the field goes when the customer looks at the other tab. */
  const [typed, setTyped] = useState('')
  const field = useRef<TextInput>(null)
  const page = useRef<ScrollView>(null)
  const permission = useCameraPermission()
  const earning = useEarning({
    isFocused,
    saleOrderID: saleOrderID || '',
    onTypeAgain: () => field.current?.focus(),
    onScanInstead: () => showHint(false),
  })
  useEndOfTour('EarnPoints')

  useEffect(
    () => followFocus(navigation, { onFocus: () => setFocused(true), onBlur: () => setFocused(false) }),
    [navigation],
  )

  useEffect(() => (isFocused ? keyboard.onShow(() => showHint(true)) : undefined), [isFocused])

  useEffect(() => {
    if (!isRefreshing) return
    const timer = setTimeout(() => setRefreshing(false), REFRESH_TIME)
    return () => clearTimeout(timer)
  }, [isRefreshing])

  function showTab(tab: number) {
    setTabFocus(tab)
    // A small phone may be scrolled down, and the code would lie out of sight.
    page.current?.scrollTo({ y: 0, animated: false })
  }

  function openCamera() {
    showHint(false)
    earning.release()
  }

  function showScanner() {
    openCamera()
    showTab(SCAN_CODE)
  }

  const isScanTab = tabFocus === SCAN_CODE
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={isScanTab ? 'Quét mã xác thực' : 'Mã QR định danh'}
      separate={false}
      onPressBack={() => navigation.goBack()}
      isSuccess
    >
      <keyboardViews.KeyboardAwareScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={() => setRefreshing(true)}
            colors={[Colors.PRIMARY]}
            tintColor={Colors.PRIMARY}
          />
        }
      >
        <View style={isScanTab ? styles.scanner : styles.identifier}>
          {isScanTab ? (
            <ScanTab
              permission={permission}
              isFocused={isFocused}
              isCameraClosed={earning.isCameraClosed}
              isHintShown={isHintShown}
              onPressScan={openCamera}
              onCameraFail={() => showHint(true)}
              onScan={earning.scan}
              typed={typed}
              onChangeTyped={setTyped}
              onType={earning.type}
              onSkipPermission={() => showTab(INFO_QR)}
              newRef={field}
            />
          ) : (
            <IdentifierComponent isFocused={isFocused} />
          )}
        </View>
      </keyboardViews.KeyboardAwareScrollView>
      {/* Not inside the page that scrolls: on small phones it would lie below the camera, out of sight. */}
      <View style={styles.tabs} role="tablist">
        <Tab
          title="Mã QR"
          picture="ic_qrcode"
          isShown={tabFocus === INFO_QR}
          onPress={() => showTab(INFO_QR)}
        />
        <Tab title="QUÉT MÃ" picture="ic_scaner" isShown={tabFocus !== INFO_QR} onPress={showScanner} />
      </View>
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 12, paddingBottom: 12 },
  scanner: { height: constants.width + 174 },
  identifier: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingTop: 8, paddingBottom: 24 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: (constants.width - 40) / 2,
    height: 48,
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: Colors.NEUTRALS_GRAY_5,
  },
  shownTab: { borderWidth: 0, backgroundColor: Colors.PRIMARY },
  tabText: { color: Colors.NEUTRALS_300, textTransform: 'uppercase' },
  shownTabText: { color: Colors.YELLOW_50 },
})
