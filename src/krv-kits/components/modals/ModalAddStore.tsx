import { type ReactNode, useState } from 'react'
import { FlatList, type StyleProp, StyleSheet, TextInput, type TextStyle, View } from 'react-native'
import { useInsets } from '@/foundation/theme/useInsets'
import { height } from '@/foundation/utils/device'
import { valueAt } from '@/foundation/utils/records'
import { fieldLook } from '../controls/fieldLook'
import { TouchArea } from '../controls/TouchArea'
import { MyText } from '../text/MyText'
import { BaseModal } from './BaseModal'

type ChoiceEntry = { id: unknown; value: unknown; choosen: boolean }

export type ModalAddStoreProps<Item> = {
  /** Read once. A new `key` brings a new list. */
  listData: readonly Item[]
  /** The path to an item's identity, such as "store.id". */
  stringKey?: string
  /** The path to the text that stands for an item. */
  stringValue?: string
  isVisibleModal?: boolean
  /** Called for a press beside the sheet, or on the back key. */
  onPressDismiss?: () => void
  isMultiChoose?: boolean
  title?: string
  styleTitle?: StyleProp<TextStyle>
  componentClose: () => ReactNode
  /** Gets the chosen items. The sheet stays until its owner hides it. */
  handleSaveItem?: (items: Item[]) => void
  placeholder?: string
  onChangeSearchText: (text: string) => void
  componentChoosen: () => ReactNode
  componentUnChoosen: () => ReactNode
  colorChoose?: string
  styleListItem?: StyleProp<TextStyle>
}

/** A sheet with a list to choose from. What is chosen stays while the sheet is hidden. */
export function ModalAddStore<Item>(props: ModalAddStoreProps<Item>) {
  const { listData, stringKey, stringValue, isMultiChoose = false } = props
  const { bottom } = useInsets()
  const [entries, setEntries] = useState<ChoiceEntry[]>(() =>
    listData.map((item) => ({
      id: valueAt(item, stringKey),
      value: valueAt(item, stringValue),
      choosen: false,
    })),
  )

  const choose = (pressed: ChoiceEntry) =>
    setEntries(
      entries.map((entry) => {
        if (isMultiChoose) return entry === pressed ? { ...entry, choosen: !entry.choosen } : entry
        return { ...entry, choosen: entry === pressed }
      }),
    )

  function save() {
    const chosen = entries.filter(({ choosen }) => choosen)
    const items = chosen.map(({ id }) => listData.find((item) => valueAt(item, stringKey) === id))
    // The list may have lost an item since the sheet appeared.
    props.handleSaveItem?.(items.filter((item) => item !== undefined))
  }

  if (!props.isVisibleModal) return null
  return (
    <BaseModal
      isVisible
      label={props.title}
      animationIn="fadeIn"
      animationOut="fadeOut"
      onBackdropPress={props.onPressDismiss}
      onBackButtonPress={props.onPressDismiss}
      style={styles.place}
    >
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <View style={styles.header}>
          {props.componentClose()}
          <MyText
            text={props.title}
            addSize={3}
            typeFont="medium"
            numberOfLines={1}
            style={[styles.title, props.styleTitle]}
          />
          <TouchArea size={36} onPress={save} style={styles.save}>
            <MyText text="Lưu" style={styles.saveText} />
          </TouchArea>
        </View>
        <TextInput
          style={styles.search}
          aria-label={props.placeholder ?? 'Tìm kiếm'}
          placeholder={props.placeholder}
          placeholderTextColor="#52606d"
          onChangeText={props.onChangeSearchText}
        />
        <FlatList
          data={entries}
          keyExtractor={(_, index) => String(index)}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item: entry }) => (
            <TouchArea
              role="checkbox"
              aria-checked={entry.choosen}
              onPress={() => choose(entry)}
              style={styles.row}
            >
              {entry.choosen ? props.componentChoosen() : props.componentUnChoosen()}
              <MyText
                text={String(entry.value ?? '')}
                style={[
                  styles.text,
                  { color: (entry.choosen && props.colorChoose) || '#000000' },
                  props.styleListItem,
                ]}
              />
            </TouchArea>
          )}
        />
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end' },
  sheet: {
    height: height - 300,
    gap: 12,
    paddingTop: 16,
    paddingHorizontal: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: '#ffffff',
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, lineHeight: 24 },
  save: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: '#2186eb',
  },
  saveText: { color: '#ffffff' },
  search: {
    ...fieldLook,
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '#cbd2d9',
  },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, lineHeight: 20 },
})
