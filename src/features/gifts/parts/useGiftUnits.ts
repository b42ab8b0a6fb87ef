import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { hasReceived } from '../choice'
import {
  GetRewardUnitDescription,
  getAttributeByRewardProgramUnit,
  getRewardProgramLimit,
} from '../requests/rewardPrograms'
import type { RewardUnitDescription } from '../state/rewardProgramReducer'

const HAS_ENDED = 'KRV004'

/** The gifts of a programme, of which the customer can have one. Calls `leave` when the programme has ended. */
export function useGiftUnits(programId: number, leave: () => void) {
  const dispatch = useAppDispatch()
  const attributes = useAppSelector((state) => state.rewardProgramReducer.getAttributeByRewardProgram)
  const {
    data: units,
    fetching,
    error,
  } = useAppSelector((state) => state.rewardProgramReducer.GetRewardUnitDescription)
  const limits = useAppSelector((state) => state.rewardProgramReducer.getRewardProgramLimit.data)
  const [chosen, setChosen] = useState<RewardUnitDescription>()

  const loadLimit = useCallback(
    ([first]: readonly RewardUnitDescription[]) =>
      dispatch(
        getRewardProgramLimit(
          {
            rewardProgramIds: programId,
            attributes: { rewardProgramId: String(programId), rewardUnitId: first?.rewardUnitId },
          },
          true,
        ),
      ),
    [dispatch, programId],
  )
  const load = useCallback(async () => {
    setChosen(undefined)
    const ended = await dispatch(GetRewardUnitDescription({ rewardProgramId: programId }))
    if (ended.data?.length) void loadLimit(ended.data)
    return ended
  }, [dispatch, loadLimit, programId])
  useEffect(() => void load(), [load])

  /**
   * Loads the programme's texts, too. When the screen opens they are there already: the page that led here has loaded
   * them.
   */
  const reload = () => {
    void dispatch(getAttributeByRewardProgramUnit({ rewardProgramId: programId }, () => {}))
    return load()
  }

  const tellOfEnd = useEffectEvent(() =>
    tell({
      type: 'success',
      message: 'Rất tiếc, chương trình đã kết thúc, cảm ơn bạn đã quan tâm.',
      confirmText: 'Quay lại',
      onConfirmPressed: leave,
    }),
  )
  const hasEnded = attributes.errorReason === HAS_ENDED
  useEffect(() => {
    if (hasEnded) tellOfEnd()
  }, [hasEnded])

  function choose(unit: RewardUnitDescription): void {
    setChosen(unit)
    // The customer may have had a gift on another phone meanwhile.
    void loadLimit(units ?? [])
  }

  return {
    /** The programme's texts. */
    attributes: attributes.data,
    units,
    fetching,
    error,
    isReceived: hasReceived(limits),
    chosen,
    choose,
    reload,
  }
}
