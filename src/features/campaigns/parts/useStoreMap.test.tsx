import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { permission } from '@/device/permission'
import { service } from '@/foundation/services'
import { position } from '@/platform/position'
import type { Place } from '@/platform/position/types'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import type { CampaignMapParams, CampaignStore } from '../state/records'
import { useStoreMap } from './useStoreMap'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/position', () => ({ position: { read: jest.fn() } }))

const around: CampaignMapParams = {
  isUseDefaultSystemLocation: true,
  from: 'CampaignScreen',
  productIds: ['202608'],
  addressSelect: { provinceId: -1, districtId: -1, wardId: -1 },
  hasRequestedLocationPermissionSuccess: true,
}

function visit() {
  const store = service('store') as never
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  return renderHook(() => useStoreMap(around), { wrapper })
}

test('a position that comes after the map was left asks for nothing, and the next visit begins afresh', async () => {
  const { state } = openTestApp()
  const sent = serve(() => ({ body: { data: { getStoreByCampaignHelmet: { listDistanceStoreRes: [] } } } }))
  jest.spyOn(permission, 'LocationStatus').mockResolvedValue('granted')
  let tell = (_place: Place) => {}
  jest.mocked(position.read).mockReturnValue(new Promise((resolve) => (tell = resolve)))

  const first = visit()
  await act(async () => {})
  first.unmount()
  await act(async () => tell([106.68, 10.76]))
  expect(sent).toHaveLength(0)
  expect(state().challengeCampaignReducer.mapDodu.data.isError).toBeUndefined()
})

test('customers who refuse the location read why there are no stores, and can search around a pin', async () => {
  openTestApp()
  const sent = serve(() => ({ body: { data: { getStoreByCampaignHelmet: { listDistanceStoreRes: [] } } } }))
  jest.spyOn(permission, 'LocationStatus').mockResolvedValue('blocked')
  const { result } = visit()
  await act(async () => {})
  expect(result.current.search).toMatchObject({
    isLoading: false,
    messageDetail: 'Vui lòng vào cài đặt cấp quyền ứng dụng để tiếp tục',
  })
  act(() => result.current.pressMap([106.7, 10.79]))
  await act(async () => result.current.searchAroundPin())
  expect(JSON.parse(sent.at(-1)?.body ?? '').variables.inputRequest.location).toEqual([106.7, 10.79])

  // Without pin and position nobody knows where a way would start.
  act(() => result.current.openStore({ location: { lon: 106.68, lat: 10.76 } } as CampaignStore))
  expect(result.current.canShowWay).toBe(true)
  await act(async () => result.current.showPhone())
  expect(result.current.canShowWay).toBe(false)
})
