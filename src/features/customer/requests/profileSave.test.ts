import { register_User_Face, update_avatar_info } from '@/features/account/requests/pictures'
import { getCustomer } from '@/foundation/storage/records'
import { offlineError } from '@/network/status'
import { reachability } from '@/platform/reachability'
import { serve } from '@/testing/fakeServer'
import { ANH, type DemoApp, openDemoApp } from '@/testing/localBackend'
import { get_userInfo, updateUserInfo } from './customer'
import { getOfferProductsV2, getOfferTimesV2 } from './offerPreferences'
import { update_info, update_userInfo_byAction } from './profileSave'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: DemoApp['app']
let backend: DemoApp['backend']

beforeEach(async () => {
  ;({ app, backend } = await openDemoApp())
})

test('a save changes the record here and on the server, and leaves fields alone that are not in the form', async () => {
  await app.dispatch(get_userInfo())
  // Typed on a keyboard that sends letters and their accents apart.
  const typed = '  Nguyễn\n Minh Anh Thư '.normalize('NFD')
  await app.dispatch(update_info({ fullName: typed, gender: 0 }))
  const fullName = 'Nguyễn Minh Anh Thư'
  const email = 'minhanh.nguyen@thu.example'
  const birthday = '1992-06-18T00:00:00'
  expect(backend.world.customers.get(ANH)).toMatchObject({ fullName, email, birthday })
  expect(getCustomer()).toMatchObject({ fullName, email, birthday })
  expect(app.state().userReducer).toMatchObject({ updateSuccess: true, userInfo: { fullName } })
})

test('a save and a new picture count as done when only the answer of the server got lost', async () => {
  await app.dispatch(get_userInfo())
  backend.lose('updateCustomerInfoV2')
  const birthday = Date.UTC(2000, 4, 17)
  expect(await app.dispatch(update_info({ fullName: 'Anh Thư', birthday }))).toHaveProperty('data')
  backend.lose('updateCustomerInfo')
  const saved = await app.dispatch(update_avatar_info([{ path: 'a.jpg', mime: 'image/jpeg' }]))
  expect(getCustomer()).toMatchObject({ fullName: 'Anh Thư', birthday, avatar: saved.data })

  // This time the change never reaches the server, which still has the old name.
  serve(({ operation }) => {
    if (operation !== 'customerInfo') throw new Error('Network request failed')
    return { body: { data: { customerInfo: { CUSTOMERID: 1, FULLNAME: 'Anh Thư' } } } }
  })
  expect(await app.dispatch(update_info({ fullName: 'Khác' }))).toHaveProperty('error')
  expect(getCustomer().fullName).toBe('Anh Thư')
})

test('a feature module changes the name and the addresses, here and on the server', async () => {
  await app.dispatch(get_userInfo())
  const [{ shipAddressId, ...home }] = app.state().userReducer.userInfo.address
  const address = [{ ...home, shipAddress: '8 Mai Thị Lựu', shipAddressId: '' }, home]
  await app.dispatch(update_userInfo_byAction({ fullName: 'Anh Thư\n', address }))
  expect(backend.world.customers.get(ANH)?.fullName).toBe('Anh Thư')
  expect(app.state().userReducer).toMatchObject({ updateSuccess: true, userInfo: { fullName: 'Anh Thư' } })
  await app.dispatch(get_userInfo())
  const streets = app.state().userReducer.userInfo.address.map(({ shipAddress }) => shipAddress)
  expect([streets.length, streets.at(-1)]).toEqual([4, '8 Mai Thị Lựu'])
})

test('a new address of a feature module is made once, however often it is saved', async () => {
  await app.dispatch(get_userInfo())
  const [home] = app.state().userReducer.userInfo.address
  const address = [{ ...home, shipAddress: '8 Mai Thị Lựu', shipAddressId: '' }]
  const save = () => app.dispatch(update_userInfo_byAction({ address }))
  backend.lose('updateShipAddress')
  // Pressed twice, then tried again, and at last something else is changed.
  const [first, second] = await Promise.all([save(), save()])
  expect([first, second]).toEqual([{ error: expect.anything() }, first])
  expect(await save()).toHaveProperty('data')
  await app.dispatch(update_userInfo_byAction({ fullName: 'Anh Thư' }))
  const streets = backend.world.customers.get(ANH)?.addresses.map(({ SHIPADDRESS }) => SHIPADDRESS)
  expect(streets?.filter((street) => street === '8 Mai Thị Lựu')).toHaveLength(1)
})

