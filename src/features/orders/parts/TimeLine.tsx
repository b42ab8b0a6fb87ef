import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { moment } from '../rules'

type TimeLineProps = { label: string; time?: number | string | null }

/** When an order was placed or is due. Nothing without a time. */
export const TimeLine = ({ label, time }: TimeLineProps) =>
  time ? (
    <View style={styles.line}>
      <MyText text={label.trim()} category="caption" style={styles.text} />
      <MyText text={moment(time)} category="caption" style={styles.text} />
    </View>
  ) : null

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  text: { color: ink.quiet, lineHeight: 18 },
})
