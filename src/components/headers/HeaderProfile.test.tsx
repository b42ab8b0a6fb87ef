import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { permission } from '@/device/permission'
import { type AlertOptions, provideServices } from '@/foundation/services'
import { photos } from '@/platform/photos'
import { HeaderProfile } from './HeaderProfile'

const alert = jest.fn<void, [AlertOptions?]>()
const upload = jest.fn()
const photo = { path: 'file:///me.jpg', width: 9, height: 9, mime: 'image/jpeg', size: 1 }

async function pressAvatar(): Promise<AlertOptions> {
  const userInfo = { fullName: 'Nguyễn Hoàng Phương Quỳnh', gender: 0, avatar: '' }
  const store = {
    getState: () => ({ userReducer: { userInfo } }),
    subscribe: () => () => {},
    dispatch: jest.fn(),
  }
  provideServices({ alert, store: store as never })
  render(
    <Provider store={store as never}>
      <HeaderProfile detail actionUploadImage={upload} />
    </Provider>,
  )
  fireEvent.click(screen.getByLabelText('Đổi ảnh đại diện'))
  await waitFor(() => expect(alert).toHaveBeenCalled())
  return alert.mock.lastCall?.[0] ?? {}
}

test('the picture is taken with the front camera, or chosen among the photos', async () => {
  const take = jest.spyOn(photos, 'openCamera').mockResolvedValue([photo])
  const choose = jest.spyOn(photos, 'pick').mockRejectedValue('cancelled')
  const { message, onCancelPressed, onConfirmPressed } = await pressAvatar()
  expect(message).toContain('Nguyễn Hoàng Phương Quỳnh muốn "Chụp ảnh/Tải ảnh lên". Vui lòng chọn bên dưới.')

  await onConfirmPressed?.()
  expect(choose).toHaveBeenCalledWith(expect.objectContaining({ mediaType: 'photo' }))
  expect(upload).not.toHaveBeenCalled()
  await onCancelPressed?.()
  expect(take).toHaveBeenCalledWith(expect.objectContaining({ frontCamera: true }))
  expect(upload.mock.calls).toMatchObject([[[{ uri: photo.path }]]])
})

test('who refuses the camera on a phone is shown the way to the settings', async () => {
  jest.replaceProperty(photos, 'canList', true)
  jest.spyOn(permission, 'checkPerCamera').mockRejectedValue('blocked')
  const { message, confirmText } = await pressAvatar()
  expect([message, confirmText]).toEqual([
    'Vui lòng vào cài đặt cấp quyền sử dụng máy ảnh và quyền truy cập thư viện ảnh',
    undefined,
  ])
})
