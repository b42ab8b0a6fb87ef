/** The group's stores around the customer's address, for those who bring a device in. */
import type { DocumentNode } from 'graphql'
import { request } from '@/features/call'
import { constants } from '@/foundation/constants/app'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { stores } from '../state/guaranteeReducer'
import type { NearStore } from '../state/warrantyRecords'

/** The map service tells places and stores in one form. */
async function search<Found>(document: DocumentNode, inputRequest: object): Promise<Found[]> {
  type Answer = { listNearestStoreAddreass?: Found[] | null } | null
  const [answer] = Object.values(
    await graphqlBase<Record<string, Answer>>('query', document, { inputRequest }),
  )
  if (!answer?.listNearestStoreAddreass) throw setCustomError()
  return answer.listNearestStoreAddreass
}

export const getLocationFromDefaultAddress = (wardName: string, districtName: string, provinceName: string) =>
  request({
    send: async (checkAwaited) => {
      const address = { provinceName, districtName, wardName }
      const [place] = await search<{ coordinates?: [number, number] | null }>(
        queries.searchLocationFromAddress,
        address,
      )
      if (!place?.coordinates) throw setCustomError()

      checkAwaited()
      const [boundaryCircleLon, boundaryCircleLat] = place.coordinates
      const found = await search<NearStore>(queries.getNearStoreQuery, {
        branhName: constants.BRAND_NAME,
        boundaryCircleLon,
        boundaryCircleLat,
        boundaryCircleRadius: constants.DISTANCE_TO_SEARCH_STORES,
      })
      return { coordinates: place.coordinates, found }
    },
    slot: 'stores near an address',
    newestWins: true,
    events: {
      succeed: ({ coordinates, found }) => [stores.found(found), stores.place(coordinates), stores.end()],
      fail: stores.end,
    },
  })
