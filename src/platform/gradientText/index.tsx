import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text } from 'react-native'
import type { GradientText as Contract } from './types'

export type { GradientTextProps } from './types'

const LEFT = { x: 0, y: 0 }
const RIGHT = { x: 1, y: 0 }

export const GradientText: Contract = ({ colors, style, ...text }) => (
  <MaskedView androidRenderingMode="software" maskElement={<Text {...text} style={style} />}>
    <LinearGradient colors={colors} start={LEFT} end={RIGHT}>
      {/* Gives the gradient its size. Screen readers read it too, as they would not with an opacity of 0. */}
      <Text {...text} style={[style, styles.unseen]} />
    </LinearGradient>
  </MaskedView>
)

const styles = StyleSheet.create({ unseen: { color: 'transparent' } })
