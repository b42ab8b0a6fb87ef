import type { ReactElement, ReactNode } from 'react'
import { FlatList, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native'
import { Picture, type PictureSource } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { fieldLook } from './fieldLook'
import { TouchArea } from './TouchArea'

export type MySearchProps<Item> = {
  /** What was found. The caller searches, and clears the results too. */
  data: readonly Item[]
  renderItem?: (found: { item: Item; index: number }) => ReactElement | null
  /** Only the skeleton shows. */
  isLoading?: boolean
  XSkeletonView?: ReactNode
  onChangeText?: (text: string) => void
  placeholder?: string
  placeholderTextColor?: string
  isIconDelete?: boolean
  onPressDelete?: () => void
  iconSearchSource?: PictureSource
  iconDeleteSource?: PictureSource
  warningEmptyText?: string
  horizontal?: boolean
  inputTextSearchStyles?: StyleProp<ViewStyle>
}

/** A search field above what its owner has found. It fills the height that it is given. */
export function MySearch<Item>(props: MySearchProps<Item>) {
  const { data, placeholder = 'Tìm kiếm', isIconDelete = true, renderItem } = props
  if (props.isLoading) return props.XSkeletonView
  return (
    <View style={styles.control}>
      <View style={[styles.bar, props.inputTextSearchStyles]}>
        <Picture source={props.iconSearchSource ?? 'ic_search'} size={SEARCH_ICON} color={ink.quiet} />
        <TextInput
          style={styles.field}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={props.placeholderTextColor ?? '#9AA5B1'}
          onChangeText={props.onChangeText}
          returnKeyType="search"
        />
        {isIconDelete ? (
          <TouchArea size={DELETE_ICON} aria-label="Xoá" onPress={props.onPressDelete}>
            <Picture source={props.iconDeleteSource ?? 'ic_clear'} size={DELETE_ICON} style={styles.turned} />
          </TouchArea>
        ) : null}
      </View>
      <View style={styles.results}>
        {data.length > 0 ? (
          <FlatList
            data={data}
            renderItem={renderItem ?? null}
            keyExtractor={(_, index) => String(index)}
            horizontal={props.horizontal}
            initialNumToRender={data.length}
            showsHorizontalScrollIndicator={false}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
          />
        ) : (
          <MyText text={props.warningEmptyText ?? 'Dữ liệu trống'} style={styles.empty} />
        )}
      </View>
    </View>
  )
}

const SEARCH_ICON = Mixins.scale(16)
const DELETE_ICON = Mixins.scale(24)

const styles = StyleSheet.create({
  control: { flex: 1 },
  bar: {
    height: Mixins.scale(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: Mixins.scale(10),
    backgroundColor: ground.sunken,
  },
  field: { ...fieldLook, flex: 1, height: '100%' },
  turned: { transform: [{ rotate: '90deg' }] },
  results: { flexShrink: 1, height: '90%' },
  empty: { marginTop: 24, textAlign: 'center', color: ink.quiet },
})
