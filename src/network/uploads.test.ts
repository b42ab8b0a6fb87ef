import { API_CONST } from '@/foundation/constants/api'
import { provideServices } from '@/foundation/services'
import { setAccessApp } from '@/foundation/storage/records'
import { http } from '@/platform/http'
import { _UploadFile } from './uploads'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const answer = (body: unknown, status = 200) =>
  jest.mocked(http).mockResolvedValue({ status, headers: {}, text: JSON.stringify(body) })

beforeEach(() => setAccessApp({ update: { access_token: 'token' } }))

test('sends all files in one form and gives their links in order, whatever the status', async () => {
  answer({ object: ['a.jpg', 'b.mp4'] }, 500)
  const items = [{ path: 'my%20photo' }, { path: 'film', mime: 'VIDEO/MP4' }]
  await expect(_UploadFile(Object.assign(items, { thumbSize: '120' }))).resolves.toEqual({
    images: [`${API_CONST.HOST_MEDIA_FILE}a.jpg`, `${API_CONST.HOST_MEDIA_FILE}b.mp4`],
  })
  expect(jest.mocked(http).mock.lastCall?.[0]).toMatchObject({
    url: API_CONST.API_UPLOAD,
    headers: { Authorization: 'Bearer token' },
    body: [
      ['file', { uri: 'my photo', name: expect.stringMatching(/^vudiver_\d+\.jpg$/) }],
      ['file', { uri: 'film', type: 'video/mp4', name: expect.stringMatching(/\.mp4$/) }],
      ['thumbSize', '120'],
    ],
  })
})

test('an expired sign-in is renewed, and the files are sent again', async () => {
  const refreshOAuthService = jest.fn(async () => {
    setAccessApp({ update: { access_token: 'new' } })
    return 'new'
  })
  provideServices({ refreshOAuthService })
  jest
    .mocked(http)
    .mockImplementation(async ({ headers }) =>
      headers?.Authorization === 'Bearer new'
        ? { status: 200, headers: {}, text: '{"object":["a.jpg"]}' }
        : { status: 401, headers: {}, text: '{"error":"invalid_token"}' },
    )
  expect((await _UploadFile([{ path: '1' }])).images).toHaveLength(1)
  expect(refreshOAuthService).toHaveBeenCalledTimes(1)
})

test('photos that are sent together have names of their own', async () => {
  answer({ object: ['a.jpg', 'b.jpg'] })
  await _UploadFile([{ path: '1' }, { path: '2' }])
  const parts = jest.mocked(http).mock.lastCall?.[0].body as unknown as [string, { name: string }][]
  expect(new Set(parts.map(([, { name }]) => name)).size).toBe(2)
})

test.each([
  [null, 'Không tải được ảnh mã lỗi 100'],
  [{}, 'Không tải được ảnh mã lỗi 101'],
  [{ object: [] }, 'Không tải được ảnh mã lỗi 102'],
  [{ object: ['a.jpg', null] }, 'Không tải được ảnh mã lỗi 102'],
  [{ object: {} }, 'Không tải được ảnh mã lỗi 103'],
  [{ object: { cdpProfileUser: null, errorMessage: 'no face' } }, 'no face'],
  [{ object: ['a'], error: true, errorReason: 'r', toastMessage: 't' }, 't'],
])('an answer %j is refused', async (body, errorReason) => {
  answer(body)
  await expect(_UploadFile([])).rejects.toEqual({ code: 1009, error: 'Lỗi Upload hình', errorReason })
})

test('a face registration gives its own record', async () => {
  answer({ object: { cdpProfileUser: { id: 1 } } })
  await expect(_UploadFile([])).resolves.toEqual({ cdpProfileUser: { id: 1 } })
})

test('an answer that cannot be read is a broken upload', async () => {
  jest.mocked(http).mockResolvedValue({ status: 502, headers: {}, text: '<html>' })
  const text = 'Quá trình tải ảnh bị lỗi .Vui lòng thử lại sau'
  await expect(_UploadFile([])).rejects.toEqual({ code: 1009, error: text, errorReason: text })
})

test('without a sign-in nothing is sent', async () => {
  jest.mocked(http).mockClear()
  setAccessApp({ keyRemove: ['access_token'] })
  await expect(_UploadFile([])).rejects.toEqual({
    errorReason: 'Không lấy được thông tin tài khoản người dùng',
  })
  expect(http).not.toHaveBeenCalled()
})
