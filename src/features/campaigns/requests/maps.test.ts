import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { mapState, NO_WAY } from '../state/mapReducer'
import {
  finishLoading,
  getLineString,
  getNearestAddressGisWeb,
  getStoreDistanceGisWebMap,
  getStoreDistanceRadiusGisWebMap,
  resetAll,
  resetLineString,
  startFetching,
} from './maps'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})
const map = () => app.state().mapReducer

const WAY = [
  [106.68, 10.76],
  [106.7, 10.79],
]
const directions = (features?: object[]) => ({ body: { data: { routingDirections: { features } } } })
const found = directions([{ geometry: { coordinates: WAY } }])
const askForWay = (profile?: string) => app.dispatch(getLineString(WAY, profile))

test.each([
  ['a way', found, WAY, undefined],
  ['none', directions([]), NO_WAY, 'Không tìm thấy chỉ dẫn phù hợp với loại phương tiện đã chọn'],
  ['no answer that can be read', directions(), mapState.lineString, 'Đã có lỗi xảy ra'],
])('the service answers the question for a way with %s', async (_name, answer, lineString, message) => {
  serve(() => answer)
  await askForWay()
  expect(map()).toMatchObject({ lineString, isLoading: false })
  expect(app.alert.mock.calls.map(([options]) => options.message)).toEqual(message ? [message] : [])
})

test('a way that arrives late is shown neither for the next store nor at the next visit', async () => {
  serve(() => found)
  for (const leave of [resetLineString, resetAll]) {
    const late = askForWay()
    app.dispatch(leave())
    await late
    expect(map().lineString).toEqual(mapState.lineString)
  }
  serve(({ body }) => (body.includes('foot-walking') ? found : directions([])))
  await Promise.all([askForWay('driving-car'), askForWay('foot-walking')])
  expect(map().lineString).toEqual(WAY)
  expect(app.alert).not.toHaveBeenCalled()
})

test('a place without an address has an empty one', async () => {
  const answer = (nearestAddressRes: object | null) =>
    serve(() => ({ body: { data: { getNearestAddressGisWeb: { nearestAddressRes } } } }))
  answer({ searchAddress: '128 Nguyễn Trãi' })
  await app.dispatch(getNearestAddressGisWeb(106.68, 10.76))
  expect(map().addressFromCoords).toBe('128 Nguyễn Trãi')
  answer(null)
  await app.dispatch(getNearestAddressGisWeb(106.68, 10.76))
  expect(map()).toMatchObject({ addressFromCoords: '', isLoading: false })
})

test('a rectangle is searched only while nothing else loads; the end of a search ends no newer loading', async () => {
  const sent = serve(({ operation }) => ({
    body: { data: { [operation]: { listDistanceStoreRes: [{ id: '1' }] } } },
  }))
  app.dispatch(getStoreDistanceGisWebMap([2, 1], [4, 3], [6, 5], false))
  expect(sent).toHaveLength(0)

  await app.dispatch(getStoreDistanceRadiusGisWebMap([2, 1], true, '12'))
  expect(map()).toMatchObject({ dataDefAddress: [{ id: '1' }], isLoading: true })
  app.dispatch(startFetching())
  await new Promise((resolve) => setTimeout(resolve, 400))
  expect(map().isLoading).toBe(true)

  app.dispatch(finishLoading())
  app.dispatch(getStoreDistanceGisWebMap([2, 1], [4, 3], [6, 5], false))
  expect(map().isLoading).toBe(true)
})
