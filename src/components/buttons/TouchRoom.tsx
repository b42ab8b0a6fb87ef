import { View } from 'react-native'

/** Does in browsers what `hitSlop` does on phones: presses a little beside a touchable count too. It takes no room. */
export const TouchRoom = ({ reach }: { reach: number }) => (
  <View style={{ position: 'absolute', top: -reach, left: -reach, bottom: -reach, right: -reach }} />
)
