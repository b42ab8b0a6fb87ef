import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Mixins } from '@/foundation/theme/mixins'
import { LIST_WIDTH, type PickedFile, PickedTile } from './PickedTile'
import { useOpening } from './useOpening'
import { ImagesViewerLocal } from './viewers'

type Props<File extends PickedFile> = {
  lsMedia?: readonly File[]
  removeMediaImage?: (file: File) => void
  /** For a list whose files can't be removed. */
  hiddenDeleteButton?: boolean
  /** In a card, where six files don't fit: the last ones are scrolled into sight. */
  isInCard?: boolean
}

/** The files picked for a form, in one row; a press shows them large. */
export function FlatListMediaV2<File extends PickedFile>(props: Props<File>) {
  const { lsMedia = [], removeMediaImage, hiddenDeleteButton = false, isInCard } = props
  const [position, setPosition] = useState(0)
  const preview = useOpening()

  return (
    <View style={[styles.frame, isInCard && styles.fitted]}>
      <FlatList
        horizontal
        data={lsMedia}
        keyExtractor={({ path }, index) => `${path}${index}`}
        showsHorizontalScrollIndicator={false}
        style={[styles.list, isInCard && styles.fitted]}
        renderItem={({ item, index }) => (
          <PickedTile
            file={item}
            onPress={() => {
              setPosition(index)
              preview.open()
            }}
            onRemove={hiddenDeleteButton ? undefined : () => removeMediaImage?.(item)}
          />
        )}
      />
      <ImagesViewerLocal
        visible={preview.isOpen}
        onRequestClose={preview.close}
        imageUrls={lsMedia}
        activePreviewItemIdx={position}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: Mixins.width, alignSelf: 'center', alignItems: 'center' },
  list: { width: LIST_WIDTH, flexGrow: 0 },
  fitted: { maxWidth: '100%' },
})
