import { Text, type TextStyle } from 'react-native'
import type { GradientText as Contract } from './types'

export type { GradientTextProps } from './types'

export const GradientText: Contract = ({ colors, style, ...text }) => {
  const fill = {
    backgroundImage: `linear-gradient(to right, ${colors.join(', ')})`,
    backgroundClip: 'text',
    color: 'transparent',
    alignSelf: 'flex-start',
  } as TextStyle
  return <Text {...text} style={[style, fill]} />
}
