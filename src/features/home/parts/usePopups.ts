import { useState } from 'react'
import type { PopupProgram } from '@/features/gifts/state/rewardProgramReducer'
import { useAppSelector } from '@/features/store'
import { checkCampaignPopupWithKey, checkPopupWithException, HOME_POPUP_TYPE } from '../homePopupHelpers'

/** A popup that the home tab shows by itself. */
type HomePopup =
  | { kind: 'gifts'; id: 'gifts' }
  | { kind: 'birthday' | 'christmas' | 'offer'; id: number; program: PopupProgram }

/**
 * Gives the popup whose turn it is: they come one after another, only over the home tab, and none comes back once it has
 * gone. `end` lets the next one come, once nothing else covers the tab.
 */
export function usePopups(isCovered: boolean) {
  const gifts = useAppSelector((state) => state.wowGiftReducer)
  const programs = useAppSelector((state) => state.rewardProgramReducer.dataPopupGift.data)
  const isHome = useAppSelector((state) => state.screenReducer.screen_name === 'Home')
  const [ended, setEnded] = useState<readonly HomePopup['id'][]>([])

  const { success, error } = gifts.dataGiftWalletShowPopup
  const hasGifts =
    success && [...gifts.listWowGiftSelected, ...gifts.listWowGiftNormal].some(({ isClaimed }) => !isClaimed)
  // Gifts that arrive while the customer is on another screen wait in the wallet, without a popup.
  const [latest, setLatest] = useState<typeof gifts>()
  const [areTold, setTold] = useState(false)
  if (gifts !== latest) {
    setLatest(gifts)
    if (hasGifts && isHome) setTold(true)
  }

  const birthday = checkCampaignPopupWithKey(programs, HOME_POPUP_TYPE.BIRTHDAY_CARD)
  const christmas = checkCampaignPopupWithKey(programs, HOME_POPUP_TYPE.CHRISTMAS_2024)
  const offer = checkPopupWithException(programs?.[0])

  const due: HomePopup[] = []
  if (hasGifts && areTold) due.push({ kind: 'gifts', id: 'gifts' })
  if (birthday) due.push({ kind: 'birthday', id: birthday.popupCustomerId, program: birthday })
  if (christmas) due.push({ kind: 'christmas', id: christmas.popupCustomerId, program: christmas })
  if (offer) due.push({ kind: 'offer', id: offer.popupCustomerId, program: offer })

  // Gifts go first, so the others wait until it is known whether there are any.
  const isKnown = success || error
  return {
    popup: isKnown && isHome && !isCovered ? due.find(({ id }) => !ended.includes(id)) : undefined,
    end: (id: HomePopup['id']) => setEnded((ids) => [...ids, id]),
  }
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** What a list of the home tab's steps is made of. */
export const ENUM_HOME_STEP = {
  TOOLTIP: 'TOOLTIP',
  WOW_GIFT_POPUP: 'WOW_GIFT_POPUP',
  REMIND_CONFIRM_POINT_POPUP: 'REMIND_CONFIRM_POINT_POPUP',
  REMIND_NOTIFICATION_ON_POPUP: 'REMIND_NOTIFICATION_ON_POPUP',
} as const

type Steps = readonly { type: string }[]

export const isExistItem = (steps: Steps, type: string): boolean => steps.some((step) => step.type === type)

/** Whether the first step of this type is the last of all. */
export const isLastOrderItem = (steps: Steps | null | undefined, type: string): boolean =>
  !!steps?.length && steps.findIndex((step) => step.type === type) === steps.length - 1
