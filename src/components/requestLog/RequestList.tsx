import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, SCREEN_MARGIN } from '@/foundation/theme/shape'
import type { LoggedRequest } from '@/network/requestLog'

/** The path names the call; the host is nearly always the same. */
const pathOf = (url: string) => url.replace(/^\w+:\/\/[^/]+/, '')

export function resultOf({ status, failure }: LoggedRequest): string {
  if (failure !== undefined) return 'Lỗi'
  return status === undefined ? '…' : String(status)
}

function resultColor({ status, failure }: LoggedRequest): string {
  if (failure !== undefined || (status ?? 0) >= 400) return Colors.SEMANTIC_RED
  return status === undefined ? Colors.NEUTRALS_GRAY_8 : Colors.SEMANTIC_GREEN_400
}

function Row({ request, onPress }: { request: LoggedRequest; onPress: () => void }) {
  const { operation, method, url, sentAt, duration } = request
  const path = pathOf(url)
  const result = resultOf(request)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${method} ${operation || path}, ${result}`}
      activeOpacity={pressedOpacity.plain}
      onPress={onPress}
      style={styles.row}
    >
      <MyText
        text={result}
        category="caption.bold"
        style={[styles.result, { color: resultColor(request) }]}
      />
      <View style={styles.name}>
        <MyText text={operation || path} category="subtitle.2" numberOfLines={1} style={styles.title} />
        <MyText text={`${method} ${path}`} category="caption" numberOfLines={1} style={styles.faint} />
      </View>
      <View style={styles.time}>
        <MyText text={new Date(sentAt).toTimeString().slice(0, 8)} category="caption" style={styles.faint} />
        {duration !== undefined && <MyText text={`${duration} ms`} category="caption" style={styles.faint} />}
      </View>
    </TouchableOpacity>
  )
}

type RequestListProps = { requests: readonly LoggedRequest[]; onOpen: (id: number) => void }

export function RequestList({ requests, onOpen }: RequestListProps) {
  return (
    <FlatList
      data={requests}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Row request={item} onPress={() => onOpen(item.id)} />}
      ListEmptyComponent={<MyText text="Chưa có yêu cầu nào." category="body.2" style={styles.empty} />}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: SCREEN_MARGIN,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.NEUTRALS_GRAY_5,
  },
  result: { width: 28 },
  name: { flex: 1, gap: 2 },
  title: { color: Colors.NEUTRALS_100 },
  time: { alignItems: 'flex-end', gap: 2 },
  faint: { color: Colors.NEUTRALS_GRAY_8 },
  empty: { margin: SCREEN_MARGIN, textAlign: 'center', color: Colors.NEUTRALS_GRAY_8 },
})
