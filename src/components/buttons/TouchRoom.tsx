import { View } from 'react-native'

/**
 * Stands in a touchable beside its `hitSlop`, which browsers don't know: presses around the touchable count, and
 * nothing moves.
 */
export const TouchRoom = ({ reach }: { reach: number }) => (
  <View style={{ position: 'absolute', top: -reach, left: -reach, bottom: -reach, right: -reach }} />
)
