import { configureStore } from '@reduxjs/toolkit'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem, setItem } from '@/foundation/storage/items'
import { files } from '@/platform/files'
import { photos } from '@/platform/photos'
import * as actionMedia from './actionMedia'
import { type MediaItem, mediaReducer } from './state/mediaReducer'

const { THUMNAILS } = CONST_STORAGE

const openStore = () => {
  const store = configureStore({ reducer: { mediaReducer } })
  return { dispatch: store.dispatch, state: () => store.getState().mediaReducer }
}

const photo = (path: string): MediaItem => ({
  index: 1,
  path,
  uri: path,
  thumnail: path,
  filename: 'a.jpg',
  type: 'image/jpeg',
})

const library = (count: number) => {
  const items = Array.from({ length: count }, (_, index) => ({
    id: `${index}`,
    uri: `file:///${index}.jpg`,
    mediaType: 'photo' as const,
    filename: '',
    width: 1,
    height: 1,
    duration: 0,
  }))
  return jest.spyOn(photos, 'list').mockResolvedValue({ items, end: '', hasMore: false })
}

test('removing a photo deletes its file, and all entries with the same path', () => {
  const remove = jest.spyOn(files, 'delete').mockRejectedValue(new Error('no such file'))
  const { dispatch, state } = openStore()
  dispatch(actionMedia.sv_media_img([photo('a'), photo('b'), photo('a')]))
  dispatch(actionMedia.sv_media_video([{ ...photo('film'), type: 'video/mp4' }]))
  dispatch(actionMedia.remove_Media_Image({ path: 'a' }))
  dispatch(actionMedia.remove_Media_Image({ path: 'unknown' }))
  expect(state().lsImage).toEqual([photo('b')])
  expect(state().lsVideo).toHaveLength(1)
  expect(remove.mock.calls).toEqual([['a'], ['unknown']])
})

test.each([
  [31, 11, [10, 11]],
  [48, 16, [10, 15, 16]],
  [42, 14, [10, 14]],
  [0, 0, [0]],
])('%i photos make %i rows, of which some more appear at a time', async (count, rows, shown) => {
  library(count)
  const { dispatch, state } = openStore()
  await dispatch(actionMedia.createThumnailImage())
  for (const expected of shown) {
    expect(state().lsThumnail.lsImgs).toHaveLength(expected)
    dispatch(actionMedia.loadMoreThumnail())
  }
  expect(state().lsThumnail.total).toHaveLength(rows)
  dispatch(actionMedia.reset_media_all())
  expect(state().lsThumnail.total).toHaveLength(rows)
})

test('small copies are remembered for as long as their files exist', async () => {
  library(2)
  jest.spyOn(files, 'exists').mockImplementation(async (path) => path !== 'gone.jpg')
  const { dispatch, state } = openStore()
  await dispatch(actionMedia.createThumnailImage())
  dispatch(actionMedia.saveThumnail({ uri: 'file:///0.jpg', thumnail: 'gone.jpg' }))
  dispatch(actionMedia.saveThumnail({ uri: 'file:///1.jpg', thumnail: 'small.jpg' }))
  dispatch(actionMedia.saveThumnail({ uri: 'file:///9.jpg', thumnail: 'stranger.jpg' }))
  await dispatch(actionMedia.createThumnailImage())
  const [row] = state().lsThumnail.lsImgs
  expect(row.map(({ node }) => node.thumnail)).toEqual(['', 'small.jpg'])
  expect(JSON.parse(getItem(THUMNAILS) ?? '')).toEqual(row)

  await dispatch(actionMedia.refreshGalerry())
  expect(state().lsThumnail.total).toEqual([])
  await dispatch(actionMedia.getThumnailImage())
  expect(state().lsThumnail.lsImgs).toEqual([row])
})

test('a library that cannot be read leaves the pages as they are', async () => {
  setItem(THUMNAILS, '[]')
  const list = library(3)
  const { dispatch, state } = openStore()
  await dispatch(actionMedia.createThumnailImage())
  list.mockRejectedValue(new Error('no permission'))
  await dispatch(actionMedia.createThumnailImage())
  expect(state().lsThumnail.total).toHaveLength(1)
  await expect(dispatch(actionMedia.getThumnailGallery())).rejects.toThrow('no permission')
})
