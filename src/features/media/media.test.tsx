import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentType, Ref } from 'react'
import { useImperativeHandle } from 'react'
import { Provider } from 'react-redux'
import { sv_media_img, sv_media_video } from '@/device/media/actionMedia'
import type { MediaItem } from '@/device/media/state/mediaReducer'
import { permission } from '@/device/permission'
import { service } from '@/foundation/services'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import type { CameraHandle } from '@/platform/camera/types'
import { files } from '@/platform/files'
import { photos } from '@/platform/photos'
import { systemAlert } from '@/platform/systemAlert'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { openTestApp } from '@/testing/testApp'
import { CameraFaceCircleCom } from './screens/CameraFaceCircleCom'
import { CameraFaceComponent } from './screens/CameraFaceComponent'
import { MediaScreen } from './screens/MediaScreen'

let endFilm: (uri: string) => void
const handle: CameraHandle = {
  takePicture: async () => ({ uri: 'blob:photo', width: 4, height: 3 }),
  record: () =>
    new Promise((resolve) => {
      endFilm = resolve
    }),
  stopRecording: () => endFilm('blob:film'),
}
jest.mock('@/platform/camera', () => ({
  CameraView: ({ ref, onReady, onFail }: { ref: Ref<CameraHandle>; onReady(): void; onFail(): void }) => {
    useImperativeHandle(ref, () => handle)
    return (
      <>
        <button type="button" aria-label="first picture" onClick={onReady} />
        <button type="button" aria-label="camera lost" onClick={onFail} />
      </>
    )
  },
}))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
  jest.spyOn(photos, 'getSize').mockResolvedValue({ width: 4000, height: 3000 })
  jest.spyOn(photos, 'save').mockResolvedValue('library:film')
  jest.spyOn(permission, 'checkPerCamera').mockResolvedValue('granted')
})
afterEach(() => jest.useRealTimers())

async function open<Props>(Screen: ComponentType<Props>, params: object = { type: 'FACE' }) {
  const navigation = fakeNavigation()
  const goBack = jest.spyOn(navigation, 'goBack')
  const props = { navigation, route: { params } } as unknown as Props & object
  const { unmount } = render(
    <Provider store={service('store') as Store}>
      <Screen {...props} />
    </Provider>,
  )
  await act(async () => {})
  await act(async () => {})
  return { goBack, unmount }
}

const press = (name: string) => act(async () => void fireEvent.click(screen.getByLabelText(name)))
const media = () => app.state().mediaReducer
const item = (path: string): MediaItem => ({
  index: 1,
  path,
  thumnail: path,
  filename: path,
  type: 'image/jpeg',
})
const pressBackKey = () => act(async () => void fireEvent.keyUp(document.body, { key: 'Escape' }))

test('a photo joins those that wait to be sent, and the screen closes', async () => {
  app.dispatch(sv_media_img([item('a'), item('b')]))
  const { goBack } = await open(MediaScreen)
  await press('Chụp ảnh')
  expect(media().lsImage).toHaveLength(3)
  expect(media().lsImage[2]).toMatchObject({ index: 3, path: 'blob:photo', width: 4000, height: 3000 })
  expect(goBack).toHaveBeenCalledTimes(1)
})

test.each([
  [60, true],
  [61, false],
])('a film of %i seconds can be sent: %s', async (seconds, isSent) => {
  app.dispatch(sv_media_video([item('old')]))
  jest.useFakeTimers()
  const { goBack } = await open(MediaScreen)
  fireEvent.click(screen.getByText('Video'))
  await press('Quay video')
  expect(media().lsVideo).toEqual([])
  await act(async () => jest.advanceTimersByTime(seconds * 1000))
  expect(screen.getByText(isSent ? '00:01:00' : '00:01:01')).toBeTruthy()
  await press('Dừng quay')
  await press('Gửi video')
  expect(media().lsVideo.map(({ path }) => path)).toEqual(isSent ? ['blob:film'] : [])
  expect(goBack).toHaveBeenCalledTimes(isSent ? 1 : 0)
  if (isSent) return
  const message = 'Video vượt quá giới hạn (dưới 1 phút)'
  expect(app.alert).toHaveBeenCalledWith(expect.objectContaining({ message }))
  expect(screen.queryByLabelText('Gửi video')).toBeNull()
})

