import type { HttpRequest } from '@/platform/http/types'
import { UploadFile } from './upload'

const mockHttp = jest.fn()
jest.mock('@/platform/http', () => ({ http: (request: HttpRequest) => mockHttp(request) }))
const mockNetwork = { isConnected: true }
jest.mock('@/network/status', () => ({ getNetWorkState: async () => mockNetwork }))

const HOST = 'https://media.test/file/'
const upload = (prefix?: string, onProgress?: (percentage: number) => void) =>
  UploadFile(
    'abc',
    [{ path: '/a%20b', mime: 'VIDEO/MP4' }, { path: '/c' }],
    'https://up.test',
    HOST,
    prefix,
    onProgress,
  )
const serve = (answer: unknown) => mockHttp.mockResolvedValue({ status: 200, text: JSON.stringify(answer) })
const sentNames = () =>
  mockHttp.mock.calls[0][0].body.map(([, part]: [string, { name: string }]) => part.name)

beforeEach(() => {
  mockHttp.mockReset()
  mockNetwork.isConnected = true
  serve({ object: ['a.mp4', 'c.jpg'] })
})

test('gives links to small pictures, and the names as they are', async () => {
  expect(await upload('shop')).toEqual({
    images: [`${HOST}a.mp4?thumb=true`, `${HOST}c.jpg?thumb=true`],
    url: ['a.mp4', 'c.jpg'],
  })
  expect(sentNames()).toEqual([
    expect.stringMatching(/^SHOP_FILE_\d+\.mp4$/),
    expect.stringMatching(/^SHOP_FILE_\d+\.jpg$/),
  ])
  expect(mockHttp.mock.calls[0][0].headers.Authorization).toBe('Bearer abc')
})

test('reports its progress as a percentage', async () => {
  const onProgress = jest.fn()
  mockHttp.mockImplementation(async ({ onUploadProgress }: HttpRequest) => {
    onUploadProgress?.(0.25)
    return { status: 200, text: '{"object":["a"]}' }
  })
  await upload('', onProgress)
  expect(onProgress).toHaveBeenCalledWith(25)
  expect(sentNames()[0]).toMatch(/^FILE_\d+\.mp4$/)
})

test('tells a refusal, a failure and a missing connection apart', async () => {
  serve({ object: [] })
  await expect(upload()).rejects.toEqual({
    code: 200,
    errorReason: 'Lỗi Upload hình',
    toastMessage: 'Không tải được ảnh mã lỗi 102',
  })
  mockHttp.mockRejectedValue(new Error('Network request failed'))
  await expect(upload()).rejects.toMatchObject({ code: 1009 })
  mockNetwork.isConnected = false
  await expect(upload()).rejects.toMatchObject({ code: 1400 })
})

test('sends nothing without a token', async () => {
  await expect(UploadFile(undefined, [], 'https://up.test', HOST)).rejects.toEqual({
    errorReason: 'Không lấy được thông tin tài khoản người dùng',
  })
  expect(mockHttp).not.toHaveBeenCalled()
})
