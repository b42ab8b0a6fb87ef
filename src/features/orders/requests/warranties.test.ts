import { _UploadFile } from '@/network/uploads'
import { type Sent, serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import * as actions from './actionGuarantee'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/network/uploads', () => ({ _UploadFile: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})
const slice = () => app.state().guaranteeReducer
const inputOf = ({ body }: Sent) => Object.values(JSON.parse(body).variables)[0]
const answer = (operation: string, found: unknown) => ({ body: { data: { [operation]: found } } })

const product = (index: number) => ({ outputVoucherDetailId: `${index}`, iMei: 'null', jobCardId: null })
const all = Array.from({ length: 12 }, (_, index) => product(index))
const serveProducts = (products = all) =>
  serve((request) => {
    const { pageIndex } = inputOf(request) as { pageIndex: number }
    const listProductWarranty = products.slice((pageIndex - 1) * 10, pageIndex * 10)
    return answer('getProductWarranty', {
      isError: false,
      isSyncingData: !products.length,
      listProductWarranty,
    })
  })

test('further pages and a refresh follow the chosen filter; the history has rows of its own', async () => {
  const sent = serveProducts()
  app.dispatch(actions.getListFilter(1))
  await app.dispatch(actions.GetDataGuaranteeInit(false, false, 1))
  const held = []
  for (const isRefresh of [false, false, true]) {
    await app.dispatch(actions.GetDataGuaranteeInit(!isRefresh, isRefresh))
    held.push(slice().stateDataGuarantee.dataGuarantee.length)
  }
  expect(held).toEqual([12, 12, 10])
  await app.dispatch(actions.GetDataGuaranteeInit(false, false, -1, true))
  expect(slice().stateDataGuaranteeAll).toMatchObject({
    successGetGuaranteeHis: true,
    successGetGuarantee: false,
    hisGuarantee: all.slice(0, 10),
    dataGuarantee: [],
  })
  expect(sent.map(inputOf)).toEqual(
    [1, 2, 2, 1, 1].map((pageIndex, index) => ({
      pageIndex,
      pageSize: 10,
      isFinish: index === 4 ? 1 : 0,
      typeWarranty: index === 4 ? -1 : 1,
    })),
  )
})

test('the caller gets an answer also while the service is still gathering the list', async () => {
  serveProducts([])
  const found = await app.dispatch(actions.GetDataGuaranteeInit())
  expect(found?.getProductWarranty.isSyncingData).toBe(true)
  expect(slice()).toMatchObject({ isSyncingData: true, fetchingData: true })
})

test('a refused list gives the text of the service, and rejects for those who wait', async () => {
  serve(() => answer('getProductWarranty', { isError: true, message: 'Chưa mua hàng' }))
  await expect(app.dispatch(actions.GetDataGuaranteeInit())).rejects.toMatchObject({ code: -1 })
  expect(slice().stateDataGuaranteeAll).toMatchObject({
    errorGuarantee: true,
    descriptionError: 'Chưa mua hàng',
  })
})

test("the steps of a repair have the customer's name; those of a closed product are dropped", async () => {
  const sent = serve(({ operation }) =>
    answer(operation, { listProductWarrantyDetail: [{ jobCardId: 'J' }] }),
  )
  const opened = { productId: 'P', outputVoucherDetailId: 'V', jobCardId: 'J' }
  app.dispatch(actions.selectProductGuarantee(opened))
  const sections = await app.dispatch(actions.getDetailGuarantee())
  expect(inputOf(sent[0])).toEqual({
    productID: 'P',
    outputVoucherDetailID: 'V',
    jobCardID: 'J',
    ticketWarrantyID: null,
  })
  expect(sections).toEqual([
    { title: expect.any(Date), data: [{ jobCardId: 'J', fullName: '', avatar: expect.any(String) }] },
  ])
  expect(slice().dataDetailGuarantee).toMatchObject({ success: true, dataDetail: sections })

  const late = app.dispatch(actions.getDetailGuarantee())
  app.dispatch(actions.selectProductGuarantee({ productId: 'Q' }))
  await late
  expect(slice().dataDetailGuarantee).toMatchObject({ success: false, dataDetail: undefined })
})

test.each([
  ['nothing is due', { isError: false, listRemindCustomerRes: null }, { success: true, data: [] }],
  ['the service refuses', { isError: true, message: 'Hết giờ' }, { error: true, errorReason: 'Hết giờ' }],
])('reminders: %s', async (_name, careResponseData, slot) => {
  serve(() => answer('getRemindCustomer', { careResponseData }))
  await app.dispatch(actions.getRemindCustomer())
  expect(slice().getRemindCustomerData).toMatchObject(slot)
})

test('stores are looked for around the address; an unknown address changes nothing', async () => {
  const store = { storeID: 1 }
  const sent = serve(({ operation }) => {
    const place = { coordinates: [106.7, 10.8] }
    return answer(operation, {
      listNearestStoreAddreass: operation === 'searchLocationMap' ? [place] : [store],
    })
  })
  await app.dispatch(actions.getLocationFromDefaultAddress('Bến Thành', 'Quận 1', 'Hồ Chí Minh'))
  expect(inputOf(sent[1])).toMatchObject({ boundaryCircleLon: 106.7, boundaryCircleLat: 10.8 })
  const found = { isLoading: false, nearStoresData: [store], locationData: [106.7, 10.8] }
  expect(slice()).toMatchObject(found)

  serve(({ operation }) => answer(operation, { listNearestStoreAddreass: [] }))
  await app.dispatch(actions.getLocationFromDefaultAddress('', '', ''))
  expect(slice()).toMatchObject(found)
})

const item = { _data: { content: 'Không lên nguồn', medias: [{ path: 'a.jpg' }, { path: 'b.mp4' }] } }

test('a request for a repair with two files fails on its way, is sent again, and only once at a time', async () => {
  app.dispatch(actions.selectProductGuarantee({ productId: 'P', totalQuantityJobCard: 1, iMei: null }))
  jest.mocked(_UploadFile).mockRejectedValueOnce({ code: 1400 })
  const sent = serve(() =>
    answer('createWarrantyRequest', { isError: false, createWarrantyResult: { message: 'Đã nhận' } }),
  )
  const onEnd = jest.fn()
  await app.dispatch(actions.sentCommentGuarantee(item, false, onEnd))
  expect(slice().stateSentRequest).toEqual({
    fetching: false,
    success: false,
    error: true,
    infoRequest: item,
    description: {
      code: 1400,
      errorReason: expect.stringContaining('vui lòng kiểm tra lại trạng thái yêu cầu ở danh sách bảo hành'),
    },
  })

  jest.mocked(_UploadFile).mockResolvedValue({ images: ['https://m/a.jpg', 'https://m/b.mp4'] })
  await Promise.all([
    app.dispatch(actions.sentCommentGuarantee(undefined, true, onEnd)),
    app.dispatch(actions.sentCommentGuarantee(item, false, onEnd)),
  ])
  expect(onEnd).toHaveBeenCalledTimes(2)
  expect(sent.map(inputOf)).toMatchObject([
    {
      productID: 'P',
      quantity: 1,
      imei: '',
      description: 'Không lên nguồn',
      listURLImage: [
        { image: 'https://m/a.jpg?thumb=true', imageType: 1 },
        { image: 'https://m/b.mp4?thumb=true', imageType: 2 },
      ],
    },
  ])
  expect(slice().stateSentRequest).toMatchObject({ success: true, infoRequest: {} })

  await app.dispatch(actions.sentCommentGuarantee(undefined, true, onEnd))
  expect(slice().stateSentRequest.description.errorReason).toContain('vui lòng kiểm tra lại kết nối mạng')
})

test('the warranty module finds all that it knows by name', () => {
  expect(Object.keys(actions.actionGuarantee)).toHaveLength(41)
  expect(Object.keys(actions)).toHaveLength(24)
  expect(actions.CONST_STATE_GUARANTEE.map((row) => Object.values(row).join(' '))).toEqual([
    'Tất cả -1 START_FETCHING_GUARANTEE_ALL SUCCESS_GUARANTEE_ALL ERROR_GUARANTEE_ALL stateDataGuaranteeAll',
    'Còn bảo hành 1 START_FETCHING_GUARANTEE SUCCESS_GUARANTEE ERROR_GUARANTEE stateDataGuarantee',
    'Hết bảo hành 0 START_FETCHING_GUARANTEE_EXPIRED SUCCESS_GUARANTEE_EXPIRED ERROR_GUARANTEE_EXPIRED stateDataGuaranteeExpired',
  ])
})
