import { startLocalBackend } from '@/features/localBackend'
import { get_oauth_tokenV2 } from '@/features/signIn/requests/tokens'
import { openTestApp } from '@/features/testApp'
import { getCustomer } from '@/foundation/storage/records'
import { get_userInfo } from './customer'
import { update_info } from './profileSave'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const ANH = '0901234567'

let app: ReturnType<typeof openTestApp>
let backend: ReturnType<typeof startLocalBackend>

beforeEach(async () => {
  app = openTestApp()
  backend = startLocalBackend()
  await app.dispatch(get_oauth_tokenV2(ANH, 'Zelvano1'))
})

test('a save changes the record here and on the server, and keeps what the form lacks', async () => {
  await app.dispatch(get_userInfo())
  await app.dispatch(update_info({ fullName: '  Nguyễn\n Minh Anh Thư ', gender: 0 }))
  const fullName = 'Nguyễn Minh Anh Thư'
  const email = 'minhanh.nguyen@thu.example'
  expect(backend.world.customers.get(ANH)).toMatchObject({ fullName, email, birthday: null })
  expect(getCustomer()).toMatchObject({ fullName, email, birthday: null })
  expect(app.state().userReducer).toMatchObject({ updateSuccess: true, userInfo: { fullName } })
})

test('without a customer nothing is sent, and the form learns of it', async () => {
  backend.exchanges.length = 0
  await expect(app.dispatch(update_info({ fullName: 'Anh' }))).rejects.toBeUndefined()
  expect(backend.exchanges).toEqual([])
  expect(app.state().userReducer).toMatchObject({
    isUpdating: false,
    updateError: true,
    msgUpdate: 'Quá trình cập nhật thông tin bị lỗi!',
  })
})

test('a save that the server refuses leaves the record as it was', async () => {
  await app.dispatch(get_userInfo())
  backend.network.isDown = true
  await expect(app.dispatch(update_info({ fullName: 'Khác' }))).rejects.toBeTruthy()
  expect(getCustomer().fullName).toBe('Nguyễn Minh Anh')
  expect(app.state().userReducer).toMatchObject({ isUpdating: false, updateError: true })
})
