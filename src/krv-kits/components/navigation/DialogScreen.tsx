import { useNavigationState } from '@react-navigation/native'
import { type ComponentType, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BaseModal } from '../modals/BaseModal'
import type { RequestClose } from '../popups/AlertPopup'
import { Navigator } from './Navigator'
import type { RouteProps } from './StackScreen'

/** What the content of a dialog receives beside its own parameters. */
export type KitDialogProps = { navigator: Navigator; requestClose: RequestClose }

/** In ms. */
const OPENS_AFTER = 200

/** The route of dialogs. It is in the stack for as long as its dialog is on the screen. */
export function DialogScreen({ route, navigation }: RouteProps) {
  const { screen, params = {}, options, position, onClose } = route.params ?? {}
  const dragDisabled = params.dragDisabled ?? true
  const closeOnTouchOutside = params.closeOnTouchOutside ?? true
  const [navigator] = useState(() => new Navigator(navigation))
  const [isOpen, setIsOpen] = useState(false)
  const closing = useRef<{ then?: () => void }>(undefined)
  // Dialogs lie above all screens. One below a screen that it has opened has to wait out of sight.
  const isCovered = useNavigationState(({ routes }) =>
    routes
      .slice(routes.findIndex(({ key }) => key === route.key) + 1)
      .some(({ name }) => name !== route.name),
  )
  const isVisible = isOpen && !isCovered
  const isDrawn = useRef(false)
  useEffect(() => {
    if (isVisible) isDrawn.current = true
  }, [isVisible])

  useEffect(() => {
    const timer = setTimeout(() => setIsOpen(true), OPENS_AFTER)
    return () => clearTimeout(timer)
  }, [])
  useLayoutEffect(() => {
    if (options) navigator.setOptions(options)
  }, [navigator, options])

  /** The first request wins: a touch outside must not take the place of the pressed button's action. */
  function requestClose(then?: () => void): void {
    if (closing.current) return
    closing.current = { then }
    setIsOpen(false)
    // A screen above the dialog has closed it: there is no window whose end could be waited for.
    if (!isDrawn.current) end()
  }
  function end(): void {
    if (!closing.current) return
    const { then } = closing.current
    closing.current = undefined
    navigator.dismiss()
    onClose?.()
    if (typeof then === 'function') then()
  }

  if (!screen) return null
  const Content = screen as ComponentType<KitDialogProps>
  const isBottom = position === 'bottom'
  return (
    <BaseModal
      {...params.gestureModalProps}
      isVisible={isVisible}
      animationIn={isBottom ? 'slideInUp' : 'zoomIn'}
      animationOut={isBottom ? 'slideOutDown' : 'zoomOut'}
      avoidKeyboard
      swipeDirection={(isBottom && !params.gestureModal) || !dragDisabled ? 'down' : undefined}
      onSwipeComplete={() => requestClose()}
      onBackdropPress={() => {
        if (closeOnTouchOutside) requestClose(params.onClosePopup ?? ignore)
      }}
      onBackButtonPress={() => {
        if (typeof params.onHardwareBackPress === 'function') params.onHardwareBackPress()
        requestClose()
      }}
      onModalHide={() => {
        isDrawn.current = false
        end()
      }}
      style={isBottom ? styles.bottom : styles.middle}
    >
      <Content {...params} navigator={navigator} requestClose={requestClose} />
    </BaseModal>
  )
}

const ignore = () => {}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
})
