import { overlays } from '@/foundation/overlays/store'
import { provideServices } from '@/foundation/services'
import { permissions } from '@/platform/permissions'
import type { PermissionStatus } from '@/platform/permissions/types'
import { photos } from '@/platform/photos'
import { downloadBase64Image } from './savePicture'

describe('saving a picture', () => {
  const alert = jest.fn()
  let save: jest.SpyInstance

  beforeEach(() => {
    alert.mockReset()
    overlays.reset()
    provideServices({ alert })
    jest.spyOn(photos, 'resize').mockImplementation(async ({ uri, width, height }) => {
      return { path: uri, uri, width, height }
    })
    save = jest.spyOn(photos, 'save').mockResolvedValue('saved')
  })

  const answer = (status: PermissionStatus) =>
    jest.spyOn(permissions, 'request').mockImplementation(async () => status)

  test('tells of success for a second', async () => {
    answer('granted')
    await downloadBase64Image('QUJD')
    expect(save).toHaveBeenCalledWith('data:image/png;base64,QUJD')
    expect(overlays.get().toast).toMatchObject({ text1: 'Tải thành công', visibilityTime: 1000 })
  })

  test.each<PermissionStatus>(['blocked', 'limited'])(
    'with a permission that is %s points to the settings and tries all the same',
    async (status) => {
      answer(status)
      save.mockRejectedValue(new Error('not allowed'))
      await downloadBase64Image('QUJD')
      expect(alert).toHaveBeenCalledWith(
        expect.objectContaining({ message: 'Vui lòng vào cài đặt cấp quyền thư viện ảnh' }),
      )
      expect(save).toHaveBeenCalled()
      expect(overlays.get().toast).toBeUndefined()
    },
  )

  test('does nothing without a picture', async () => {
    const request = answer('granted')
    await downloadBase64Image('')
    expect(request).not.toHaveBeenCalled()
    expect(save).not.toHaveBeenCalled()
  })
})
