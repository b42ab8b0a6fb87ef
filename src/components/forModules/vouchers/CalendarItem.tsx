import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'

type CalendarItemProps = {
  text: string
  height?: number
  width?: number
  borderRadius?: number
  fontSize?: number
}

/** Two digits on a dark tile with a lighter lower edge. */
export const CalendarItem = (props: CalendarItemProps) => {
  const { text, height = 24, width = 25, borderRadius = 2, fontSize = 14 } = props
  return (
    <LinearGradient colors={Colors.BLACK_GADIENT} style={[styles.tile, { width, height, borderRadius }]}>
      <LinearGradient
        colors={Colors.VERY_BLACK_GADIENT}
        style={[styles.face, { width: width - 1, height: height - 1, borderRadius }]}
      >
        <MyText text={text} style={[styles.digits, { fontSize, lineHeight: height - 1 }]} />
      </LinearGradient>
      <View style={styles.edge} />
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center' },
  face: { alignItems: 'center', justifyContent: 'center' },
  digits: { color: Colors.WHITE, fontWeight: '700', fontVariant: ['tabular-nums'] },
  edge: { height: 1 },
})
