import { useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { BottomBar } from '@/components/buttons/BottomBar'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { MyText } from '@/components/text/MyText'
import { permission } from '@/device/permission'
import type { ScreenProps } from '@/features/navigation'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { goToSettings } from '@/foundation/utils/openSettings'
import { CLOSER, ScanCamera } from '../parts/scan/ScanCamera'
import { useAllowedInSettings } from '../parts/scan/useCameraPermission'
import { useFirstRead } from '../parts/scan/useFirstRead'

const { width, height } = constants

type CameraScanBarCodeProps = ScreenProps<'CameraScanBarCode'> & {
  /**
   * Gets the text of the code, or null when the customer closes the screen. Without it, as when the screen is a route,
   * the screen goes back.
   */
  onDimiss?: (code: string | null) => void
}

/** Reads one QR code. */
export function CameraScanBarCode({ navigation, onDimiss }: CameraScanBarCodeProps) {
  const [status, setStatus] = useState<string>()
  const { top } = useInsets()

  const leave = (code: string | null) => (onDimiss ? onDimiss(code) : navigation.goBack())
  const close = () => leave(null)
  useBackOrPressBack(navigation, close)
  const scan = useFirstRead(leave)

  useEffect(() => {
    let isMounted = true
    void permission.checkAndRequestCamera().then(({ camera }) => isMounted && setStatus(camera))
    return () => {
      isMounted = false
    }
  }, [])

  const { GRANTED } = permission.RESULTS
  useAllowedInSettings(status !== undefined && status !== GRANTED, () => setStatus(GRANTED))

  async function allow(): Promise<void> {
    if (status === permission.RESULTS.BLOCKED) goToSettings()
    if (status !== permission.RESULTS.DENIED) return
    setStatus((await permission.checkAndRequestPermissionCamera()).camera)
  }

  return (
    <View style={styles.page}>
      {status === GRANTED ? (
        <View style={StyleSheet.absoluteFill}>
          <ScanCamera
            onRead={scan}
            onFail={() => setStatus('error')}
            zoom={CLOSER}
            mask={{ width, height, color: Colors.PRIMARY }}
          />
        </View>
      ) : null}
      <View style={[styles.bar, styles.head, { paddingTop: top }]}>
        <MyText text="Quét mã QR Code" addSize={2} accessibilityRole="header" style={styles.title} />
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Đóng"
          onPress={close}
          style={styles.close}
        >
          <Picture name="ic_close" size={22} color={Colors.WHITE} />
        </TouchableOpacity>
      </View>
      <View style={styles.body}>
        {status && status !== GRANTED ? (
          <>
            <MyText text="Chia sẻ trên Zelvano" typeFont="bold" addSize={4} style={styles.title} />
            <MyText
              text="Hãy cho phép truy cập máy ảnh để bạn có thể bắt đầu quét mã QR Code."
              style={styles.reason}
            />
            <TouchableOpacity accessibilityRole="button" onPress={() => void allow()} style={styles.allow}>
              <MyText text="Cho phép truy cập máy ảnh" category="button" style={styles.link} />
            </TouchableOpacity>
          </>
        ) : null}
      </View>
      <BottomBar style={styles.bar}>
        <VudiverButton text="Đóng" onPress={close} />
      </BottomBar>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.BLACK },
  bar: { paddingTop: 12, backgroundColor: Colors.BLACK70 },
  head: { minHeight: HIT_AREA, justifyContent: 'center' },
  title: { color: Colors.WHITE, textAlign: 'center', lineHeight: HIT_AREA },
  close: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: HIT_AREA + SCREEN_MARGIN,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 30 },
  reason: { color: Colors.WHITE, opacity: 0.5, textAlign: 'center', lineHeight: 22 },
  allow: { minHeight: HIT_AREA, marginTop: 50, justifyContent: 'center' },
  link: { color: Colors.BLUE_400 },
})
