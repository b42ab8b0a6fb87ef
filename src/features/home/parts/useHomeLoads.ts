import { useEffect, useRef } from 'react'
import { getHotlineListAndSubscribers } from '@/features/calls/requests/audioCall'
import { getDataCampaignFeature } from '@/features/campaigns/requests/campaigns'
import { get_userInfo, hasCustomerId, loadCustomer } from '@/features/customer/requests/customer'
import { getQuantityUpdateProfile } from '@/features/customer/requests/profileSave'
import { countAvailableGift } from '@/features/gifts/requests/giftWallet'
import {
  getBirthdayPopupService,
  getListRewardProgramByCustomer,
} from '@/features/gifts/requests/rewardPrograms'
import { getGiftWalletShowPopup } from '@/features/gifts/requests/wowGifts'
import { getCountNotifi } from '@/features/notifications/requests/notifications'
import { checkAndExcuteExpireTime } from '@/features/points/requests/actionEarnPoint'
import { startGetEarnPoint } from '@/features/points/requests/pendingPoints'
import type { AppThunk } from '@/features/slices'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { analytics } from '@/platform/analytics'
import { getBannerCMS, getBannerTopMainCMS } from '../requests/homeCalls'

/** In ms: customers who leave the home tab sooner than this cause no requests. */
const COUNTS_AFTER = 1000

/** What is loaded at the start, and again when the customer pulls the page down. */
const loadPage = (): AppThunk => (dispatch) => {
  void dispatch(get_userInfo())
  void dispatch(getBannerCMS())
  void dispatch(getBannerTopMainCMS())
  void dispatch(startGetEarnPoint())
  dispatch(getDataCampaignFeature())
}
/**
 * Loads the customer's record if it couldn't be loaded when they signed in: without it nobody is greeted by name. What
 * has been sent for it by now may still fail, and then it is asked for once more.
 */
const loadMissingRecord = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isMissing = () => getState().authenReducer.isSignIn && !hasCustomerId(getState().userReducer.userInfo)
  if (isMissing()) await dispatch(loadCustomer())
  if (isMissing()) await dispatch(loadCustomer())
}

/** The numbers on the badges, and what else can wait a moment. */
const countNews = (): AppThunk => (dispatch, getState) => {
  void dispatch(loadMissingRecord())
  void dispatch(getCountNotifi())
  void dispatch(countAvailableGift())
  // Texts anywhere in the app may name a number of the call centre.
  if (getState().audioCallReducer.hotlineList.length === 0) void dispatch(getHotlineListAndSubscribers())
}

type Moments = { isFocused: boolean; isRefreshing: boolean }

/** Loads what the home tab shows besides name, points and code. None waits for another. */
export function useHomeLoads({ isFocused, isRefreshing }: Moments): void {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const { phoneNumber, fullName } = useAppSelector((state) => state.userReducer.userInfo)

  // Until this is told, the analytics count the customer as a guest.
  useEffect(() => {
    if (!phoneNumber) return
    analytics.setUserId(phoneNumber)
    if (fullName) analytics.setUserProperty('fullName', fullName)
  }, [phoneNumber, fullName])

  useEffect(() => {
    dispatch(loadPage())
    // When the profile opens, it has to know at once which fields can't be changed any more.
    void dispatch(getQuantityUpdateProfile())
    void dispatch(getGiftWalletShowPopup())
    void dispatch(getListRewardProgramByCustomer())
    void dispatch(getBirthdayPopupService())
  }, [dispatch])

  const hasJustLoaded = useRef(true)
  useEffect(() => {
    const wasJustLoaded = hasJustLoaded.current
    hasJustLoaded.current = false
    if (!isFocused) return
    const timer = setTimeout(() => {
      dispatch(countNews())
      if (!wasJustLoaded) void dispatch(startGetEarnPoint())
    }, COUNTS_AFTER)
    return () => clearTimeout(timer)
  }, [isFocused, dispatch])

  useEffect(() => {
    if (!isRefreshing) return
    dispatch(loadPage())
    dispatch(countNews())
    // A code of the server is better than one that this phone has made.
    if (store.getState().earnPointReducer.isOfflineIdentifier)
      void dispatch(checkAndExcuteExpireTime({ isRefresh: true }))
  }, [isRefreshing, dispatch, store])
}
