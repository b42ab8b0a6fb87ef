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
 * The programme whose bubble floats over the home tab: the customer's first, once it has something left. A bubble that is
 * there stays when the gifts run out; once closed, it stays away for as long as the home tab lives.
 */
export function useRewardBubble() {
  const { data, fetching } = useAppSelector(
    (state) => state.rewardProgramReducer.getListRewardProgramByCustomer,
  )
  // The bubble stays where the customer has dragged it while the programmes load anew.
  const [programs, setPrograms] = useState<typeof data>()
  const [isOffered, setOffered] = useState(false)
  const [isClosed, setClosed] = useState(false)
  if (!fetching && programs !== data) {
    setPrograms(data)
    const [first] = data ?? []
    const isLeft = first?.limitValues?.every(({ value }) => value && value.redeemValue < value.totalValue)
    if (!first?.rewardProgramId) setOffered(false)
    else if (isLeft) setOffered(true)
  }
  const { rewardProgramId, appIcon } = programs?.[0] ?? {}
  if (isClosed || !isOffered || !rewardProgramId) return undefined
  return { rewardProgramId, appIcon: appIcon ?? '', onClose: () => setClosed(true) }
}
