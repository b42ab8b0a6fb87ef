import { useState } from 'react'
import { useAppSelector } from '@/features/store'

/** What the popup of the home tab says of the gifts that are set aside for the customer. */
export function useWowGifts() {
  const { dataGiftWalletShowPopup, dataDoAcceptPopupGift, dataDoBatchAcceptPopupGift } = useAppSelector(
    (state) => state.wowGiftReducer,
  )
  return {
    count: dataGiftWalletShowPopup.data?.length ?? 0,
    isAccepting: dataDoAcceptPopupGift.fetching || dataDoBatchAcceptPopupGift.fetching,
  }
}

/**
 * The programme whose bubble floats over the home tab: the customer's first, while it has something left. Once closed, it
 * stays away for as long as the home tab lives.
 */
export function useRewardBubble() {
  const { data, fetching } = useAppSelector(
    (state) => state.rewardProgramReducer.getListRewardProgramByCustomer,
  )
  // The bubble stays where the customer has dragged it while the programmes load anew.
  const [programs, setPrograms] = useState(data)
  if (!fetching && programs !== data) setPrograms(data)
  const [isClosed, setClosed] = useState(false)
  const { rewardProgramId, appIcon, limitValues } = programs?.[0] ?? {}
  const isLeft = limitValues?.every(({ value }) => value.redeemValue < value.totalValue)
  if (isClosed || !rewardProgramId || !isLeft) return undefined
  return { rewardProgramId, appIcon: appIcon ?? '', onClose: () => setClosed(true) }
}
