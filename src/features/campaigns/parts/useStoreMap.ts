import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react'
import { permission } from '@/device/permission'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import type { MapCamera, Place } from '@/platform/map/types'
import { position } from '@/platform/position'
import { getPLRstoreDodu, leaveStores } from '../requests/campaigns'
import {
  finishLoading,
  getLineString,
  getNearestAddressGisWeb,
  resetAll,
  resetLineString,
  startFetching,
} from '../requests/maps'
import { stores as storeEvents } from '../state/challengeCampaignReducer'
import type { CampaignMapParams, CampaignStore } from '../state/records'
import { isSameStore, nextStoreMap, openStoreMap, originOf, type Profile, placeOf, viewOf } from '../storeMap'

const NOT_ALLOWED = 'Vui lòng vào cài đặt cấp quyền ứng dụng để tiếp tục'

/** Keeps the ends of a way clear of the sheet and the buttons. */
const MARGINS = { vertical: 260, horizontal: 140 }
const durationOf = (ms: number) => (isMotionReduced() ? 0 : ms)

/** The map of stores: what it shows, and what the customer can do there. */
export function useStoreMap({ isUseDefaultSystemLocation, addressSelect, productIds }: CampaignMapParams) {
  const dispatch = useAppDispatch()
  const { lineString, isLoading, addressFromCoords } = useAppSelector((state) => state.mapReducer)
  const { data: found, isLoading: isSearching } = useAppSelector(
    (state) => state.challengeCampaignReducer.mapDodu,
  )
  const [map, send] = useReducer(nextStoreMap, isUseDefaultSystemLocation, openStoreMap)
  const [isAllowed, setIsAllowed] = useState(false)
  const camera = useRef<MapCamera>(null)
  /** Counts the searches. When a position arrives late, a higher number says that its search is no longer wanted. */
  const searches = useRef(0)
  const view = viewOf(map, lineString)

  function searchAround(place: Place) {
    searches.current += 1
    void dispatch(getPLRstoreDodu(true, [...place], -1, -1, -1, productIds))
  }

  async function searchArea() {
    const { provinceId, districtId, wardId } = addressSelect
    const { data } = await dispatch(getPLRstoreDodu(false, [], provinceId, districtId, wardId, productIds))
    const [first] = data?.listDistanceStoreRes ?? []
    if (first) send({ type: 'areaFound', place: placeOf(first) })
  }

  async function searchAroundPhone(): Promise<Place | undefined> {
    searches.current += 1
    const own = searches.current
    const isLate = () => own !== searches.current
    // When there are stores on the map already, they stay, and a failure is not shown.
    const hasStores = !!found.listDistanceStoreRes?.length
    if (!hasStores) dispatch(storeEvents.start())
    const fail = (messageDetail: string) => {
      if (!hasStores) dispatch(storeEvents.store({ isError: true, messageDetail, listDistanceStoreRes: [] }))
      return undefined
    }

    const status = await permission.LocationStatus().catch(() => undefined)
    if (isLate()) return undefined
    if (status !== 'granted') return fail(NOT_ALLOWED)
    setIsAllowed(true)
    const place = await position.read()
    if (isLate()) return undefined
    if (!place) return fail('')
    send({ type: 'phoneFound', place })
    searchAround(place)
    return place
  }

  function search() {
    if (!map.usesPosition) void searchArea()
    else if (map.pin) searchAround(map.pin)
    else void searchAroundPhone()
  }

  const open = useEffectEvent(() => {
    dispatch(finishLoading())
    search()
  })
  const leave = useEffectEvent(() => {
    searches.current += 1
    dispatch(resetAll())
    dispatch(leaveStores())
  })
  useEffect(() => {
    open()
    return () => leave()
  }, [])

  const from = originOf(map)
  const ends = from && map.store && ([from, placeOf(map.store)] as const)
  function askForWay(profile: Profile) {
    if (ends) void dispatch(getLineString([[...ends[0]], [...ends[1]]], profile))
  }

  return {
    map,
    view,
    camera,
    /** Whether the phone may be shown on the map. */
    isAllowed,
    stores: found.listDistanceStoreRes ?? [],
    /** Why there are no stores, and how to search again. */
    search: { ...found, isLoading: isSearching, again: search },
    line: lineString,
    /** Only once it is known where the way would start. */
    canShowWay: !!ends,
    /** An address or a way is being loaded. */
    isLoading,
    address: addressFromCoords,

    openStore(opened: CampaignStore) {
      if (!isSameStore(opened, map.store)) dispatch(resetLineString())
      dispatch(finishLoading())
      send({ type: 'storeOpened', store: opened })
      // For a store that opens again after the customer has moved the map: `center` doesn't change then.
      camera.current?.move({ center: placeOf(opened) })
    },
    closeStore() {
      dispatch(resetLineString())
      send({ type: 'storeClosed' })
    },
    pressMap(place: Place) {
      if (map.store) {
        dispatch(resetLineString())
        dispatch(finishLoading())
        return send({ type: 'storeLeft' })
      }
      if (!map.usesPosition) return
      send({ type: 'pinDropped', place })
      void dispatch(getNearestAddressGisWeb(place[0], place[1]))
    },
    removePin: () => send({ type: 'pinRemoved' }),
    searchAroundPin() {
      if (!map.pin) return
      dispatch(startFetching())
      dispatch(resetLineString())
      searchAround(map.pin)
      send({ type: 'pinSearched' })
    },
    async showPhone() {
      send({ type: 'pinRemoved' })
      const place = await searchAroundPhone()
      if (place) camera.current?.move({ center: place, duration: durationOf(500) })
    },
    toggleWay() {
      if (view === 'route') {
        dispatch(resetLineString())
        return send({ type: 'wayClosed' })
      }
      if (!ends) return
      askForWay(map.profile)
      send({ type: 'wayOpened' })
      camera.current?.fit(ends, MARGINS, durationOf(2000))
    },
    chooseProfile(profile: Profile) {
      if (profile === map.profile) return
      dispatch(resetLineString())
      send({ type: 'profileChosen', profile })
      askForWay(profile)
    },
  }
}
export type StoreMapProps = ReturnType<typeof useStoreMap>
