import { act, fireEvent, render, screen } from '@testing-library/react'
import type * as pickers from '@/device/media/pickers'
import { permission } from '@/device/permission'
import { overlays } from '@/foundation/overlays/store'
import { provideServices } from '@/foundation/services'
import { permissions } from '@/platform/permissions'
import { photos } from '@/platform/photos'
import { RenderAttchment } from './RenderAttchment'

jest.mock('@/platform/video', () => ({ makeStill: async () => 'blob:still' }))

const files = (mime: string, count: number): pickers.PickedMedia[] =>
  Array.from({ length: count }, (_, index) => {
    const uri = `blob:${mime}${index}`
    return { uri, path: uri, width: 1, height: 1, mime }
  })
const five = files('image/jpeg', 5)

const showModal = jest.fn()
provideServices({ showModal })

const add = () => act(async () => void fireEvent.click(screen.getByText('Thêm ảnh/video')))

test.each([
  ['a film beside five photos', five, files('video/mp4', 1), true],
  ['a sixth photo', five, files('image/png', 1), false],
  ['two films', [], files('video/mp4', 2), false],
])('%s', async (_, listImage, picked, isTaken) => {
  jest.spyOn(photos, 'pick').mockResolvedValue(picked.map((file) => ({ ...file, size: 1 })))
  const setListImage = jest.fn()
  overlays.reset()
  render(<RenderAttchment listImage={listImage} setListImage={setListImage} />)
  await add()
  const text1 = 'Quá giới hạn. Chỉ chọn tối đa 1 video và 5 ảnh.'
  if (isTaken) expect(setListImage).toHaveBeenCalledWith([{ ...picked[0], size: 1 }, ...listImage])
  else expect(overlays.get().toast).toMatchObject({ type: 'error', text1, visibilityTime: 3000 })
  expect(setListImage).toHaveBeenCalledTimes(isTaken ? 1 : 0)
})

test('a refused permission is explained, and the settings are one press away', async () => {
  jest.spyOn(permission, 'checkPermissionGallery').mockRejectedValue('blocked')
  const openSettings = jest.spyOn(permissions, 'openSettings').mockResolvedValue(true)
  const pick = jest.spyOn(photos, 'pick')
  render(<RenderAttchment listImage={[]} setListImage={() => {}} />)
  await add()
  const [[{ content, onConfirm }]] = showModal.mock.calls
  expect(content).toBe('Vui lòng vào cài đặt cấp quyền truy cập thư viện ảnh.')
  onConfirm()
  expect(openSettings).toHaveBeenCalled()
  expect(pick).not.toHaveBeenCalled()
})
