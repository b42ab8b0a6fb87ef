// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'

const SIZE = Mixins.scale(66)

type Props = { uri: string; size: { width: number; height: number } }

export const CircleIcon = memo(function CircleIcon({ uri, size }: Props) {
  return (
    <View style={styles.disc}>
      <Picture source={{ uri }} resizeMode="contain" style={size} />
    </View>
  )
})

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.DANDELION,
    backgroundColor: Colors.DANDELION,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
