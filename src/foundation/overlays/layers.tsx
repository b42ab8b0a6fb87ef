import {
  NavigationContainerRefContext,
  NavigationContext,
  NavigationRouteContext,
} from '@react-navigation/native'
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react'
import { StyleSheet, View } from 'react-native'
import { backKey } from '@/platform/backKey'
import { focus } from '@/platform/focus'

/**
 * What covers the whole app is drawn by one host above the navigators, in the order in which it opened. Windows
 * of the system's own would lie above the app's alerts and loader, and iOS opens only one at a time.
 */
type Layers = {
  hosts: number
  drawn: ReadonlyArray<{ id: number; content: ReactNode }>
  /** How often a layer or a screen has taken the back key so far. */
  keysTaken: number
  /** The open dialogs, the newest last. */
  dialogs: readonly number[]
}

let layers: Layers = { hosts: 0, drawn: [], keysTaken: 0, dialogs: [] }
let lastId = 0
const newId = () => {
  lastId += 1
  return lastId
}
const listeners = new Set<() => void>()

function change(next: Partial<Layers>): void {
  layers = { ...layers, ...next }
  for (const listener of [...listeners]) listener()
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

function draw(id: number, content: ReactNode): void {
  const isKnown = layers.drawn.some((layer) => layer.id === id)
  const layer = { id, content }
  change({
    drawn: isKnown ? layers.drawn.map((old) => (old.id === id ? layer : old)) : [...layers.drawn, layer],
  })
}

const remove = (id: number) => change({ drawn: layers.drawn.filter((layer) => layer.id !== id) })

/** To be called when a screen or layer subscribes to the back key: alerts and loaders then subscribe anew, above it. */
export const noteKeyTaken = () => change({ keysTaken: layers.keysTaken + 1 })

const readHosts = () => layers.hosts
const readDrawn = () => layers.drawn

/** True around what already stands above the host, such as the app's own alert. */
const StaysInPlace = createContext(false)

export const AboveLayers = ({ children }: { children: ReactNode }) => (
  <StaysInPlace.Provider value={true}>{children}</StaysInPlace.Provider>
)

/**
 * The back key asks the newest handler first. What stays in place, such as the app's alert, lies above layers and
 * screens that open later. So it subscribes again each time that this number changes.
 */
export function useKeysTakenBelow(): number {
  const staysInPlace = useContext(StaysInPlace)
  const read = () => (staysInPlace ? layers.keysTaken : 0)
  return useSyncExternalStore(subscribe, read, read)
}

/**
 * Keeps the back key for a layer while its screen is in front; `onBack` answers true when it has taken the press. A
 * screen takes the key anew when the customer returns to it, and then so does what is open above it.
 */
export function useLayerKey(onBack: () => boolean): void {
  const navigation = useContext(NavigationContext)
  const press = useEffectEvent(onBack)
  useEffect(() => {
    let release = () => {}
    function take() {
      release()
      release = backKey.subscribe(() => press())
      noteKeyTaken()
    }
    const ends = [navigation?.addListener('focus', take), navigation?.addListener('blur', () => release())]
    if (navigation?.isFocused() ?? true) take()
    return () => {
      for (const end of ends) end?.()
      release()
    }
  }, [navigation])
}

/** Whether the screen that something belongs to is in front. What belongs to no screen always is. */
function useIsInFront(): boolean {
  const navigation = useContext(NavigationContext)
  const follow = useCallback(
    (tell: () => void) => {
      const ends = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, tell))
      return () => {
        for (const end of ends) end?.()
      }
    },
    [navigation],
  )
  const read = () => navigation?.isFocused() ?? true
  return useSyncExternalStore(follow, read, read)
}

const topDialog = () => layers.dialogs.at(-1)

/** Whether something lies over the screens: a dialog, a loader or a call. */
export const isCovered = () => layers.dialogs.length > 0

/** For screen readers of phones, which also read what a dialog covers and what has moved off the screen. */
export const hiddenIf = (isHidden: boolean) =>
  ({
    accessibilityElementsHidden: isHidden,
    importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
  }) as const

/** Counts a dialog while it is open. Gives the properties that hide it while a newer one lies above it. */
export function useCover(isOpen: boolean) {
  const [id] = useState(newId)
  const isInFront = useIsInFront()
  useLayoutEffect(() => {
    if (!isOpen || !isInFront) return
    change({ dialogs: [...layers.dialogs, id] })
    return () => change({ dialogs: layers.dialogs.filter((dialog) => dialog !== id) })
  }, [isOpen, isInFront, id])
  const top = useSyncExternalStore(subscribe, topDialog, topDialog)
  return hiddenIf(top !== undefined && top !== id)
}

const CanBeCovered = createContext(false)

/** The navigators, which dialogs cover. */
export function BelowDialogs({ children }: { children?: ReactNode }) {
  const top = useSyncExternalStore(subscribe, topDialog, topDialog)
  return (
    <View style={styles.below} {...hiddenIf(top !== undefined)}>
      <CanBeCovered.Provider value={true}>{children}</CanBeCovered.Provider>
    </View>
  )
}

/** Tells a screen, when asked, whether a dialog lies over it. What is drawn in a dialog is never covered. */
export function useIsCovered(): () => boolean {
  const canBeCovered = useContext(CanBeCovered)
  return useCallback(() => canBeCovered && isCovered(), [canBeCovered])
}

/**
 * Draws its children above the whole app, for as long as their screen is in front: otherwise a sheet would hide the
 * screen that a tapped notification opens. Without a host, as in a test of one component, they stay in place.
 */
export function Layer({ children }: { children: ReactNode }) {
  const [id] = useState(newId)
  const staysInPlace = useContext(StaysInPlace)
  const hasHost = useSyncExternalStore(subscribe, readHosts, readHosts) > 0
  const isMoved = hasHost && !staysInPlace
  // The host stands outside the screens, whose content may still want to navigate.
  const container = useContext(NavigationContainerRefContext)
  const navigation = useContext(NavigationContext)
  const route = useContext(NavigationRouteContext)
  const isInFront = useIsInFront()

  const content = (
    <NavigationContainerRefContext.Provider value={container}>
      <NavigationContext.Provider value={navigation}>
        <NavigationRouteContext.Provider value={route}>
          <View style={[styles.layer, !isInFront && styles.hidden]}>{children}</View>
        </NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    </NavigationContainerRefContext.Provider>
  )

  useLayoutEffect(() => {
    if (isMoved) draw(id, content)
  })
  useLayoutEffect(() => {
    noteKeyTaken()
    return () => remove(id)
  }, [id])
  return isMoved ? null : content
}

export function LayerHost() {
  const drawn = useSyncExternalStore(subscribe, readDrawn, readDrawn)
  useLayoutEffect(() => {
    change({ hosts: layers.hosts + 1 })
    return () => change({ hosts: layers.hosts - 1 })
  }, [])
  useEffect(focus.followKeys, [])
  return drawn.map(({ id, content }) => (
    <View key={id} style={styles.layer}>
      {content}
    </View>
  ))
}

const styles = StyleSheet.create({
  below: { flex: 1 },
  hidden: { display: 'none' },
  layer: { ...StyleSheet.absoluteFill, zIndex: 100, pointerEvents: 'box-none' },
})
