import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { fieldStyles } from '@/components/inputs/textField'
import { FlatListMediaV2 } from '@/components/media/FlatListMediaV2'
import { isAllowed } from '@/components/media/useMediaField'
import { MyText } from '@/components/text/MyText'
import { type PickedMedia, pickMultiple, pickSingleWithCamera } from '@/device/media/pickers'
import { permission } from '@/device/permission'
import { tell } from '@/foundation/overlays/tell'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, pressedOpacity, radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { goToSettings } from '@/foundation/utils/openSettings'
import { useFirstPress } from '@/foundation/utils/useFirstPress'
import { sleep } from '@/krv-sdk/metric/timing'
import { fitToText } from '@/platform/fieldHeight'
import { keyboard } from '@/platform/keyboard'
import { getLengthText, MOST_BYTES } from './length'
import { type SentItem, sentItem } from './sentItem'

const COUNTS_FROM = 900
const MOST_FILES = 6
/** In ms. */
const SAME_PRESS = 100
/** In ms. The menu has to be gone before a phone can open its camera. */
const MENU_CLOSES = 350

export type ChatInputProps = {
  placeholder?: string
  /** Without it nothing can be pressed. */
  isCanAccessView?: boolean
  /** Gives back the files that it doesn't take; they stay for the next try. */
  sentCommentGuarantee: (item: SentItem<PickedMedia>) => readonly PickedMedia[] | undefined
  /** Empties the field when it becomes true. The code that takes the message decides that. */
  isClearInput?: boolean
  /** Whether the customer is choosing photos. */
  onChooseMedia?: (isChoosing: boolean) => void
  /** The keyboard stays after a message. */
  keepKeyboard?: boolean
}

/** Text fields of phones are as high as their text; those of browsers only when told. */
const growsInBrowsers = { fieldSizing: 'content' } as object

type Choice = { text: string; icon: PictureName; onPress: () => void }

function Attachments({ choices, onClose }: { choices: readonly Choice[]; onClose: () => void }) {
  const { bottom } = useInsets()
  return (
    <View style={[styles.menu, { bottom: 70 + bottom }]}>
      {choices.map(({ text, icon, onPress }, index) => (
        <TouchableDebounce
          key={text}
          onPress={() => {
            onClose()
            onPress()
          }}
          style={[styles.choice, index > 0 && styles.next]}
        >
          <Picture name={icon} size={16} color={Colors.BLUE_400} />
          <MyText text={text} category="regular.sub.headline" style={styles.choiceText} />
        </TouchableDebounce>
      ))}
    </View>
  )
}

