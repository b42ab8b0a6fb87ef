import { Fragment, type ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { BaseCheckBoxv2 } from '@/components/check/BaseCheckBox'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { InfoError } from '@/components/states/InfoError'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'

type CheckListProps<Item> = {
  items: readonly Item[]
  isLoading: boolean
  /** Loads the items again. */
  onRetry: () => void
  idOf: (item: Item) => unknown
  labelOf: (item: Item) => string
  isChosen: (item: Item) => boolean
  onToggle: (item: Item) => void
  isAllChosen: boolean
  onToggleAll: () => void
  /** What stands below the item while it is ticked. */
  renderDetails?: (item: Item) => ReactNode
}

type TickProps = { label: string; isChosen: boolean; onPress: () => void }

const Tick = ({ label, isChosen, onPress }: TickProps) => (
  <BaseCheckBoxv2
    propsCheckbox={{ value: isChosen, onValueChange: onPress, nameIcon: 'ic_checked' }}
    styleCheckBox={{ size: 20, borderRadius: 4 }}
    propContent={{
      content: label,
      allowTextPress: true,
      numberOfLines: 2,
      style: styles.label,
      styleText: styles.text,
    }}
  />
)

/** What a sheet offers to be ticked, with a box for everything above it. */
export function CheckList<Item>(props: CheckListProps<Item>) {
  const { items, idOf, labelOf, isChosen, renderDetails } = props
  if (items.length === 0) {
    return (
      <View style={styles.none}>
        {props.isLoading ? (
          <ActivityIndicator size="large" color={Colors.PRIMARY} />
        ) : (
          <InfoError title="Đã có lỗi xảy ra" actionRetry={props.onRetry} />
        )}
      </View>
    )
  }
  return (
    <ScrollPage contentContainerStyle={styles.list}>
      <View style={styles.all}>
        <Tick label="Tất cả" isChosen={props.isAllChosen} onPress={props.onToggleAll} />
      </View>
      {items.map((item) => (
        <Fragment key={String(idOf(item))}>
          <Tick label={labelOf(item)} isChosen={isChosen(item)} onPress={() => props.onToggle(item)} />
          {isChosen(item) ? renderDetails?.(item) : null}
        </Fragment>
      ))}
    </ScrollPage>
  )
}

const styles = StyleSheet.create({
  list: { gap: 0, paddingTop: 0 },
  all: { borderBottomWidth: 1, borderBottomColor: ground.line },
  label: { minHeight: 48, paddingLeft: 12, paddingVertical: 4 },
  text: { color: ink.plain },
  none: { flex: 1, justifyContent: 'center', padding: SCREEN_MARGIN },
})
