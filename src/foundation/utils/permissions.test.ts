import { fireEvent, screen } from '@testing-library/react'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'
import type { PermissionName, PermissionStatus } from '@/platform/permissions/types'
import { systemAlert } from '@/platform/systemAlert'
import { checkPermission, multiCheckPermissionImage, showAlertNotifi } from './permissions'

/** What the phone knows now, and what the customer answers when asked. */
function phone(
  known: Partial<Record<PermissionName, PermissionStatus>>,
  answer: PermissionStatus = 'denied',
) {
  const all = (names: readonly PermissionName[], read: (name: PermissionName) => PermissionStatus) =>
    Object.fromEntries(names.map((name) => [name, read(name)])) as Record<PermissionName, PermissionStatus>
  const status = (name: PermissionName) => known[name] ?? 'granted'
  jest.spyOn(permissions, 'check').mockImplementation(async (name) => status(name))
  jest.spyOn(permissions, 'request').mockResolvedValue(answer)
  jest.spyOn(permissions, 'checkMultiple').mockImplementation(async (names) => all(names, status))
  return jest
    .spyOn(permissions, 'requestMultiple')
    .mockImplementation(async (names) => all(names, () => answer))
}

const settle = () => new Promise((resolve) => setTimeout(resolve))

let alert: jest.SpyInstance
beforeEach(() => {
  alert = jest.spyOn(systemAlert, 'alert').mockImplementation(() => {})
})

test.each<[known: PermissionStatus, answer: PermissionStatus, runs: number, message: string]>([
  ['granted', 'denied', 1, ''],
  ['denied', 'granted', 1, ''],
  ['denied', 'denied', 0, 'Không thể thực hiện được chức năng vì không được cấp quyền'],
  ['blocked', 'granted', 0, 'Vui lòng vào cài đặt cấp quyền ứng dụng để tiếp tục'],
  ['unavailable', 'granted', 0, 'Không thể chụp ảnh vì thiết bị không hỗ trợ'],
  ['limited', 'granted', 0, ''],
])('a camera permission that is %s and answered %s', async (known, answer, runs, message) => {
  phone({ camera: known }, answer)
  const take = jest.fn()
  checkPermission(take, 'camera')
  await settle()
  expect(take).toHaveBeenCalledTimes(runs)
  expect(alert.mock.calls.map(([title, text]) => [title, text])).toEqual(
    message ? [['Thông báo', message]] : [],
  )
})

test('a look-up that fails points to the settings', async () => {
  jest.spyOn(permissions, 'check').mockRejectedValue(new Error())
  checkPermission(undefined, 'camera')
  await settle()
  expect(alert.mock.calls[0][1]).toBe('Vui lòng vào cài đặt cấp quyền ứng dụng để tiếp tục')
})

test('an alert without buttons of its own can be closed all the same', () => {
  alert.mockRestore()
  showAlertNotifi('Xin chào')
  fireEvent.click(screen.getByRole('button'))
  expect(screen.queryByRole('alertdialog')).toBeNull()
})

describe('taking photos', () => {
  test('asks only for what is not decided', async () => {
    const request = phone({ camera: 'denied' }, 'granted')
    await multiCheckPermissionImage()
    expect(request).toHaveBeenCalledWith(['camera'])
  })

  test('fails with what is missing', async () => {
    phone({ camera: 'denied' }, 'blocked')
    await expect(multiCheckPermissionImage()).rejects.toEqual(['camera'])
    const request = phone({ photos: 'blocked', camera: 'denied' }, 'denied')
    await expect(multiCheckPermissionImage()).rejects.toEqual(['photos'])
    expect(request).toHaveBeenCalledWith(['camera'])
  })

  test.each([
    [29, ['photos', 'camera', 'writeStorage']],
    [33, ['photos', 'camera']],
  ])('on Android level %d needs %j', async (apiLevel, names) => {
    phone({})
    const os = jest.replaceProperty(deviceInfo, 'os', 'android')
    const level = jest.replaceProperty(deviceInfo, 'apiLevel', apiLevel)
    await multiCheckPermissionImage()
    expect(permissions.checkMultiple).toHaveBeenCalledWith(names)
    os.restore()
    level.restore()
  })
})
