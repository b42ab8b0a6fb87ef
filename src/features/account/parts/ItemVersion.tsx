import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ButtonLogout } from '@/components/headers/ButtonLogout'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { Picture } from '@/foundation/pictures/Picture'
import { getLocalPackageCodePush } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { themeImages } from '@/foundation/theme/images'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { getEnvironment, getVersion } from '@/foundation/utils/device'

const LOGOUT = { icon: 'ic_logout', title: 'Thoát tài khoản' } as const
const TAGLINE = 'Ứng dụng tích điểm và sử dụng điểm dành cho Khách hàng của Tập đoàn Norbavia (KRV)'

/** For testers: makes the home tab show its guided tour and its hints again. */
function forgetHints(): void {
  const { SET_TOUR_GUIDE, AUTO_ACCEPT_POINT, IS_FIRST_TIME_SHOW_TOOLTIP } = CONST_STORAGE
  storage.deleteKeys([SET_TOUR_GUIDE, AUTO_ACCEPT_POINT, IS_FIRST_TIME_SHOW_TOOLTIP])
}

/** The end of the account tab: the button to sign out, whose app this is, and its version. */
export function ItemVersion({ onPress }: { onPress: () => void }) {
  const { HAS_TESTER_TOOLS, ISDEV, ISSTAGING } = constants
  const environment = HAS_TESTER_TOOLS ? `${getEnvironment().toUpperCase()} ` : ''
  const version = `${environment}Phiên bản: ${getVersion()}${getLocalPackageCodePush().label}`
  return (
    <View style={styles.end}>
      <ButtonLogout item={LOGOUT} onPressLogout={onPress} />
      <View style={styles.maker}>
        <Picture source={themeImages.LOGO_HOZ} resizeMode="contain" style={styles.logo} />
        <MyText text={TAGLINE} category="caption" style={styles.quiet} />
        <MyText text={version} category="caption" style={styles.quiet} />
      </View>
      {HAS_TESTER_TOOLS && (ISDEV || ISSTAGING) ? (
        <TouchableDebounce onPress={forgetHints} style={styles.forTests}>
          <MyText text="Reset Tooltip, popup" category="caption" style={styles.quiet} />
        </TouchableDebounce>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  end: { alignItems: 'center' },
  maker: { alignItems: 'center', gap: 8, paddingHorizontal: 24 },
  logo: { width: 103, height: 20 },
  quiet: { color: ink.quiet, textAlign: 'center', lineHeight: 18 },
  forTests: { height: HIT_AREA, justifyContent: 'center' },
})
