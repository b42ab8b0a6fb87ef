import { type Ref, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { CodeField, Cursor } from '@/components/inputs/CodeField'
import { CODE_LENGTH } from '@/components/inputs/codeValue'
import { MyText } from '@/components/text/MyText'
import { getItem, setItem } from '@/foundation/storage/items'
import { Colors } from '@/foundation/theme/colors'
import { goToSettings } from '@/foundation/utils/openSettings'
import { keyboard } from '@/platform/keyboard'
import { CameraBox } from './CameraBox'
import { InvoiceHint } from './InvoiceHint'
import { readInvoiceCode } from './invoiceCode'
import { PopupRequestCameraPermission } from './PopupRequestCameraPermission'
import type { useCameraPermission } from './useCameraPermission'

/** "1" once the customer has closed the guide; sign-out forgets it. */
const KEY_POPUP = 'KEY_POPUP_PERMISSON_CAMERA'

type Props = {
  permission: ReturnType<typeof useCameraPermission>
  /** Other screens can lie over this one. */
  isFocused: boolean
  isCameraClosed: boolean
  isHintShown: boolean
  onPressScan: () => void
  onCameraFail: () => void
  onScan: (text: string) => void
  /** What the field holds. */
  typed: string
  onChangeTyped: (text: string) => void
  /** Gets the complete code. */
  onType: (code: string) => void
  onSkipPermission: () => void
  newRef: Ref<TextInput>
}

/** Earning with the code at the foot of an invoice: typed, or read by the camera. */
export function ScanTab(props: Props) {
  const { permission } = props
  // A customer who comes back from the phone's settings without a permission can still type the code.
  const [isInSettings, setInSettings] = useState(false)

  if (permission.result === undefined) return null
  if (!permission.isGranted && !isInSettings && getItem(KEY_POPUP) !== '1') {
    if (!props.isFocused) return null
    return (
      <PopupRequestCameraPermission
        visible
        onPressCancleButton={() => {
          setItem(KEY_POPUP, '1')
          props.onSkipPermission()
        }}
        onPressConfirmButton={() => {
          setInSettings(true)
          goToSettings()
        }}
      />
    )
  }

  function change(code: string) {
    if (code.length < CODE_LENGTH) {
      props.onChangeTyped(code)
      return
    }
    keyboard.dismiss()
    props.onChangeTyped('')
    props.onType(code)
  }

  return (
    <View>
      <MyText text="Mã QR in trên hóa đơn" category="body.1" style={styles.heading} />
      <CodeField
        value={props.typed}
        onChange={change}
        read={readInvoiceCode}
        onSubmit={keyboard.dismiss}
        label="Mã trên hóa đơn"
        keyboardType="email-address"
        newRef={props.newRef}
        style={styles.cells}
        cellStyle={({ isFocused }) => [styles.cell, isFocused && styles.focused]}
        renderCell={({ character, isFocused }) =>
          isFocused ? (
            <Cursor height={24} />
          ) : (
            <MyText text={character} category="body.2" style={styles.character} />
          )
        }
      />
      {props.isHintShown ? (
        <InvoiceHint onPressScan={props.onPressScan} />
      ) : (
        <CameraBox
          isOpen={props.isFocused && !props.isCameraClosed && !permission.isRefused}
          isAllowed={permission.isGranted}
          onRead={props.onScan}
          onFail={props.onCameraFail}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { textAlign: 'center', color: Colors.NEUTRALS_200 },
  cells: { gap: 8, marginTop: 12, marginHorizontal: 16 },
  cell: {
    flex: 1,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.NEUTRALS_GRAY_5,
    backgroundColor: Colors.WHITE,
  },
  focused: { borderColor: Colors.PRIMARY },
  // Invoices print the code in capitals, and it is sent so.
  character: { fontSize: 30, lineHeight: 36, color: Colors.NEUTRALS_100, textTransform: 'uppercase' },
})
