import { StyleSheet, View } from 'react-native'
import { ElementResult } from '@/components/states/ElementResult'
import { Colors } from '@/foundation/theme/colors'
import { getHostnameFromRegex } from '@/foundation/utils/url'
import { WebView } from '@/platform/webView'
import { LoadingView } from './LoadingView'

type WebPageProps = { link?: string | null; title: string }

/** A page of the web below a header. The link comes from a message: what is no web address isn't opened. */
export function WebPage({ link, title }: WebPageProps) {
  const uri = link?.trim() ?? ''
  if (!getHostnameFromRegex(uri)) {
    return (
      <ElementResult
        props={{
          containerStyle: { marginTop: 20 },
          nameImage: 'ic_fail',
          content: 'Không mở được liên kết này',
          hideButtonRetry: true,
        }}
      />
    )
  }
  return (
    <View style={styles.panel}>
      <WebView
        source={{ uri }}
        label={title}
        renderLoading={() => <LoadingView text="Đang tải" addSize={1} />}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, marginTop: 10, backgroundColor: Colors.NEUTRALS_GRAY_3 },
})
