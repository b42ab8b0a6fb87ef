import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useEffect, useState } from 'react'
import { Text } from 'react-native'
import { PopupResult } from '@/components/forModules/PopupResult'
import { LayerHost } from '@/foundation/overlays/layers'
import type { AlertOptions } from '@/foundation/services'
import { backKey } from '@/platform/backKey'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { WrapperContainerBase } from '../containers/WrapperContainerBase'
import { WithCustomer } from '../gallery/WithCustomer'
import { BaseModal } from './BaseModal'
import { BlockUI } from './BlockUI'
import { CustomAlert } from './CustomAlert'
import { MyAlert } from './MyAlert'
import { PopupCancelSaleOrder } from './PopupCancelSaleOrder'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
const buttons = () => screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))
const pressBack = () => act(() => window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' })))

test.each<[AlertOptions, string[]]>([
  [{}, ['Đóng', 'Bỏ qua', 'OK']],
  [{ onlyConfirm: true, onlyCancel: true }, ['Đóng', 'Bỏ qua', 'OK']],
  [{ onlyConfirm: true, confirmText: 'Xem' }, ['Đóng', 'Xem']],
  [{ onlyCancel: true, showButtonClose: false }, ['Bỏ qua']],
  [JSON.parse('{ "title": null, "confirmText": null, "cancelText": null }'), ['Đóng', 'Bỏ qua', 'OK']],
  [{ renderCustom: () => <Text>riêng</Text> }, ['Bỏ qua', 'OK']],
])('an alert with %j has the buttons %j', (options, expected) => {
  render(<CustomAlert show {...options} />)
  wait(200)
  expect(buttons()).toEqual(expected)
})

test('an alert draws its title, and a function in place of a message', () => {
  const { rerender } = render(<CustomAlert show message="Lời nhắn" />)
  wait(200)
  expect(screen.getByRole('dialog', { name: 'Thông báo' }).textContent).toContain('Thông báoLời nhắn')
  const own = () => <Text>Nội dung riêng</Text>
  for (const text of [{ message: own }, { message: 'Lời nhắn', customMessage: own }]) {
    rerender(<CustomAlert show title="" {...text} />)
    expect(screen.getByRole('dialog').textContent).toBe('Nội dung riêngBỏ quaOK')
  }
})

type OwnerProps = { closes?: boolean; onTap: () => void }

function Owner({ closes, onTap }: OwnerProps) {
  const [show, setShow] = useState(true)
  return (
    <CustomAlert
      show={show}
      closeOnTouchOutside={closes}
      onClosePressed={() => setShow(false)}
      onDismiss={() => setShow(false)}
      onOverlayPressed={onTap}
    />
  )
}

test('a tap outside closes an alert that allows it; its owner still hears of the tap when the alert has gone', () => {
  const tapped = jest.fn()
  const { rerender } = render(<Owner onTap={tapped} />)
  wait(200)
  fireEvent.click(screen.getByTestId('dialog-overlay'))
  wait(1000)
  expect(screen.getByRole('dialog')).toBeTruthy()

  rerender(<Owner closes onTap={tapped} />)
  fireEvent.click(screen.getByTestId('dialog-overlay'))
  fireEvent.click(screen.getByTestId('dialog-overlay'))
  wait(70)
  expect(screen.queryByRole('dialog')).toBeNull()
  wait(329)
  expect(tapped).not.toHaveBeenCalled()
  wait(71)
  expect(tapped).toHaveBeenCalledTimes(1)
})

test('the back key closes an alert that the customer can close, and no other', () => {
  const closed = jest.fn()
  const { rerender } = render(<Owner onTap={() => {}} />)
  wait(200)
  pressBack()
  expect(screen.queryByRole('dialog')).toBeNull()

  rerender(<MyAlert show closeOnTouchOutside={false} onDismiss={closed} />)
  wait(200)
  pressBack()
  wait(70)
  expect(closed).not.toHaveBeenCalled()
  rerender(<MyAlert show onDismiss={closed} />)
  pressBack()
  wait(70)
  expect(closed).toHaveBeenCalledTimes(1)
})

test('an alert keeps a password while it is typed and forgets it later; the reference of its owner keeps it', () => {
  const passwordRef = { current: '' }
  const alert = (show: boolean) => <MyAlert show={show} PasswordInput passwordRef={passwordRef} />
  const { rerender } = render(alert(true))
  wait(200)
  const field = () => screen.getByPlaceholderText<HTMLInputElement>('Nhập mật khẩu')
  fireEvent.change(field(), { target: { value: 'bí mật' } })
  wait(1000)
  expect(field().value).toBe('bí mật')
  rerender(alert(false))
  wait(100)
  rerender(alert(true))
  wait(0)
  expect(field().value).toBe('')
  expect(passwordRef.current).toBe('bí mật')
})

test('the back key reaches the newest panel only, and none once all are closed', () => {
  const closed: string[] = []
  const panels = (open: string[]) => (
    <>
      <LayerHost />
      {['first', 'second'].map((name) => (
        <BaseModal key={name} isVisible={open.includes(name)} onBackButtonPress={() => closed.push(name)}>
          <Text>{name}</Text>
        </BaseModal>
      ))}
    </>
  )
  const { rerender } = render(panels(['second']))
  rerender(panels(['first', 'second']))
  expect(screen.getAllByRole('dialog').map((panel) => panel.textContent)).toEqual(['second', 'first'])
  pressBack()
  rerender(panels(['second']))
  pressBack()
  rerender(panels([]))
  pressBack()
  expect(closed).toEqual(['first', 'second'])
  wait(1000)
  expect(screen.queryByRole('dialog')).toBeNull()
})

function Screen({ onBack }: { onBack: () => boolean }) {
  useEffect(() => backKey.subscribe(onBack), [onBack])
  return null
}

test('a panel that answers the back key does so before the screen that is drawn in it', () => {
  const inside = jest.fn(() => true)
  const close = jest.fn()
  render(
    <>
      <LayerHost />
      <BaseModal isVisible onBackButtonPress={close}>
        <Screen onBack={inside} />
      </BaseModal>
    </>,
  )
  pressBack()
  expect([close.mock.calls.length, inside.mock.calls.length]).toEqual([1, 0])
})

test('after a return to a screen, the back key closes the panel above it before it leaves the screen', () => {
  const navigation = fakeNavigation()
  const close = jest.fn()
  render(
    <NavigationContext.Provider value={navigation as never}>
      <LayerHost />
      <WrapperContainerBase navigation={navigation} />
      <BaseModal isVisible onBackButtonPress={close} />
    </NavigationContext.Provider>,
  )
  act(() => navigation.emit('blur'))
  pressBack()
  expect(close).not.toHaveBeenCalled()
  act(() => navigation.emit('focus'))
  pressBack()
  expect([close.mock.calls.length, navigation.goBack.mock.calls.length]).toEqual([1, 0])
})

test('a shown loader takes the back key before a screen, a hidden one only what the screen leaves', () => {
  const below = jest.fn(() => true)
  const release = backKey.subscribe(below)
  const goBack = jest.fn(() => true)
  const app = (show: boolean) => (
    <>
      <Screen onBack={goBack} />
      <BlockUI show={show} />
    </>
  )
  const { rerender } = render(app(false))
  pressBack()
  expect(goBack).toHaveBeenCalledTimes(1)
  rerender(app(true))
  pressBack()
  rerender(app(false))
  wait(70)
  expect(goBack).toHaveBeenCalledTimes(1)
  pressBack()
  expect(goBack).toHaveBeenCalledTimes(2)
  goBack.mockReturnValue(false)
  pressBack()
  expect(below).not.toHaveBeenCalled()
  release()
})

test.each([{ isVisible: true }, { visible: true }])('a panel opens by %j', (props) => {
  render(<BaseModal {...props} label="Quà" />)
  expect(screen.getByRole('dialog', { name: 'Quà' })).toBeTruthy()
})

test('with any value of `hideButtonClose` a press above a result closes it; without a handler there is no button', () => {
  const close = jest.fn()
  const { rerender } = render(
    <PopupResult isVisible title="Xong" touchHideModal={close} hideButtonClose={false} />,
  )
  fireEvent.click(screen.getByRole('button', { name: 'Đóng' }))
  expect(close).toHaveBeenCalledTimes(1)
  rerender(<PopupResult isVisible title="Xong" />)
  expect(screen.queryByRole('button')).toBeNull()
})

test('who cancels a visit writes a reason when there are none to choose from', () => {
  const onSend = jest.fn()
  render(<PopupCancelSaleOrder isVisible reasons={[]} touchHideModal={() => {}} onSend={onSend} />, {
    wrapper: WithCustomer,
  })
  // An empty group would pull the field up, where its upper edge is cut off.
  expect(screen.queryByRole('radiogroup')).toBeNull()
  const send = () => fireEvent.click(screen.getByRole('button', { name: 'GỬI' }))
  send()
  expect(onSend).not.toHaveBeenCalled()
  fireEvent.change(screen.getByRole('textbox', { name: 'Lý do khác' }), { target: { value: 'Bận' } })
  send()
  expect(onSend).toHaveBeenCalledWith('Bận')
})
