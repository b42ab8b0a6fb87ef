import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { useSelector } from 'react-redux'
import { type SentItem, sentItem } from '@/components/chatInput/sentItem'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useFocusedBackKey } from '@/components/containers/useFocusedBackKey'
import { FlatListImageChoose } from '@/components/forModules/FlatListImageChoose'
import { fieldStyles } from '@/components/inputs/textField'
import { CameraRollPicker } from '@/components/media/CameraRollPicker'
import { MyText } from '@/components/text/MyText'
import { permission } from '@/device/permission'
import { tell } from '@/foundation/overlays/tell'
import type { NetworkState } from '@/foundation/store/networkReducer'
import { type CustomerState, getCustomerInformation } from '@/foundation/store/selectors'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { goToSettings } from '@/foundation/utils/openSettings'
import { appState } from '@/platform/appState'
import { deviceInfo } from '@/platform/deviceInfo'
import { fitToText } from '@/platform/fieldHeight'
import { keyboard } from '@/platform/keyboard'
import { missingIn } from './album'
import { ButtonsRow, KeypadButton, Marker } from './buttons'
import { useChatMedia } from './useChatMedia'

const { scale } = Mixins
const MOST_PHOTOS = 15
const LOWEST = 50
const HIGHEST = scale(90)

/** Text fields of phones are as high as their text; those of browsers only when told. */
const growsInBrowsers = { fieldSizing: 'content' } as object

export type GalleryCameraInputProps = {
  placeholder: string
  /** True: a message carries either media or a text. False: it carries a text, and media if there are any. */
  skipMessageEmpty?: boolean
  /** The keyboard stays after a message with a text. */
  keepKeyboard?: boolean
  /** Sends nothing while the phone is offline. */
  checkNetWork?: boolean
  /** Called for the back key when neither the keyboard nor the album is open. */
  backAction: () => void
  /** Told false while the customer writes, true when they have left an empty field. */
  hideIntroUse: (isShown: boolean) => void
  sentCommentGuarantee: (item: SentItem) => void
  navigation: ScreenNavigation & { navigate(name: 'MediaScreen'): void }
}