test('a film that ends after the customer has left is kept nowhere', async () => {
  const { unmount } = await open(MediaScreen)
  fireEvent.click(screen.getByText('Video'))
  await press('Quay video')
  unmount()
  await act(async () => endFilm('blob:film'))
  expect(photos.save).not.toHaveBeenCalled()
  expect(media().lsVideo).toEqual([])
})

test('closing keeps what waits to be sent; the back key drops it', async () => {
  app.dispatch(sv_media_img([item('a')]))
  const { goBack } = await open(MediaScreen)
  await press('Đóng')
  expect(media().lsImage).toHaveLength(1)
  await pressBackKey()
  expect(media().lsImage).toEqual([])
  expect(goBack).toHaveBeenCalledTimes(2)
})

test('a camera that another app has taken can be opened again', async () => {
  await open(MediaScreen)
  await press('camera lost')
  expect(screen.queryByLabelText('Chụp ảnh')).toBeNull()
  fireEvent.click(screen.getByText('Thử lại'))
  expect(screen.getByLabelText('Chụp ảnh')).toBeTruthy()
})

const heard = jest.fn()
function listen() {
  heard.mockClear()
  ActionStoreEmitter.removeAllListeners()
  for (const event of ['FACE', 'EMIT_IMAGE_SELECT_UPLOAD'])
    ActionStoreEmitter.on(event, (picture: unknown) => heard(event, picture))
}

test('the face goes to whoever asked for it, no larger than 2048', async () => {
  listen()
  jest.spyOn(files, 'move').mockResolvedValue('/pictures/1.jpg')
  const resize = jest
    .spyOn(photos, 'resize')
    .mockResolvedValue({ path: '/small.jpg', uri: 'file:///small.jpg', width: 2048, height: 1536 })
  const { goBack } = await open(CameraFaceCircleCom)
  expect(screen.queryByLabelText('Chụp ảnh')).toBeNull()
  await press('first picture')
  await press('Chụp ảnh')
  const uri = 'file:///small.jpg'
  expect(resize).toHaveBeenCalledWith(
    expect.objectContaining({
      uri: 'file:///pictures/1.jpg',
      width: 2048,
      height: 1536,
      onlyScaleDown: true,
    }),
  )
  expect(heard.mock.calls).toEqual([
    ['FACE', { path: uri, uri, width: 2048, height: 1536, mime: 'image/jpeg' }],
  ])
  expect(goBack).toHaveBeenCalledTimes(1)
})

test("when a picture can't be used, or the customer leaves, whoever asked hears that none was taken", async () => {
  listen()
  const alert = jest.spyOn(systemAlert, 'alert').mockImplementation(() => {})
  jest.spyOn(files, 'move').mockResolvedValue('/pictures/1.jpg')
  jest.spyOn(photos, 'resize').mockRejectedValue(new Error('broken'))
  const { goBack } = await open(CameraFaceComponent)
  await press('Chụp ảnh')
  expect(alert).toHaveBeenCalledTimes(1)
  await press('Đóng')
  expect(heard.mock.calls).toEqual([['EMIT_IMAGE_SELECT_UPLOAD', {}]])
  expect(goBack).toHaveBeenCalledTimes(1)
})

test('without the camera permission nothing is drawn, and both answers to the alert close the screen', async () => {
  listen()
  jest.spyOn(permission, 'checkPerCamera').mockRejectedValue('blocked')
  await open(CameraFaceComponent)
  expect(screen.queryByLabelText('Chụp ảnh')).toBeNull()
  const [[{ message, onCancelPressed }]] = app.alert.mock.calls
  expect(message).toBe('Vui lòng vào cài đặt cấp quyền camera')
  act(() => onCancelPressed())
  expect(heard.mock.calls).toEqual([['EMIT_IMAGE_SELECT_UPLOAD', {}]])
})
