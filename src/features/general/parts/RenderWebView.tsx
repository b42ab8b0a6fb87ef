import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { ElementResult } from '@/components/states/ElementResult'
import { loadFailure } from '@/components/states/loadFailure'
import { useAppSelector } from '@/features/store'
import { getCustomerInformation } from '@/foundation/store/selectors'
import { Colors } from '@/foundation/theme/colors'
import { height } from '@/foundation/utils/device'
import { openOutside } from '@/foundation/utils/links'
import { SurveyPage } from '@/platform/surveyPage'
import {
  isReportLink,
  REPORT_FORM,
  type ReportEffects,
  readReportMessage,
  reportAddress,
  reportedCustomer,
} from '../report'

/** How long to wait for the page, in ms. When it can't be loaded, no message says so. */
const GIVES_UP = 10_000

type RenderWebViewProps = {
  onResult: (html: string) => void
  onClose: (when: NonNullable<ReportEffects['closes']>) => void
}

/** The form in which customers report, filled in with what the app knows of them. */
export function RenderWebView({ onResult, onClose }: RenderWebViewProps) {
  const customer = useAppSelector(getCustomerInformation)
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading')
  // The address holds the time of opening, and has to stay: with a new one the page would load again, and lose what the
  // customer has typed.
  const [uri, setUri] = useState(reportAddress)

  useEffect(() => {
    if (state !== 'loading') return
    const timer = setTimeout(() => setState('failed'), GIVES_UP)
    return () => clearTimeout(timer)
  }, [state])

  function loadAgain(): void {
    setUri(reportAddress())
    setState('loading')
  }

  function handleMessage(message: string): void {
    const { closes, result, link, isReady } = readReportMessage(message)
    if (closes) onClose(closes)
    if (result) onResult(result)
    if (link && isReportLink(link)) void openOutside(link)
    if (isReady) setState('ready')
  }

  return (
    <View style={styles.box}>
      <SurveyPage
        key={uri}
        uri={uri}
        label="Góp ý và báo lỗi"
        form={REPORT_FORM}
        customer={reportedCustomer(customer)}
        onMessage={handleMessage}
      />
      {state === 'ready' ? null : (
        <View style={styles.cover}>
          {state === 'loading' ? (
            <ActivityIndicator size="large" color={Colors.YELLOW_600} />
          ) : (
            <ElementResult props={{ ...loadFailure(true), actionButton: loadAgain }} />
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, maxHeight: 0.6 * height + 20 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.WHITE,
  },
})
