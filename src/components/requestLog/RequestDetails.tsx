import { ScrollView, StyleSheet, View } from 'react-native'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import type { LoggedRequest } from '@/network/requestLog'
import { resultOf } from './RequestList'

/** JSON with one field a line, and GraphQL documents as they were written. Other texts stay. */
function layOut(text: string): string {
  try {
    return JSON.stringify(JSON.parse(text), null, 2).replaceAll('\\n', '\n')
  } catch {
    return text
  }
}

const listHeaders = (headers: Readonly<Record<string, string>>) =>
  Object.entries(headers)
    .map(([name, value]) => `${name}: ${value}`)
    .join('\n')

function Section({ title, text }: { title: string; text?: string }) {
  if (!text) return null
  return (
    <View style={styles.section}>
      <MyText text={title} category="caption.bold" style={styles.faint} />
      <MyText text={text} category="caption" selectable style={styles.text} />
    </View>
  )
}

export function RequestDetails({ request, onClose }: { request: LoggedRequest; onClose: () => void }) {
  const { operation, method, url, duration, sent, received, failure } = request
  return (
    <View style={styles.page}>
      <HeaderMenu nameTitle={operation || method} onPressBack={onClose} />
      <ScrollView contentContainerStyle={styles.content}>
        <Section
          title={[method, resultOf(request), duration !== undefined && `${duration} ms`]
            .filter(Boolean)
            .join(' · ')}
          text={url}
        />
        <Section title="Lỗi" text={failure} />
        <Section title="Header gửi đi" text={listHeaders(sent.headers)} />
        <Section title="Nội dung gửi đi" text={layOut(sent.body)} />
        {received ? (
          <>
            <Section title="Header nhận về" text={listHeaders(received.headers)} />
            <Section title="Nội dung nhận về" text={layOut(received.body)} />
          </>
        ) : null}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, paddingTop: 8, backgroundColor: Colors.WHITE },
  content: { padding: SCREEN_MARGIN, gap: 16 },
  section: { gap: 4 },
  faint: { color: Colors.NEUTRALS_GRAY_8 },
  text: { lineHeight: 18, color: Colors.NEUTRALS_100 },
})
