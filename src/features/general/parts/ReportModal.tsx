import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { height } from '@/foundation/utils/device'
import { WebView } from '@/platform/webView'
import { RenderWebView } from './RenderWebView'

/** In ms. */
const RESULT_STAYS = 2000
const PAGE_STAYS = 3000

const documentOf = (html: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.5, maximum-scale=1.5, minimum-scale=1.5, user-scalable=no">
<style>html, body { height: 100%; margin: 0; padding: 0; overflow: hidden; font-family: sans-serif }</style>
${html}`

type ReportModalProps = { handleCallbackReportModal: (isOpen: false) => void }

/** The report page, and the thanks that follow it. */
export function ReportModal({ handleCallbackReportModal }: ReportModalProps) {
  const [result, setResult] = useState('')
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined)
  const close = () => handleCallbackReportModal(false)

  function closeAfter(time: number): void {
    clearTimeout(ending.current)
    ending.current = setTimeout(close, time)
  }
  // A timer that is left over would close the page when it is opened again.
  useEffect(() => () => clearTimeout(ending.current), [])

  if (result) {
    return (
      <BaseModal
        isVisible
        animationIn="fadeIn"
        animationInTiming={500}
        backdropOpacity={0.5}
        onBackButtonPress={close}
      >
        <View style={styles.result}>
          <WebView source={{ html: documentOf(result) }} hasScripts={false} label="Kết quả" />
        </View>
      </BaseModal>
    )
  }
  return (
    <BaseModal
      isVisible
      animationInTiming={300}
      backdropOpacity={0.5}
      onBackdropPress={close}
      onBackButtonPress={close}
      label="Góp ý và báo lỗi"
      style={styles.bottom}
    >
      <View style={styles.sheet}>
        <RenderWebView
          onResult={(html) => {
            setResult(html)
            closeAfter(RESULT_STAYS)
          }}
          onClose={(when) => (when === 'now' ? close() : closeAfter(PAGE_STAYS))}
        />
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    height: height / 2 + Mixins.scale(120),
    maxHeight: '100%',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: Colors.WHITE,
  },
  result: { height: height / 3, borderRadius: 10, overflow: 'hidden', backgroundColor: Colors.WHITE },
})
