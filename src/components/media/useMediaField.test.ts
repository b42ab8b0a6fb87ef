import { act, renderHook } from '@testing-library/react'
import { permission } from '@/device/permission'
import { provideServices } from '@/foundation/services'
import { permissions } from '@/platform/permissions'
import { photos } from '@/platform/photos'
import type { PickedMedia } from '@/platform/photos/types'
import { useMediaField } from './useMediaField'

const alert = jest.fn()
let lastPath = 0
const file = (mime: string, size: number): PickedMedia => {
  lastPath += 1
  return { path: `blob:${lastPath}`, mime, size }
}
const images = (count: number) => Array.from({ length: count }, () => file('image/jpeg', 9))
const film = (size = 100_000_000) => file('video/mp4', size)

const open = (photos = 5, films = 1) => renderHook(() => useMediaField({ photos, films })).result
type Field = ReturnType<typeof open>

async function pick(field: Field, picked: PickedMedia[]): Promise<void> {
  jest.spyOn(photos, 'pick').mockResolvedValue(picked)
  await act(() => field.current.field.onPick())
}
const told = () => alert.mock.calls.map(([{ message }]) => message)

beforeEach(() => provideServices({ alert }))

test.each([
  [5, 1, [...images(5), film()], []],
  [5, 1, images(6), ['Tối đa 5 ảnh, 1 video']],
  [5, 1, [film(), film()], ['Tối đa 5 ảnh, 1 video']],
  [5, 1, [...images(1), film(100_000_001)], ['Video đã vượt quá giới hạn 100MB']],
  [3, 0, images(4), ['Tối đa 3 ảnh']],
  [3, 0, [film()], ['Tối đa 3 ảnh']],
  [5, 1, [film(), file('video/quicktime', 100_000_001)], []],
])(
  'a form for %i photos and %i films takes all of a pick or none (%#)',
  async (most, films, picked, texts) => {
    const field = open(most, films)
    await pick(field, picked)
    expect(told()).toEqual(texts)
    expect(field.current.files).toHaveLength(texts.length > 0 ? 0 : picked.length)
  },
)

test('what is there already counts, and stays when more are refused or the customer cancels', async () => {
  const field = open()
  await pick(field, images(3))
  const paths = field.current.files.map(({ path }) => path)
  await pick(field, images(3))
  expect(told()).toEqual(['Tối đa 5 ảnh, 1 video'])
  jest.spyOn(photos, 'openCamera').mockRejectedValue(new Error('cancelled'))
  await act(() => field.current.field.onTake())
  expect(field.current.files.map(({ path }) => path)).toEqual(paths)

  act(() => field.current.field.onRemove({ path: paths[1] }))
  await pick(field, [film()])
  expect(field.current.files.map(({ path }) => path)).toEqual([paths[0], paths[2], `blob:${lastPath}`])
  act(() => field.current.clear())
  expect(field.current.files).toEqual([])
})

test('a photo that is removed while another is being read stays away', async () => {
  const field = open()
  const [first, second] = images(2)
  await pick(field, [first])
  let finish = (_: PickedMedia[]) => {}
  jest.spyOn(photos, 'openCamera').mockReturnValue(new Promise((resolve) => (finish = resolve)))
  const taking = field.current.field.onTake()
  act(() => field.current.field.onRemove(first))
  await act(async () => {
    finish([second])
    await taking
  })
  expect(field.current.files.map(({ path }) => path)).toEqual([second.path])
})

test('each button asks for its own permission, and a refusal leads to the settings', async () => {
  jest.replaceProperty(photos, 'canList', true)
  const camera = jest.spyOn(permission, 'checkPerCamera').mockRejectedValue('blocked')
  const gallery = jest.spyOn(permission, 'checkPermissionGallery').mockRejectedValue('limited')
  const microphone = jest.spyOn(permission, 'checkPermissionRecord')
  const settings = jest.spyOn(permissions, 'openSettings').mockResolvedValue(true)
  const field = open()
  await pick(field, images(1))
  expect([field.current.files.length, camera.mock.calls.length]).toEqual([1, 0])

  const openCamera = jest.spyOn(photos, 'openCamera')
  await act(() => field.current.field.onTake())
  expect([openCamera, gallery, microphone].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 0])
  expect(told()).toEqual(['Vui lòng vào cài đặt cấp quyền camera và quyền sử dụng micro.'])
  alert.mock.lastCall[0].onConfirmPressed()
  expect(settings).toHaveBeenCalledTimes(1)
})
