import { useState } from 'react'
import { View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { RenderAttchment } from '@/components/forModules/attachments/RenderAttchment'
import { FlatListImageChoose } from '@/components/forModules/FlatListImageChoose'
import { FlatListMedia } from '@/components/forModules/FlatListMedia'
import { ImgRiZu } from '@/components/forModules/ImgRiZu'
import { LImage } from '@/components/forModules/LImage'
import type { GalleryExample } from '@/components/gallery/types'
import { type PickedMedia, pickMultiple, pickSingleWithCamera } from '@/device/media/pickers'
import { settings } from '@/platform/settings'
import { FlatListMediaV2 } from './FlatListMediaV2'
import { ListMediaOnline } from './ListMediaOnline'
import { ModalImagePicker } from './ModalImagePicker'
import { VideoThumbnail } from './VideoThumbnail'
import { VudiverMediaPickerArea } from './VudiverMediaPickerArea'
import { VideoViewer, ViewerMedias } from './viewers'

const film = `${settings.STATIC_HOST}/media/washer.mp4`
const missing = `${settings.STATIC_HOST}/media/none.mp4`
const pictures = ['washer', 'bag', 'aircon'].map((name) => `${settings.STATIC_HOST}/art/product/${name}.svg`)
const online = [...pictures, film].map((image) => ({ image }))

const file = (uri: string): PickedMedia => {
  const mime = uri === film ? 'video/mp4' : 'image/jpeg'
  return { uri, path: uri, width: 1000, height: 600, mime }
}

function Form() {
  const [files, setFiles] = useState([...pictures, film].map(file))
  const add = (picked: PickedMedia[] = []) => setFiles((before) => [...picked, ...before])
  const cancel = () => {}
  return (
    <>
      <FlatListMediaV2
        lsMedia={files}
        removeMediaImage={(gone) => setFiles(files.filter((one) => one !== gone))}
      />
      <View style={{ paddingHorizontal: 16 }}>
        <VudiverMediaPickerArea
          onTakePhotoPress={() => pickSingleWithCamera().then(add, cancel)}
          onOpenGalleryPress={() => pickMultiple({ maxFiles: 6 }).then(add, cancel)}
        />
        <VudiverMediaPickerArea isFetching onTakePhotoPress={cancel} onOpenGalleryPress={cancel} />
      </View>
    </>
  )
}

function Attachments() {
  const [files, setFiles] = useState([film, ...pictures].map(file))
  return <RenderAttchment listImage={files} setListImage={setFiles} />
}

function Viewers() {
  const [open, setOpen] = useState('')
  const close = () => setOpen('')
  return (
    <View style={{ gap: 12 }}>
      {['VideoViewer', 'ViewerMedias', 'ImagesViewer', 'ModalImagePicker'].map((name) => (
        <VudiverButton key={name} type="secondary" text={name} onPress={() => setOpen(name)} />
      ))}
      <VideoViewer visible={open === 'VideoViewer'} onRequestClose={close} uri={film} />
      <ViewerMedias
        visible={open === 'ViewerMedias'}
        onRequestClose={close}
        medias={[pictures[0], film].map((uri) => ({ uri }))}
      />
      <ImgRiZu.ImagesViewer
        visible={open === 'ImagesViewer'}
        onRequestClose={close}
        onSwipeDown={close}
        imageUrls={pictures.map((url) => ({ url }))}
        index={1}
      />
      <ModalImagePicker visible={open === 'ModalImagePicker'} onRequestClose={close} onSelect={close} />
    </View>
  )
}

const tile = { width: 104, height: 104 } as const

export default [
  { name: 'VudiverMediaPickerArea, FlatListMediaV2', isWide: true, Example: Form },
  {
    name: 'FlatListMediaV2 that only shows',
    isWide: true,
    Example: () => <FlatListMediaV2 lsMedia={[...pictures, film].map(file)} hiddenDeleteButton />,
  },
  {
    name: 'FlatListMedia',
    isWide: true,
    Example: () => <FlatListMedia lsMedia={[...pictures, film].map(file)} removeMediaImage={() => {}} />,
  },
  {
    name: 'FlatListImageChoose',
    isWide: true,
    Example: () => (
      <FlatListImageChoose
        lsMedia={[{ uri: pictures[0] }, { thumnail: film, type: 'video/mp4', isMedia: true }]}
        chooseImageAlbum={() => {}}
        removeMediaImage={() => {}}
        removeMediaVideo={() => {}}
      />
    ),
  },
  { name: 'RenderAttchment', Example: Attachments },
  { name: 'ListMediaOnline', Example: () => <ListMediaOnline listMedia={online} /> },
  { name: 'Viewers', Example: Viewers },
  {
    name: 'VideoThumbnail: made, failed; LImage: loaded, failed',
    Example: () => (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12 }}>
        <View style={tile}>
          <VideoThumbnail uri={film} />
        </View>
        <View style={tile}>
          <VideoThumbnail uri={missing} />
        </View>
        <LImage source={{ uri: pictures[0] }} style={tile} />
        <LImage source={{ uri: missing }} style={tile} />
      </View>
    ),
  },
] satisfies GalleryExample[]
