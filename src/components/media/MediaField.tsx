import { StyleSheet, View } from 'react-native'
import { Card } from '@/components/surfaces/Card'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { FlatListMediaV2 } from './FlatListMediaV2'
import { type PickedFile, TILE_GAP } from './PickedTile'
import { VudiverMediaPickerArea } from './VudiverMediaPickerArea'

type MediaFieldProps<File extends PickedFile> = {
  title: string
  /** How many are allowed. */
  limit: string
  files: readonly File[]
  isBusy?: boolean
  onTake: () => void
  onPick: () => void
  onRemove: (file: File) => void
}

/** The photos and films of a form: what was picked, and the two ways to add more. `useMediaField` does the picking. */
export const MediaField = <File extends PickedFile>(props: MediaFieldProps<File>) => (
  <Card>
    <View style={styles.head}>
      <SectionTitle title={props.title} />
      <MyText text={props.limit} category="caption" style={styles.limit} />
    </View>
    {props.files.length > 0 ? (
      <View style={styles.strip}>
        <FlatListMediaV2 isInCard lsMedia={props.files} removeMediaImage={props.onRemove} />
      </View>
    ) : null}
    <VudiverMediaPickerArea
      isFetching={props.isBusy}
      onTakePhotoPress={props.onTake}
      onOpenGalleryPress={props.onPick}
      containerStyle={styles.buttons}
    />
  </Card>
)

const styles = StyleSheet.create({
  head: { gap: 4 },
  limit: { color: ink.quiet, lineHeight: 18 },
  // The first tile begins where the card's content does; the last ones go on to the card's edge.
  strip: { marginLeft: -TILE_GAP, marginRight: -SCREEN_MARGIN },
  buttons: { marginTop: 0 },
})
