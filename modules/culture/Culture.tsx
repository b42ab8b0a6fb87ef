import { View } from 'react-native'
export default function Culture() {
  const f: (() => number)[] = []
  for (let i = 0; i < 3; i++) f.push(() => i)
  console.log(f)
  return <View />
}
