import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/features/store'
import { getCustomerInformation } from '@/foundation/store/selectors'
import { Colors } from '@/foundation/theme/colors'
import { height } from '@/foundation/utils/device'
import { links } from '@/platform/links'
import { SurveyPage } from '@/platform/surveyPage'
import {
  isReportLink,
  REPORT_FORM,
  type ReportEffects,
  readReportMessage,
  reportAddress,
  reportedCustomer,
} from '../report'

type RenderWebViewProps = {
  onResult: (html: string) => void
  onClose: (when: NonNullable<ReportEffects['closes']>) => void
}

/** The form in which customers report, filled in with what the app knows of them. */
export function RenderWebView({ onResult, onClose }: RenderWebViewProps) {
  const customer = useAppSelector(getCustomerInformation)
  const [isCovered, setIsCovered] = useState(true)
  // One address for one opening: with another time in it the page would load anew, and lose what was typed.
  const [uri] = useState(reportAddress)

  function handleMessage(message: string): void {
    const { closes, result, link, isReady } = readReportMessage(message)
    if (closes) onClose(closes)
    if (result) onResult(result)
    if (isReportLink(link)) links.open(link ?? '').catch(() => {})
    if (isReady) setIsCovered(false)
  }

  return (
    <View style={styles.box}>
      <SurveyPage
        uri={uri}
        label="Góp ý và báo lỗi"
        form={REPORT_FORM}
        customer={reportedCustomer(customer)}
        onMessage={handleMessage}
      />
      {isCovered ? (
        <View style={styles.cover}>
          <ActivityIndicator size="large" color={Colors.YELLOW_600} />
        </View>
      ) : null}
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
