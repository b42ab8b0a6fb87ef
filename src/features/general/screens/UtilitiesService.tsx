import { StyleSheet, View } from 'react-native'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { IconTile } from '@/components/surfaces/IconTile'
import type { ScreenProps } from '@/features/navigation'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { getListFeature, getTitleFeature } from '../utilities'

/** A menu of related services; `type` says which. */
export function UtilitiesService({ navigation, route }: ScreenProps<'UtilitiesService'>) {
  const type = route.params?.type
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={getTitleFeature(type)}
      separate={false}
      onPressBack={() => navigation.goBack()}
      customBaseViewStyle={styles.page}
    >
      <View style={styles.grid}>
        {getListFeature(type).map((item) => (
          <IconTile
            key={item.title}
            {...item}
            onPress={() =>
              'isAlwaysNew' in item ? navigation.push(item.route) : navigation.navigate(item.route)
            }
            style={styles.cell}
          />
        ))}
      </View>
    </WrapperContainerBase>
  )
}

const GAP = Mixins.scale(8)

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginTop: Mixins.scale(30),
    marginLeft: Mixins.scale(16),
  },
  cell: { width: (Mixins.width - 48) / 3, marginRight: GAP, marginTop: GAP, marginBottom: Mixins.scale(20) },
})
