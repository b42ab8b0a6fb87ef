import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { backKey } from '@/platform/backKey'
import { deviceInfo } from '@/platform/deviceInfo'
import type { HeaderOptions, KitNavigation, Navigator } from './Navigator'
import { goBackSafe, type KitRoute } from './utils'

/** In ms. */
const SECOND_PRESS = 250
const LISTENS_AGAIN_AFTER = 100

/**
 * When the last press was handled, on whichever screen: a second quick press would reach the screen below the one that
 * the first has closed.
 */
let handledAt = Number.NEGATIVE_INFINITY

/** Runs once for each component, while it is drawn for the first time. */
export function useSingleton(run?: () => void): void {
  const hasRun = useRef(false)
  if (hasRun.current) return
  hasRun.current = true
  run?.()
}

type ScreenProps = { navigation: KitNavigation; route: KitRoute }

/** A screen of the kit takes the back key for as long as it is in sight. */
function useBackKey({ navigation, route }: ScreenProps, getNavigator: () => Navigator): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen keeps its request
  useEffect(() => {
    if (deviceInfo.os === 'ios' || route.params?.options?.isOverrideBackHandler) return
    const followed = route.params?.navigation ?? navigation
    let release: (() => void) | undefined
    let again: ReturnType<typeof setTimeout> | undefined

    function press(): boolean {
      // The first screen follows its host, which also has the focus while another screen lies above the first.
      if (!navigation.isFocused()) return false
      const now = performance.now()
      if (now - handledAt < SECOND_PRESS) return true
      handledAt = now
      goBackSafe({ navigation, route, onPressLeftHeader: getNavigator().defaultOptions.onPressLeftHeader })
      return true
    }
    function listen() {
      release?.()
      release = backKey.subscribe(press)
    }
    function stop() {
      clearTimeout(again)
      release?.()
      release = undefined
    }
    function start() {
      stop()
      listen()
      // Listens anew, to be asked first: navigators take the key again when they get the focus, some of them after
      // their screens.
      again = setTimeout(listen, LISTENS_AGAIN_AFTER)
    }

    if (followed.isFocused()) start()
    const ends = [followed.addListener('focus', start), followed.addListener('blur', stop)]
    return () => {
      for (const end of ends) end()
      stop()
    }
  }, [])
}

function headerOf(options: HeaderOptions = {}): HeaderOptions {
  const { headerLeft, ...rest } = options
  const header = { ...rest, title: options.title || '' }
  // A `headerLeft` that draws something is left out: it would stand beside the way back.
  return headerLeft && !headerLeft() ? { ...header, headerLeft } : header
}

type SetUp = ScreenProps & { StackClass: typeof Navigator }

/** Sets up a screen of the kit: its header, its navigator and the back key. */
export function useNavigator({ route, navigation, StackClass }: SetUp) {
  const { screen: ScreenComp, params = {}, options } = route.params ?? {}
  const [defaultOptions] = useState(() => headerOf(options))
  const own = useRef<Navigator>(undefined)
  useSingleton(() => {
    own.current = new StackClass(navigation, defaultOptions)
  })
  const navigator = own.current as Navigator
  useLayoutEffect(() => navigation.setOptions?.(defaultOptions), [navigation, defaultOptions])
  useBackKey({ route, navigation }, () => navigator)
  return { params, defaultOptions, navigator, ScreenComp }
}
