import { act, fireEvent, render, screen } from '@testing-library/react'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { setItem } from '@/foundation/storage/items'
import { appState } from '@/platform/appState'
import { settings } from '@/platform/settings'
import { FlatListMediaV2 } from './FlatListMediaV2'
import { ListMediaOnline } from './ListMediaOnline'
import { ImagesViewer, MediasViewerOnline, VideoViewer, ViewerMedias } from './viewers'

const mockStill = jest.fn(async (_uri: string, _options: object) => 'blob:still')
jest.mock('@/platform/video', () => ({
  VideoPlayer: ({ uri }: { uri: string }) => <i data-testid="player">{uri}</i>,
  makeStill: (uri: string, options: object) => mockStill(uri, options),
}))

const wait = (ms = 0) => act(() => new Promise((resolve) => setTimeout(resolve, ms)))
const playing = () => screen.queryAllByTestId('player').map(({ textContent }) => textContent)
const pictures = () =>
  [...document.querySelectorAll('[role=dialog] img')].map((image) => image.getAttribute('src'))

const film = `${settings.HOST}media-service/api/media/file/b.mp4`
const media = ['https://x.test/a.jpg', film, 'https://x.test/c.jpg'].map((image) => ({ image }))

test('films come first in the grid with a picture of their own, and the pressed one opens', async () => {
  setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  render(<ListMediaOnline listMedia={media} />)
  await wait()
  expect(mockStill).toHaveBeenCalledWith(`${film}?thumb=true&token=YWJj`, { time: 10_000 })
  const labels = screen.getAllByLabelText(/^Xem/).map((tile) => tile.getAttribute('aria-label'))
  expect(labels).toEqual(['Xem video', 'Xem ảnh', 'Xem ảnh'])
  fireEvent.click(screen.getAllByLabelText('Xem ảnh')[0])
  await wait(100)
  expect(screen.getByLabelText('2/3')).toBeTruthy()
  expect(pictures()).toEqual(['https://x.test/a.jpg', 'https://x.test/c.jpg'])
  expect(playing()).toEqual([])
})

test('one film plays at a time, with the token of the customer, and only while the app is in front', async () => {
  setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  let tell = () => {}
  jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    tell = () => listener('background')
    return () => {}
  })
  const current = jest.spyOn(appState, 'current').mockReturnValue('active')
  render(<MediasViewerOnline visible imageUrls={[...media, { image: film }]} selectedMediaItem={film} />)
  await wait()
  expect(playing()).toEqual([`${film}?thumb=true&token=YWJj`])
  current.mockReturnValue('background')
  act(() => tell())
  expect(playing()).toEqual([])
})

test('a link that no medium has opens the first; one film has no counter', async () => {
  const { unmount } = render(<MediasViewerOnline visible imageUrls={media} selectedMediaItem="gone" />)
  expect(screen.getByLabelText('1/3')).toBeTruthy()
  unmount()
  const { rerender } = render(<VideoViewer uri="" />)
  rerender(<VideoViewer visible uri="blob:own" />)
  await wait()
  expect(playing()).toEqual(['blob:own'])
  expect(screen.queryByLabelText('1/1')).toBeNull()
})

test.each([ViewerMedias, ImagesViewer])('a hidden viewer can do without its pictures', (Viewer) => {
  const { rerender } = render(<Viewer visible={false} />)
  // A server's empty list.
  rerender(<Viewer visible={false} medias={null} imageUrls={null} />)
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('a file of a form can be seen large and taken out', async () => {
  const files = [
    { path: 'blob:a', uri: 'blob:a', mime: 'image/jpeg' },
    { path: 'blob:b', uri: 'blob:b', mime: 'video/quicktime' },
  ]
  const remove = jest.fn()
  const { rerender } = render(<FlatListMediaV2 lsMedia={files} removeMediaImage={remove} />)
  await wait()
  expect(mockStill).toHaveBeenCalledWith('blob:b', { time: 10_000 })
  fireEvent.click(screen.getByLabelText('Xoá video'))
  expect(remove).toHaveBeenCalledWith(files[1])
  fireEvent.click(screen.getByLabelText('Xem video'))
  await wait(100)
  expect(screen.getByLabelText('2/2')).toBeTruthy()
  expect(playing()).toEqual(['blob:b'])
  rerender(<FlatListMediaV2 lsMedia={files} hiddenDeleteButton />)
  expect(screen.queryByLabelText('Xoá video')).toBeNull()
})
