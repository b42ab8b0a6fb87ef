import { type ComponentType, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ElementResult } from '@/components/states/ElementResult'
import { loadFailure } from '@/components/states/loadFailure'
import { Colors } from '@/foundation/theme/colors'
import { getStatusNetwork } from '@/network/status'
import { deviceInfo } from '@/platform/deviceInfo'
import type { PdfViewProps } from '@/platform/pdf/types'
import { LoadingView } from './LoadingView'

type State = 'loading' | 'shown' | 'failed'

/** One document of the static host. For another address give another `key` too, so that it starts anew. */
export function PdfDocument({ uri }: { uri: string }) {
  const [state, setState] = useState<State>('loading')
  /** Set when the network is to blame for the failure. */
  const [networkReason, setNetworkReason] = useState<string>()
  const [attempt, setAttempt] = useState(0)
  const [Viewer, setViewer] = useState<ComponentType<PdfViewProps>>()

  async function fail(message: string) {
    // On iPhones a network error shows no message: the page stays empty, as customers there know it.
    if (deviceInfo.os === 'ios' && message.includes('NSURLErrorDomain')) return setState('shown')
    const diagnosis = await getStatusNetwork()
    setNetworkReason(diagnosis?.errorReason)
    setState('failed')
  }

  const failed = useEffectEvent(fail)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew
  useEffect(() => {
    // In a browser the reader is a download of its own, which can fail like the document.
    import('@/platform/pdf').then(
      ({ PdfView }) => setViewer(() => PdfView),
      (error) => failed(String(error)),
    )
  }, [attempt])

  function retry() {
    setState('loading')
    setAttempt(attempt + 1)
  }

  return (
    <View style={styles.column}>
      {state === 'failed' ? (
        <ElementResult
          props={{
            ...loadFailure(!!networkReason, networkReason),
            containerStyle: styles.result,
            actionButton: retry,
          }}
        />
      ) : Viewer ? (
        <Viewer key={attempt} uri={uri} onLoaded={() => setState('shown')} onFailed={fail} />
      ) : null}
      {state === 'loading' ? <LoadingView text="Đang tải dữ liệu..." /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, backgroundColor: Colors.NEUTRALS_GRAY_3 },
  result: { marginTop: 20 },
})