/** The foot of a message thread: a text, photos of the album, and what the app's camera takes. */
export function GalleryCameraInput(props: GalleryCameraInputProps) {
  const { skipMessageEmpty: isEither = false, navigation, hideIntroUse } = props
  const field = useRef<TextInput>(null)
  const [text, setText] = useState('')
  const [isAlbumOpen, setAlbumOpen] = useState(false)
  const [isKeyboardShown, setKeyboardShown] = useState(false)
  const [keyboardHeight, setKeyboardHeight] = useState(Mixins.height / 3)
  const media = useChatMedia()
  const { sex } = useSelector((state: CustomerState) => getCustomerInformation(state))
  const isOffline = useSelector(
    (state: { networkReducer: NetworkState }) => state.networkReducer.isConnected === false,
  )

  useLayoutEffect(() => fitToText(field.current))

  const followShow = useEffectEvent((height: number) => {
    // Browsers draw no keyboard, or don't tell how high it is.
    if (height > 0) setKeyboardHeight(height)
    setAlbumOpen(false)
    setKeyboardShown(true)
    hideIntroUse(false)
  })
  const followHide = useEffectEvent(() => {
    setKeyboardShown(false)
    if (text === '') hideIntroUse(true)
  })
  useEffect(() => {
    const ends = [keyboard.onShow((height) => followShow(height)), keyboard.onHide(() => followHide())]
    if (deviceInfo.os === 'ios') {
      const leave = (state: string) => {
        if (state !== 'background') return
        setAlbumOpen(false)
        keyboard.dismiss()
      }
      ends.push(appState.subscribe(leave))
    }
    return () => {
      for (const end of ends) end()
    }
  }, [])

  useFocusedBackKey(navigation, () => {
    if (isKeyboardShown) keyboard.dismiss()
    else if (isAlbumOpen) setAlbumOpen(false)
    else {
      media.dropOfCamera()
      props.backAction()
    }
    return true
  })

  function send() {
    if (props.checkNetWork && isOffline) {
      return tell({ message: 'Vui lòng bật dữ liệu mạng,wifi để gửi yêu cầu' })
    }
    const albumCount = media.album.length
    const missing = missingIn({ text, mediaCount: media.count, albumCount, isAlbumOpen, isEither })
    if (missing) return tell({ message: missing })
    const content = isEither && media.count > 0 ? '' : text
    props.sentCommentGuarantee(sentItem<unknown>(content, media.sent))
    setText('')
    setAlbumOpen(false)
    media.clear()
    if (!isEither && !props.keepKeyboard) keyboard.dismiss()
  }

  async function toggleAlbum() {
    keyboard.dismiss()
    try {
      await permission.checkPermissionGallery()
      await permission.checkPermissionWriteStorage()
    } catch {
      return tell({ message: 'Vui lòng vào cài đặt cấp quyền truy cập ảnh', onConfirmPressed: goToSettings })
    }
    media.dropFilm()
    setAlbumOpen((isOpen) => !isOpen)
  }

  async function openCamera() {
    keyboard.dismiss()
    try {
      await permission.checkPerCamera()
      await permission.checkPermissionRecord()
      await permission.checkPermissionWriteStorage()
    } catch {
      return tell({
        message: 'Vui lòng vào cài đặt cấp quyền camera và micro',
        onConfirmPressed: goToSettings,
      })
    }
    navigation.navigate('MediaScreen')
    setAlbumOpen(false)
  }

  function returnToText() {
    setAlbumOpen(false)
    if (isEither) media.clear()
    // The field comes back with the next draw.
    setTimeout(() => field.current?.focus())
  }

  return (
    <View style={styles.panel}>
      <View style={styles.textArea}>
        {isEither && media.count > 0 ? (
          <View style={styles.count}>
            <MyText text={`Số lượng hình ảnh,video đã chọn : ${media.count}`} style={styles.hint} />
          </View>
        ) : (
          <TextInput
            ref={field}
            multiline
            autoCorrect={false}
            value={text}
            placeholder={`${sex} ${props.placeholder}`}
            placeholderTextColor={Colors.CURIOUS_BLUE}
            onFocus={() => setAlbumOpen(false)}
            onChangeText={(value) => {
              setText(value)
              if (value !== '' || isKeyboardShown) hideIntroUse(false)
            }}
            style={[fieldStyles.bare, fieldStyles.text, styles.field, growsInBrowsers]}
          />
        )}
        {media.count > 0 ? (
          <FlatListImageChoose
            lsMedia={media.shown}
            chooseImageAlbum={(image, type) => 'isMedia' in image || media.toggle(image, type)}
            removeMediaImage={(item) => 'path' in item && media.removePhoto(item)}
            removeMediaVideo={(item) => 'path' in item && media.removeFilm(item)}
          />
        ) : null}
      </View>
      <ButtonsRow isAlbumOpen={isAlbumOpen} onAlbum={toggleAlbum} onCamera={openCamera} onSend={send} />
      {isAlbumOpen ? (
        <View style={[styles.album, { height: scale(keyboardHeight) }]}>
          <CameraRollPicker
            selected={media.album}
            maximum={MOST_PHOTOS}
            onChange={media.choose}
            renderMarker={(place) => <Marker place={place} />}
          />
          <KeypadButton onPress={returnToText} />
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: Colors.WHITE_SMOKE },
  textArea: {
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderColor: Colors.GAINSBORO,
    backgroundColor: Colors.WHITE,
  },
  count: { height: LOWEST, justifyContent: 'center', paddingHorizontal: 16 },
  hint: { color: Colors.CURIOUS_BLUE },
  field: { minHeight: LOWEST, maxHeight: HIGHEST, paddingHorizontal: 16, paddingVertical: 14 },
  album: { width: '100%', backgroundColor: Colors.WHITE },
})
