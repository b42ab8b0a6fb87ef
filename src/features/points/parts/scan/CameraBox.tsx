import { type ComponentType, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import type { CodeScannerProps } from '@/platform/camera/types'
import { ScanMask } from './ScanMask'

const { width } = constants
const BOX = { width: width - 32, height: width + 20 }

const NO_PERMISSION =
  'Ứng dụng Zelvano cần dùng quyền truy cập camera để giúp bạn quét mã QR. Bạn có thể thay đổi quyền này bất cứ lúc nào trong phần cài đặt thiết bị.'

let CodeScanner: ComponentType<CodeScannerProps> | undefined

type CameraProps = Pick<CodeScannerProps, 'onRead' | 'onFail'>

/** The camera's code is large, and most customers come for their own code. */
function Camera({ onRead, onFail }: CameraProps) {
  const [, setLoaded] = useState(CodeScanner !== undefined)
  const [isReady, setReady] = useState(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: loaded once
  useEffect(() => {
    if (CodeScanner) return
    import('@/platform/camera').then((camera) => {
      CodeScanner = camera.CodeScanner
      setLoaded(true)
    }, onFail)
  }, [])

  return (
    <>
      {CodeScanner ? <CodeScanner onRead={onRead} onFail={onFail} onReady={() => setReady(true)} /> : null}
      {isReady ? <ScanMask {...BOX} frame={width - 88} /> : null}
    </>
  )
}

type Props = CameraProps & { isOpen: boolean; isAllowed: boolean }

export const CameraBox = ({ isOpen, isAllowed, ...camera }: Props) => (
  <View style={styles.box}>
    {isOpen ? (
      <Camera {...camera} />
    ) : isAllowed ? null : (
      <MyText text={NO_PERMISSION} category="body.title.1" style={styles.text} />
    )}
  </View>
)

const styles = StyleSheet.create({
  box: {
    ...BOX,
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: 24,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: Colors.BLACK,
  },
  text: { paddingHorizontal: 24, textAlign: 'center', color: Colors.WHITE },
})
