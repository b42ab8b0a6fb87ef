/** The group's stores around the customer's address, for those who bring a device in. */
import { ask, request } from '@/features/request/call'
import { constants } from '@/foundation/constants/app'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { stores } from '../state/guaranteeReducer'
import type { NearStore } from '../state/warrantyRecords'

type Place = Pick<NearStore, 'coordinates'>

export const getLocationFromDefaultAddress = (wardName: string, districtName: string, provinceName: string) =>
  request({
    send: async (checkAwaited) => {
      const [place] = await ask({
        document: queries.searchLocationFromAddress,
        variables: { inputRequest: { provinceName, districtName, wardName } },
        at: 'listNearestStoreAddreass',
        read: (places: Place[]) => places,
      })
      if (!place?.coordinates) throw setCustomError()

      checkAwaited()
      const { coordinates } = place
      const inputRequest = {
        branhName: constants.BRAND_NAME,
        boundaryCircleLon: coordinates[0],
        boundaryCircleLat: coordinates[1],
        boundaryCircleRadius: constants.DISTANCE_TO_SEARCH_STORES,
      }
      const found = await ask({
        document: queries.getNearStoreQuery,
        variables: { inputRequest },
        at: 'listNearestStoreAddreass',
        read: (near: NearStore[]) => near,
      })
      return { coordinates, found }
    },
    slot: 'stores near an address',
    newestWins: true,
    events: {
      succeed: ({ coordinates, found }) => [stores.found(found), stores.place(coordinates), stores.end()],
      fail: stores.end,
    },
  })
