import type { ReactElement } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { LIST_WIDTH, type PickedFile, PickedTile } from '@/components/media/PickedTile'

type Props<File extends PickedFile> = {
  lsMedia: readonly File[]
  removeMediaImage: (file: File) => void
  ListHeaderComponent?: ReactElement | null
}

/** The files picked for a form, in one row. */
export const FlatListMedia = <File extends PickedFile>(props: Props<File>) => (
  <View style={styles.frame}>
    <FlatList
      horizontal
      data={props.lsMedia}
      keyExtractor={({ path }, index) => `${path}${index}`}
      ListHeaderComponent={props.ListHeaderComponent}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      renderItem={({ item }) => <PickedTile file={item} onRemove={() => props.removeMediaImage(item)} />}
    />
  </View>
)

const styles = StyleSheet.create({
  frame: { width: '100%', alignItems: 'center' },
  list: { width: LIST_WIDTH, flexGrow: 0 },
})
