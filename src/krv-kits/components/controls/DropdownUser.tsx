import { type ReactNode, useRef, useState } from 'react'
import { FlatList, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { ground } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { valueAt } from '@/foundation/utils/records'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { FloatingLayer, useAnchor } from './FloatingLayer'
import { TouchArea } from './TouchArea'

export type UserOption = Partial<Record<'id' | 'name' | 'lastName' | 'firstName' | 'urlImage', unknown>>

export type DropdownUserProps = {
  /** People of any shape; the key paths say where their fields lie, such as "profile.name". */
  data: readonly unknown[]
  onSelect?: (person: UserOption) => void
  stringKey?: string
  stringValue?: string
  stringLastName?: string
  stringFirstName?: string
  stringUrlImage?: string
  /** Stands before each person's own part of the link. */
  urlImage?: string
  /** One of `data`. The control doesn't keep the choice itself. */
  selectedItem?: unknown
  label?: string
  componentRight?: () => ReactNode
  /** The first person at the bottom, and the list above the button. */
  isReverse?: boolean
  heightDropdownList?: number
  styleButton?: StyleProp<ViewStyle>
  styleLable?: StyleProp<TextStyle>
  styleDropdown?: StyleProp<ViewStyle>
  styleItem?: StyleProp<ViewStyle>
}

const nameLine = ({ name, lastName, firstName }: UserOption) =>
  `${name ?? ''} - ${lastName ?? ''} ${firstName ?? ''}`

/** One person out of a list that floats under its button. */
export function DropdownUser(props: DropdownUserProps) {
  const { data, selectedItem, isReverse = false, urlImage = '' } = props
  const button = useRef<View>(null)
  const [isOpen, setIsOpen] = useState(false)
  const { anchor, measure } = useAnchor(button)

  const personOf = (item: unknown): UserOption => ({
    id: valueAt(item, props.stringKey),
    name: valueAt(item, props.stringValue),
    lastName: valueAt(item, props.stringLastName),
    firstName: valueAt(item, props.stringFirstName),
    urlImage: valueAt(item, props.stringUrlImage),
  })
  const people = isOpen ? data.map(personOf) : []
  const top = isReverse
    ? anchor.pageY - anchor.y - 10
    : Math.min(anchor.pageY + anchor.height, Mixins.height - LEAST_ROOM)
  const title = selectedItem ? `${nameLine(personOf(selectedItem))} ` : props.label

  return (
    <>
      <View ref={button} collapsable={false} style={[styles.button, props.styleButton]}>
        <TouchArea
          aria-expanded={isOpen}
          style={styles.press}
          onPress={() => {
            setIsOpen(!isOpen)
            if (!isOpen) measure()
          }}
        >
          <MyText text={title} numberOfLines={1} style={[styles.title, props.styleLable]} />
          {props.componentRight?.()}
        </TouchArea>
      </View>
      {isOpen ? (
        <FloatingLayer label={props.label} onClose={() => setIsOpen(false)} ignoresBackKey>
          <FlatList
            data={people}
            inverted={isReverse}
            keyExtractor={(person, index) => String(person.id ?? index)}
            style={[
              styles.list,
              { height: props.heightDropdownList },
              props.styleDropdown,
              {
                borderWidth: HAIRLINE,
                top,
                // A longer list would end below the screen.
                maxHeight: Mixins.height - top - SCREEN_MARGIN,
                left: anchor.x,
                width: anchor.width,
              },
            ]}
            renderItem={({ item: person, index }) => (
              <TouchArea
                style={[
                  styles.item,
                  props.styleItem,
                  styles.line,
                  { borderBottomWidth: index < people.length - 1 ? HAIRLINE : 0 },
                ]}
                onPress={() => {
                  props.onSelect?.(person)
                  setIsOpen(false)
                }}
              >
                <Picture source={{ uri: `${urlImage}${person.urlImage ?? ''}` }} style={styles.face} />
                <MyText text={nameLine(person)} numberOfLines={1} style={styles.name} />
              </TouchArea>
            )}
          />
        </FloatingLayer>
      ) : null}
    </>
  )
}

const HAIRLINE = 0.3
/** With less room below its button, the list covers the button instead of ending out of sight. */
const LEAST_ROOM = 160
const FACE = Mixins.scale(28)

const styles = StyleSheet.create({
  button: {
    width: '50%',
    height: 50,
    borderWidth: 1,
    borderColor: ground.border,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
  },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  title: { flex: 1, textAlign: 'center' },
  list: {
    position: 'absolute',
    flexGrow: 0,
    borderColor: ground.border,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
    ...shadow.floating,
  },
  item: { minHeight: 48, alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  line: { flexDirection: 'row', borderBottomColor: ground.border },
  face: { width: FACE, height: FACE, borderRadius: 22 },
  name: { flex: 1 },
})