test('a picture that is changed while a feature module saves the name is kept', async () => {
  await app.dispatch(get_userInfo())
  const letGo = backend.hold('updateCustomerInfo')
  const saving = app.dispatch(update_userInfo_byAction({ fullName: 'Anh Thư' }))
  await app.dispatch(updateUserInfo({ avatar: 'new.jpg' }))
  letGo()
  await saving
  expect(getCustomer()).toMatchObject({ fullName: 'Anh Thư', avatar: 'new.jpg' })
})

test('offer preferences that are loaded while the profile is being saved are kept', async () => {
  await app.dispatch(get_userInfo())
  const letGo = backend.hold('updateCustomerInfoV2')
  const saving = app.dispatch(update_info({ fullName: 'Anh Thư' }))
  await Promise.all([app.dispatch(getOfferProductsV2()), app.dispatch(getOfferTimesV2())])
  const { selectedOfferProducts, selectedOfferTimes } = app.state().userReducer
  expect([selectedOfferProducts?.length, selectedOfferTimes?.length]).not.toContain(0)
  letGo()
  expect(await saving).toMatchObject({ data: {} })
  expect(app.state().userReducer).toMatchObject({ selectedOfferProducts, selectedOfferTimes })
})

test('without a customer nothing is sent, and the form learns of it', async () => {
  backend.exchanges.length = 0
  expect(await app.dispatch(update_info({ fullName: 'Anh' }))).toMatchObject({ error: { code: -1 } })
  expect(backend.exchanges).toEqual([])
  expect(app.state().userReducer).toMatchObject({
    isUpdating: false,
    updateError: true,
    msgUpdate: 'Quá trình cập nhật thông tin bị lỗi!',
  })
})

test.each([
  ['is out of reach', offlineError().errorReason, offlineError().errorReason],
  ['refuses', 'Email không hợp lệ', 'Quá trình cập nhật thông tin bị lỗi!'],
])('a save leaves the record as it was when the server %s', async (_name, errorReason, msgUpdate) => {
  await app.dispatch(get_userInfo())
  const isConnected = msgUpdate !== errorReason
  jest
    .spyOn(reachability, 'fetch')
    .mockResolvedValue({ isConnected, isInternetReachable: isConnected, type: 'wifi', details: null })
  serve(() => ({ body: { data: { updateCustomerInfoV2: { isError: true, message: errorReason } } } }))
  expect(await app.dispatch(update_info({ fullName: 'Khác' }))).toMatchObject({ error: { errorReason } })
  expect(getCustomer().fullName).toBe('Nguyễn Minh Anh')
  expect(app.state().userReducer).toMatchObject({ isUpdating: false, updateError: true, msgUpdate })
})

test.each([
  [{ errorCode: 5, errorMessage: 'Can not detect face in image!' }, /^Không nhận diện được gương mặt/],
  [{ cdpProfileUser: {}, errorCode: 9, errorMessage: 'E9' }, /^Đăng kí gương mặt thất bại$/],
  [{ cdpProfileUser: { uidFace: null } }, /^Không xác định được dữ liệu từ hệ thống$/],
])(
  'a photo that the face service answers with %j changes nothing, and the customer learns why',
  async (object, text) => {
    serve(() => ({ body: { object } }))
    const { error } = await app.dispatch(register_User_Face({ path: 'file:///face.jpg', mime: 'image/jpeg' }))
    expect(error?.errorReason).toMatch(text)
    expect(app.state().userReducer).toMatchObject({ isUpdating: false, userInfo: { registerFace: '' } })
  },
)
