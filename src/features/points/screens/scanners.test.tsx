import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentType } from 'react'
import { permission } from '@/device/permission'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { openTestApp } from '@/testing/testApp'
import { CameraScanBarCode } from './CameraScanBarCode'
import { QuickCameraScanBarCode } from './QuickCameraScanBarCode'

// A press on the camera's picture stands for a QR code in front of it.
jest.mock('@/platform/camera', () => ({
  CodeScanner: ({ onRead }: { onRead: (text: string) => void }) => (
    <button type="button" aria-label="camera" onClick={() => onRead('qr text')} />
  ),
}))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})

async function open(Screen: ComponentType<never>, props: object = {}) {
  const navigation = fakeNavigation()
  const Opened = Screen as ComponentType<Record<string, unknown>>
  render(<Opened navigation={navigation} {...props} />)
  await act(async () => {})
  return navigation
}
const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name })))

test('the sixth digit of an invoice code closes the screen; what is typed or read after it is dropped', async () => {
  jest.spyOn(permission, 'checkPerCamera').mockResolvedValue('granted')
  const hear = jest.fn()
  ActionStoreEmitter.on('CODE_QUICK_POINT', hear)
  const navigation = await open(QuickCameraScanBarCode)
  const field = screen.getByRole('textbox')
  fireEvent.change(field, { target: { value: '12345' } })
  expect(hear).not.toHaveBeenCalled()
  fireEvent.change(field, { target: { value: '123456' } })
  fireEvent.change(field, { target: { value: '654321' } })
  expect(hear.mock.calls).toEqual([[{ isScanBarcode: false, code: '123456' }]])
  expect(navigation.goBack).toHaveBeenCalledTimes(1)
})

test('each way out of the question for the camera leaves the screen', async () => {
  jest.spyOn(permission, 'checkPerCamera').mockRejectedValue('blocked')
  const navigation = await open(QuickCameraScanBarCode)
  const [{ message, onClosePressed, onCancelPressed }] = app.alert.mock.calls[0]
  expect(message).toBe('Vui lòng vào cài đặt cấp quyền camera')
  onClosePressed()
  onCancelPressed()
  expect(navigation.goBack).toHaveBeenCalledTimes(2)
})

test('only the first code that is read goes to the caller', async () => {
  jest.spyOn(permission, 'checkAndRequestCamera').mockResolvedValue({ camera: 'granted' })
  const onDimiss = jest.fn()
  await open(CameraScanBarCode, { onDimiss })
  await press('camera')
  await press('camera')
  expect(onDimiss.mock.calls).toEqual([['qr text']])
})
