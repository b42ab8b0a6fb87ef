import { configureStore } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { OBJECT_ITEM_CHAT } from '@/components/chatInput/sentItem'
import * as actionMedia from '@/device/media/actionMedia'
import { type MediaItem, mediaReducer } from '@/device/media/state/mediaReducer'
import { provideServices } from '@/foundation/services'
import { networkReducer } from '@/foundation/store/networkReducer'
import { missingIn, nameAll, toggleImage } from './album'
import { ChatItemBase } from './ChatItemBase'
import { GalleryCameraInput } from './GalleryCameraInput'

const image = (uri: string) => ({ uri, width: 1, height: 1 })

test('fifteen photos of one message have fifteen names, and one that goes leaves no gap', () => {
  const chosen = nameAll(Array.from({ length: 15 }, (_, index) => image(`${index}`)))
  expect(new Set(chosen.map(({ filename }) => filename)).size).toBe(15)
  const rest = toggleImage(chosen, image('3'), 'image')
  expect(rest.map(({ index }) => index)).toEqual(rest.map((_, index) => index))
  expect(toggleImage(rest, image('3'), 'image').at(-1)).toMatchObject({ uri: '3', index: 14, type: 'image' })
})

const TEXT = 'Vui lòng nhập nội dung'
const PICTURE = 'Vui lòng chọn hình ảnh để gửi'
test.each([
  ['', 2, 2, false, false, TEXT],
  [' ', 0, 0, false, false, undefined],
  ['', 0, 0, true, true, TEXT],
  ['', 1, 0, true, true, PICTURE],
  ['', 1, 0, false, true, undefined],
  ['a', 0, 0, true, true, undefined],
])(
  'the text %j with %i media, %i of the album (open: %s), media or text only: %s',
  (text, mediaCount, albumCount, isAlbumOpen, isEither, missing) => {
    expect(missingIn({ text, mediaCount, albumCount, isAlbumOpen, isEither })).toBe(missing)
  },
)

function open(props: object) {
  const userReducer = () => ({ userInfo: { gender: 1, fullName: 'Nguyễn An' } })
  const store = configureStore({
    reducer: { mediaReducer, networkReducer, userReducer },
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  })
  const alert = jest.fn()
  provideServices({ alert })
  const given = { backAction: jest.fn(), hideIntroUse: jest.fn(), sentCommentGuarantee: jest.fn() }
  const navigation = {
    navigate: jest.fn(),
    goBack: jest.fn(),
    addListener: () => () => {},
    isFocused: () => true,
  }
  render(
    <Provider store={store}>
      <GalleryCameraInput placeholder="nhập" {...given} navigation={navigation} {...props} />
    </Provider>,
  )
  return { ...given, alert, store }
}

const photo: MediaItem = {
  index: 1,
  path: 'p',
  uri: 'p',
  thumnail: 'p',
  filename: 'p.jpg',
  type: 'image/jpeg',
}
const film: MediaItem = { index: 0, path: 'f', thumnail: 'f', filename: 'f.mp4', type: 'video/mp4' }
const send = () => fireEvent.click(screen.getByText('Gửi'))

test('a text goes with what the camera took, the film first, and the bar is empty again', async () => {
  const { store, sentCommentGuarantee, alert } = open({})
  send()
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ message: TEXT }))
  const field = screen.getByRole('textbox') as HTMLTextAreaElement
  fireEvent.change(field, { target: { value: ' ' } })
  act(() => {
    store.dispatch(actionMedia.sv_media_img([photo]))
    store.dispatch(actionMedia.sv_media_video([film]))
  })
  // The button passes over a second press that follows at once.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)))
  send()
  const [[item]] = sentCommentGuarantee.mock.calls
  expect(item).toMatchObject({ id: 0, _status: 0, _data: { content: ' ', medias: [film, photo] } })
  expect(field.value).toBe('')
  expect(store.getState().mediaReducer).toMatchObject({ lsImage: [], lsVideo: [] })
})

test('without a network nothing is sent, and the text stays', () => {
  const { store, sentCommentGuarantee } = open({ checkNetWork: true })
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Xin chào' } })
  act(() => {
    store.dispatch({ type: 'NETWORK_CHANGE', stateNetwork: { isConnected: false } })
  })
  send()
  expect(sentCommentGuarantee).not.toHaveBeenCalled()
  expect((screen.getByRole('textbox') as HTMLTextAreaElement).value).toBe('Xin chào')
})

test.each([
  [1, new Date(2026, 11, 21, 9, 5).getTime(), 'Đã tiếp nhận · Ngày 21/12/2026 lúc 09h05'],
  [5, '', ''],
])('the foot of a message with status %i', (_status, time, foot) => {
  const _data = { ...OBJECT_ITEM_CHAT._data, time }
  const { container } = render(<ChatItemBase data={{ ...OBJECT_ITEM_CHAT, _status, _data }} />)
  expect(container.textContent).toBe(foot)
})
