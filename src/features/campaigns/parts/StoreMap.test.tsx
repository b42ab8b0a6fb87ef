import { fireEvent, render, screen } from '@testing-library/react'
import type { MapMarkerProps, MapViewProps } from '@/platform/map/types'
import type { CampaignStore } from '../state/records'
import { openStoreMap } from '../storeMap'
import { StoreMap } from './StoreMap'
import type { StoreMapProps } from './useStoreMap'

const mockDrawn: string[] = []
jest.mock('@/platform/map', () => ({
  MapView: ({ children }: MapViewProps) => children,
  MapMarker: ({ label, onPress }: MapMarkerProps) => {
    mockDrawn.push(label)
    return <button type="button" aria-label={label} onClick={onPress} />
  },
}))

const stores = Array.from(
  { length: 30 },
  (_, place) =>
    ({ searchName: `Pellora ${place}`, location: { lon: 106, lat: 10 + place / 100 } }) as CampaignStore,
)

test('of many stores only the one that opens is drawn again', async () => {
  const mapWith = (store: CampaignStore | undefined, openStore: StoreMapProps['openStore']) => {
    const map = { ...openStoreMap(true), store }
    return <StoreMap {...({ map, stores, line: [], openStore } as unknown as StoreMapProps)} />
  }
  const { rerender } = render(mapWith(undefined, jest.fn()))
  await screen.findByLabelText('Pellora 29')

  mockDrawn.length = 0
  const openStore = jest.fn()
  rerender(mapWith(stores[20], openStore))
  expect(mockDrawn).toEqual(['Pellora 20'])
  fireEvent.click(screen.getByLabelText('Pellora 3'))
  expect(openStore).toHaveBeenCalledWith(stores[3])
})
