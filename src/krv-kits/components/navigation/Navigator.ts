import type { ParamListBase } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import type { ComponentType, ReactNode } from 'react'
import { keyboard } from '@/platform/keyboard'

export type KitNavigation = StackNavigationProp<ParamListBase>

/** The screen that hosts the kit's stack. */
export type HostNavigation = Pick<KitNavigation, 'canGoBack' | 'goBack' | 'isFocused' | 'addListener'>

export type HeaderOptions = {
  title?: string
  /** Draws nothing, to leave out the way back. */
  headerLeft?: () => ReactNode
  /** Takes the place of going back, which it may still do by `goBack`. */
  onPressLeftHeader?: (way: { goBack: () => void }) => unknown
  /** The screen handles the back key itself. */
  isOverrideBackHandler?: boolean
}

/** What a dialog finds among the `params` of its request. */
export type DialogSettings = {
  /** A bottom dialog that follows the finger, when `dragDisabled` is false. */
  gestureModal?: boolean | null
  dragDisabled?: boolean | null
  gestureModalProps?: object | null
  closeOnTouchOutside?: boolean | null
  /** Called after a touch outside has closed the dialog. */
  onClosePopup?: () => void
  /** Called before the back key closes the dialog. */
  onHardwareBackPress?: () => void
}

export type ScreenRequest = {
  screen: ComponentType<never>
  params?: DialogSettings & Record<string, unknown>
  options?: HeaderOptions
  position?: 'bottom' | (string & {})
  /** Called when the dialog has gone. */
  onClose?: () => void
  navigation?: HostNavigation
}

/** In ms. */
const SECOND_PUSH = 500

const nameOf = ({ displayName, name }: ComponentType<never>) => displayName || name || ''

/** With this each screen of the kit opens others. */
export class Navigator {
  /** The screens that were opened a moment ago, by name. */
  routeMap: Record<string, true | undefined> = {}

  constructor(
    readonly navigation: KitNavigation,
    public defaultOptions: HeaderOptions = {},
  ) {}

  /** Of two quick pushes of one screen, the second does nothing. */
  navigate(request: ScreenRequest, routeName = 'StackScreen'): void {
    const name = nameOf(request.screen)
    if (this.routeMap[name]) return
    this.routeMap[name] = true
    setTimeout(() => delete this.routeMap[name], SECOND_PUSH)
    // Pushed, so that it gets a route of its own: all screens of the kit share three route names. Feature modules give
    // null for what they leave out.
    const { params, options } = request
    this.navigation.push(routeName, { ...request, params: params ?? {}, options: options ?? {} })
  }

  /** Opens a screen that slides over the others. */
  present(request: ScreenRequest): void {
    this.navigate(request, 'Modal')
  }

  /** Opens a dialog in the middle. */
  show(request: ScreenRequest): void {
    this.navigate(request, 'Dialog')
  }

  /** Opens a dialog at the bottom. */
  showBottom(request: ScreenRequest): void {
    keyboard.dismiss()
    this.show({ ...request, position: 'bottom' })
  }

  dismiss(): void {
    this.navigation.pop()
  }

  setOptions(options: HeaderOptions): void {
    this.setAnimatedHeader(options)
    this.navigation.setOptions?.(options)
  }

  /** Changes what the back key does, not what the header shows. */
  setAnimatedHeader(options: HeaderOptions): void {
    this.defaultOptions = { ...this.defaultOptions, ...options }
  }

  /** Does nothing: no header has a search field yet. */
  setSearchHeader(_options?: object): void {}

  /** Does nothing: a screen shows by itself that it loads. */
  showLoading(_request?: object): void {}
}
