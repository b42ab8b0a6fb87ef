import { photos } from '@/platform/photos'
import { isImage, pickMultiple, pickSingle, pickSingleWithCamera, recordVideoLimitTime } from './pickers'

const photo = { path: '/tmp/a.jpg', mime: 'image/jpeg', size: 9, width: 4, height: 3 }
const film = { path: 'blob:film', mime: 'VIDEO/MP4', size: 99, width: 8, height: 6 }

test('a single pick gives one picture, and nothing for a video', async () => {
  const pick = jest.spyOn(photos, 'pick').mockResolvedValue([photo])
  const picked = {
    uri: 'file:///tmp/a.jpg',
    path: 'file:///tmp/a.jpg',
    width: 4,
    height: 3,
    mime: 'image/jpeg',
  }
  expect(await pickSingle({ multiple: true })).toEqual([picked])
  expect(pick).toHaveBeenCalledWith(
    expect.objectContaining({ multiple: false, maxWidth: 1000, asJpeg: true }),
  )
  pick.mockResolvedValue([film])
  expect(await pickSingle()).toBeUndefined()
  jest.spyOn(photos, 'openCamera').mockResolvedValue([film])
  expect(await pickSingleWithCamera({ mediaType: 'video' })).toBeUndefined()
  expect(await recordVideoLimitTime()).toMatchObject([{ path: 'blob:film' }])
})

test('several files keep their order and sizes; options of the caller win, but not over "several"', async () => {
  const pick = jest.spyOn(photos, 'pick').mockResolvedValue([film, photo])
  const picked = await pickMultiple({ multiple: false, videoPreset: 'HighestQuality' })
  expect(picked?.map(({ size }) => size)).toEqual([99, 9])
  expect(pick).toHaveBeenCalledWith(
    expect.objectContaining({ multiple: true, videoPreset: 'HighestQuality' }),
  )
  pick.mockResolvedValue([])
  expect(await pickMultiple()).toBeUndefined()
  const cancelled = new Error('cancelled')
  pick.mockRejectedValue(cancelled)
  await expect(pickMultiple()).rejects.toBe(cancelled)
})

test('what has no type counts as a picture', () => {
  expect([{}, { mime: null }, { mime: 'VIDEO/MP4' }].map(isImage)).toEqual([true, true, false])
})
