import { deviceInfo } from '@/platform/deviceInfo'
import { files } from '@/platform/files'
import { photos } from '@/platform/photos'
import * as picture from './picture'

test.each([
  [4000, 3000, 2048, 1536],
  [1000, 3000, 682.67, 2048],
  [1000, 500, 1000, 500],
  [500, 500, 2048, 2048],
])('%d x %d is uploaded as %d x %d', (width, height, newWidth, newHeight) => {
  const record = { width, height }
  expect(picture.scaleImage(record)).toBe(record)
  expect(record.width).toBeCloseTo(newWidth, 1)
  expect(record.height).toBeCloseTo(newHeight, 1)
})

test('thumbnails are files, or the picture itself when none can be made', async () => {
  const resize = jest
    .spyOn(photos, 'resize')
    .mockResolvedValue({ path: '/tmp/a.jpg', uri: '', width: 1, height: 1 })
  expect(await picture._reSizeImage('blob:1')).toBe('/tmp/a.jpg')
  jest.replaceProperty(deviceInfo, 'os', 'android')
  expect(await picture._reSizeImage('blob:1')).toBe('file:///tmp/a.jpg')
  resize.mockRejectedValue(new Error('broken picture'))
  expect(await picture._reSizeImage('blob:1')).toBe('blob:1')
})

test('items of the photo library become files of their own', async () => {
  const copy = jest.spyOn(files, 'copyAsset').mockImplementation(async (_uri, to) => to)
  expect(await picture.getPathImageIOS('file:///a.jpg')).toBe('file:///a.jpg')
  expect(copy).not.toHaveBeenCalled()
  const [first, second] = [await picture.getPathImageIOS('ph://1'), await picture.getPathImageIOS('ph://2')]
  expect(first).toMatch(/\/[a-z\d]+\.jpg$/)
  expect(first).not.toBe(second)
})

test('media on Android', () => {
  jest.replaceProperty(deviceInfo, 'os', 'android')
  expect(picture.getPathMedia('https://x.example/a.jpg', '/tmp/a.jpg')).toBe('https://x.example/a.jpg')
  expect(picture.getPathMedia('content://a', '/tmp/a.jpg')).toBe('file:///tmp/a.jpg')
})

test('the identifier of a library item becomes an address', () => {
  expect(picture.convertLocalIdentifierToAssetLibrary('AB-1/L0/001', 'mov')).toBe(
    'assets-library://asset/asset.mov?id=AB-1&ext=mov',
  )
})
