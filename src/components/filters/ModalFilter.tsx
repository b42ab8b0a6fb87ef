import { useEffectEvent, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { CloseButtonNew } from '@/components/buttons/CloseButton'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { Chip } from '@/components/marks/Chip'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { copyOf, type FilterOption, type FilterSection, withChoice, withFirstChosen } from './choices'

type ModalFilterProps = {
  /** Read when the modal is created, and when the customer clears the filter. */
  filters: readonly FilterSection[]
  /** Begins with the first option of each section chosen. */
  initFilterCheckEmpty?: boolean
  /** Options side by side, except in the last section, where there are two. */
  column?: number
  isShowFilter: boolean
  /** Gets all sections with the choices that the customer has applied. */
  selectionFilter?: (filters: FilterSection[]) => void
  /** Asks its owner to close the modal. */
  onPress?: () => void
}

const rowsOf = (options: readonly FilterOption[], columns: number) =>
  Array.from({ length: Math.ceil(options.length / columns) }, (_, row) =>
    options.slice(row * columns, (row + 1) * columns),
  )

/** The width of one column. Rounded down: a hair too much would break the row. */
const widthOf = (columns: number) => `${Math.floor(10_000 / columns) / 100}%` as const

/** Narrows a list by one choice in each section. What is chosen and not applied is forgotten when the modal closes. */
export function ModalFilter(props: ModalFilterProps) {
  const { filters, initFilterCheckEmpty, column = 3, isShowFilter, selectionFilter, onPress } = props
  const [applied, setApplied] = useState<FilterSection[]>(() =>
    initFilterCheckEmpty ? withFirstChosen(filters) : copyOf(filters),
  )
  const [edited, setEdited] = useState(applied)
  const { bottom } = useInsets()

  const apply = (sections: FilterSection[]) => {
    setEdited(sections)
    setApplied(sections)
    selectionFilter?.(sections)
    onPress?.()
  }
  const cancel = useEffectEvent(() => {
    setEdited(applied)
    onPress?.()
  })

  const last = edited.at(-1)?.title.brandId
  return (
    <BaseModal
      isVisible={isShowFilter}
      backdropOpacity={0.5}
      onBackButtonPress={() => cancel()}
      onBackdropPress={() => cancel()}
      label="Bộ lọc"
      style={styles.area}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={[styles.sheet, { paddingBottom: Math.max(bottom, 16) }]}
        onPress={() => cancel()}
      >
        <View style={styles.head}>
          <MyText text="Bộ lọc" category="h5" accessibilityRole="header" style={styles.title} />
          <CloseButtonNew onClosePressed={() => cancel()} iconStyle={styles.cross} />
        </View>
        <ScrollView style={styles.body} contentContainerStyle={styles.sections}>
          {edited.map(({ title, data }) => {
            const isLast = title.brandId === last
            const columns = isLast ? 2 : column
            return (
              <View key={title.brandId} role="radiogroup" aria-label={title.brandName} style={styles.section}>
                <MyText text={title.brandName} category="body.1" style={styles.name} />
                {rowsOf(data, columns).map((row) => (
                  <View key={row[0].brandId} style={isLast ? undefined : styles.lined}>
                    <View style={styles.options}>
                      {row.map((option) => (
                        <View key={option.brandId} style={[styles.cell, { minWidth: widthOf(columns) }]}>
                          <Chip
                            text={option.brandName}
                            isChosen={!!option.checked}
                            onPress={() => setEdited(withChoice(edited, title.brandId, data.indexOf(option)))}
                          />
                        </View>
                      ))}
                    </View>
                  </View>
                ))}
              </View>
            )
          })}
        </ScrollView>
        <ButtonRow>
          <VudiverButton text="XOÁ BỘ LỌC" type="gray" onPress={() => apply(withFirstChosen(filters))} />
          <VudiverButton text="ÁP DỤNG" onPress={() => apply(edited)} />
        </ButtonRow>
      </Pressable>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, margin: 0, justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    maxHeight: '85%',
    gap: 24,
    paddingTop: 16,
    paddingHorizontal: 16,
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: ground.card,
  },
  head: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: ink.strong, fontWeight: '600' },
  cross: { width: 24, height: 24 },
  body: { flexGrow: 0, flexShrink: 1 },
  sections: { gap: 16 },
  section: { gap: 8 },
  name: { marginBottom: 4, color: ink.quiet },
  lined: { marginBottom: 8, paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: ground.border },
  // Half of the gap lies around each cell, so that the columns fill the row whatever their number.
  options: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  cell: { maxWidth: '100%', padding: 4 },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** The cross in the head of the sheet, and the dimmed area behind the sheet. */
export const StyleItem = StyleSheet.create({
  icon: { width: Mixins.scale(12), height: Mixins.scale(12), tintColor: ink.strong },
  container: { flex: 1, backgroundColor: Colors.BLACK_05 },
})