/** The foot of the support chat: a text, and photos or films, which go out as soon as they are chosen. */
export function ChatInput(props: ChatInputProps) {
  const { placeholder, isCanAccessView = false, isClearInput = false, onChooseMedia } = props
  const [text, setText] = useState('')
  const [files, setFiles] = useState<readonly PickedMedia[]>([])
  const [isMenuOpen, setMenuOpen] = useState(false)
  const runFirst = useFirstPress(SAME_PRESS)
  // What `send` reads when it runs: the customer may write on while a film is being prepared.
  const latest = useRef({ text, files })
  useEffect(() => {
    latest.current = { text, files }
  })
  useEffect(() => {
    if (isClearInput) setText('')
  }, [isClearInput])
  const field = useRef<TextInput>(null)
  useLayoutEffect(() => fitToText(field.current))
  const byteCount = getLengthText(text)

  function send(picked: readonly PickedMedia[] = []) {
    const { text: content, files: kept } = latest.current
    const medias = [...kept, ...picked]
    if (!props.keepKeyboard) keyboard.dismiss()
    if (content.trim() === '' && medias.length === 0) return
    setFiles(props.sentCommentGuarantee(sentItem(content, medias)) ?? [])
  }

  /**
   * Lets the customer choose, then sends. It uses the `props` of the moment when they began: the phone's own dialog
   * covers the app, and the chat may be paused meanwhile.
   */
  async function choose(
    rights: readonly (() => Promise<unknown>)[],
    refusal: string,
    pick: () => Promise<PickedMedia[] | undefined>,
  ) {
    keyboard.dismiss()
    onChooseMedia?.(true)
    try {
      for (const getPermission of rights) {
        if (await isAllowed(getPermission)) continue
        return tell({ message: refusal, onConfirmPressed: goToSettings })
      }
      // A customer who cancels stays where they were.
      const picked = await pick().catch(() => undefined)
      if (picked) send(picked)
    } finally {
      onChooseMedia?.(false)
    }
  }

  const { checkPerCamera, checkPermissionGallery, checkPermissionRecord, checkPermissionWriteStorage } =
    permission
  const choices: Choice[] = [
    {
      text: 'Chụp ảnh',
      icon: 'ic_camera',
      onPress: () =>
        void choose(
          [checkPerCamera, checkPermissionWriteStorage, checkPermissionRecord],
          'Vui lòng vào cài đặt cấp quyền camera',
          async () => {
            await sleep(MENU_CLOSES)
            return pickSingleWithCamera({ frontCamera: false })
          },
        ),
    },
    {
      text: 'Chọn từ thư viện',
      icon: 'ic_photo',
      onPress: () =>
        void choose(
          [checkPermissionGallery, checkPermissionWriteStorage],
          'Vui lòng vào cài đặt cấp quyền truy cập ảnh',
          () => pickMultiple({ maxFiles: MOST_FILES, videoPreset: 'HighestQuality' }),
        ),
    },
  ]

  return (
    <View style={styles.column}>
      {byteCount > COUNTS_FROM ? (
        <MyText text="Ký tự: " category="caption" style={styles.counter}>
          <MyText text={`${byteCount}/${MOST_BYTES}`} category="caption" style={styles.count} />
        </MyText>
      ) : null}
      {files.length > 0 ? (
        <FlatListMediaV2
          lsMedia={files}
          removeMediaImage={({ path }) => setFiles(files.filter((file) => file.path !== path))}
        />
      ) : null}
      <View style={[styles.row, !isCanAccessView && styles.resting]} aria-disabled={!isCanAccessView}>
        <View style={[styles.box, text !== '' && styles.filled]}>
          <TouchableDebounce
            accessibilityLabel="Gửi ảnh hoặc video"
            aria-expanded={isMenuOpen}
            onPress={() => setMenuOpen(true)}
            style={styles.plus}
          >
            <Picture name="ic_plus_add" size={22} color={ink.quiet} />
          </TouchableDebounce>
          <TextInput
            ref={field}
            multiline
            autoCorrect={false}
            maxLength={MOST_BYTES}
            value={text}
            placeholder={placeholder}
            aria-label={placeholder}
            placeholderTextColor={ink.quiet}
            onChangeText={setText}
            style={[fieldStyles.bare, fieldStyles.lines, styles.field, growsInBrowsers]}
          />
        </View>
        <TouchableDebounce
          accessibilityLabel="Gửi"
          disabled={!isCanAccessView}
          debounceTime={0}
          activeOpacity={pressedOpacity.filled}
          onPress={() => runFirst(send)}
          style={[styles.send, !isCanAccessView && styles.grey]}
        >
          <Picture name="ic_sent_fast" size={24} color={Colors.WHITE} />
        </TouchableDebounce>
      </View>
      <BaseModal
        isVisible={isMenuOpen}
        label="Gửi ảnh hoặc video"
        animationIn="fadeIn"
        animationOut="fadeOut"
        backdropOpacity={0}
        onBackdropPress={() => setMenuOpen(false)}
        onBackButtonPress={() => setMenuOpen(false)}
      >
        <Attachments choices={choices} onClose={() => setMenuOpen(false)} />
      </BaseModal>
    </View>
  )
}

const HEIGHT = 56
const styles = StyleSheet.create({
  column: { gap: 8, paddingTop: 10, paddingHorizontal: SCREEN_MARGIN },
  counter: { color: ink.plain },
  count: { color: Colors.CORAL_RED },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  resting: { opacity: 0.5, pointerEvents: 'none' },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: HEIGHT,
    borderWidth: 1,
    borderRadius: radius.large,
    borderColor: ground.border,
    backgroundColor: ground.card,
  },
  filled: { height: 72 },
  plus: { width: HIT_AREA, height: '100%', alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    // Three lines. With padding in place of these borders, half of a fourth line would show. Capital letters with two
    // accents reach into the little padding at the top.
    maxHeight: 78,
    paddingTop: 2,
    borderTopWidth: 4,
    borderBottomWidth: 6,
    borderColor: Colors.TRANSPARENT,
    paddingRight: 12,
    textAlignVertical: 'center',
  },
  send: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
    backgroundColor: Colors.SECONDARY_BLUE,
  },
  grey: { backgroundColor: Colors.NEUTRALS_800 },
  menu: {
    position: 'absolute',
    left: 8,
    width: 169,
    paddingHorizontal: 12,
    borderRadius: radius.large,
    backgroundColor: ground.card,
    ...shadow.floating,
  },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: HIT_AREA },
  next: { borderTopWidth: 1, borderTopColor: ground.line },
  choiceText: { color: ink.strong },
})
