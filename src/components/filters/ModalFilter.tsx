import { useEffectEvent, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { CloseButton } from '@/components/buttons/CloseButton'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { Chip } from '@/components/marks/Chip'
import { MyText } from '@/components/text/MyText'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { copyOf, type FilterSection, withChoice, withFirstChosen } from './choices'

type ModalFilterProps = {
  /** Read when the modal is created, and when the customer clears the filter. */
  filters: readonly FilterSection[]
  /** Begins with the first option of each section chosen. */
  initFilterCheckEmpty?: boolean
  /** Options side by side, except in the last section, where there are two. */
  column?: number
  isShowFilter: boolean
  /** Gets all sections with the choices that the customer has applied. */
  selectionFilter: (filters: FilterSection[]) => void
  /** Asks its owner to close the modal. */
  onPress: () => void
}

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
    selectionFilter(sections)
    onPress()
  }
  const cancel = useEffectEvent(() => {
    setEdited(applied)
    onPress()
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
      <Pressable accessible={false} style={[styles.sheet, { paddingBottom: Math.max(bottom, 16) }]}>
        <View style={styles.head}>
          <MyText text="Bộ lọc" category="h5" accessibilityRole="header" style={styles.title} />
          <CloseButton onClosePressed={() => cancel()} />
        </View>
        <ScrollView style={styles.body} contentContainerStyle={styles.sections}>
          {edited.map(({ title, data }) => {
            const columns = title.brandId === last ? 2 : column
            return (
              <View key={title.brandId} role="radiogroup" aria-label={title.brandName} style={styles.section}>
                <MyText text={title.brandName} category="body.1" style={styles.name} />
                <View style={styles.options}>
                  {data.map((option, position) => (
                    <Chip
                      key={option.brandId}
                      text={option.brandName}
                      isChosen={!!option.checked}
                      onPress={() => setEdited(withChoice(edited, title.brandId, position))}
                      style={{ minWidth: `${Math.floor(100 / columns) - 3}%` }}
                    />
                  ))}
                </View>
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
  head: { minHeight: 32, justifyContent: 'center' },
  title: { color: ink.strong },
  body: { flexGrow: 0, flexShrink: 1 },
  sections: { gap: 24 },
  section: { gap: 12 },
  name: { color: ink.quiet },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
