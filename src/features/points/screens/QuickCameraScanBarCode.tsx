import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { BottomBar } from '@/components/buttons/BottomBar'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { OtpFieldInput } from '@/components/inputs/OtpFieldInput'
import { useAllowedCamera } from '@/components/media/useAllowedCamera'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { constants } from '@/foundation/constants/app'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { keyboard } from '@/platform/keyboard'
import { CLOSER, ScanCamera } from '../parts/scan/ScanCamera'
import { useFirstRead } from '../parts/scan/useFirstRead'

const { width } = constants

/** Takes the code of an invoice, typed or scanned, and announces it as "CODE_QUICK_POINT". */
export function QuickCameraScanBarCode({ navigation }: ScreenProps<'QuickCameraScanBarCode'>) {
  const { isAllowed, explain } = useAllowedCamera(() => navigation.goBack())
  const [height, setHeight] = useState(0)
  const { top } = useInsets()
  useBackOrPressBack(navigation)

  const end = useFirstRead((code, isScanBarcode: boolean) => {
    ActionStoreEmitter.emit('CODE_QUICK_POINT', { isScanBarcode, code })
    navigation.goBack()
  })

  if (!isAllowed) return <View style={styles.page} />
  return (
    <View style={styles.page}>
      <View style={[styles.head, { paddingTop: top + 16 }]}>
        <MyText
          text="QUÉT MÃ QR HOẶC NHẬP MÃ TRÊN HOÁ ĐƠN"
          typeFont="bold"
          addSize={2}
          accessibilityRole="header"
          style={styles.title}
        />
        <OtpFieldInput
          rootStyle={styles.cells}
          cellRoot={styles.cell}
          onFulfill={(code) => end(code, false)}
        />
        <MyText text="Nhập mã code gồm 6 chữ số" category="body.2" style={styles.title} />
      </View>
      <Pressable
        accessible={false}
        onPress={() => keyboard.dismiss()}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.camera}
      >
        {height > 0 ? (
          <ScanCamera
            onRead={(code) => end(code, true)}
            onFail={explain}
            zoom={CLOSER}
            mask={{ width, height, color: Colors.PRIMARY }}
          />
        ) : null}
      </Pressable>
      <BottomBar style={styles.bar}>
        <VudiverButton text="Đóng" onPress={() => navigation.goBack()} />
      </BottomBar>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.BLACK },
  head: { gap: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 16 },
  title: { color: Colors.WHITE, textAlign: 'center', lineHeight: 24 },
  cells: { justifyContent: 'center', gap: 8 },
  cell: { width: 40, height: 40, borderRadius: 6 },
  camera: { flex: 1, overflow: 'hidden' },
  bar: { paddingTop: 12 },
})
