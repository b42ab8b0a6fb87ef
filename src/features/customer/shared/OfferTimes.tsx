import { CheckList } from '@/components/lists/CheckList'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { formatOfferTime, timeId } from '../offers'
import { getOfferTimesV2, updateSelectedOfferTimes } from '../requests/offerPreferences'
import type { OfferTime } from '../state/userReducer'

type OfferTimesProps = { setModalOfferTimes: (isShown: false) => void }

/** The sheet in which customers tick the times of day at which they want offers. */
export function OfferTimes({ setModalOfferTimes }: OfferTimesProps) {
  const dispatch = useAppDispatch()
  const { offerTimes, selectedOfferTimes, isModifyingOfferTimes } = useAppSelector(
    (state) => state.userReducer,
  )
  const isChosen = (time: OfferTime) =>
    selectedOfferTimes?.some((other) => timeId(other) === timeId(time)) ?? false
  const isAllChosen = offerTimes.length > 0 && offerTimes.every(isChosen)

  const toggle = (time: OfferTime) => dispatch(updateSelectedOfferTimes(time))
  const toggleAll = () => {
    for (const time of offerTimes) if (isChosen(time) === isAllChosen) toggle(time)
  }
  return (
    <PickerSheet title="Chọn thời gian" snapPointsList={['55%']} onClosed={() => setModalOfferTimes(false)}>
      <CheckList
        items={offerTimes}
        isLoading={isModifyingOfferTimes}
        onRetry={() => void dispatch(getOfferTimesV2())}
        idOf={timeId}
        labelOf={formatOfferTime}
        isChosen={isChosen}
        onToggle={toggle}
        isAllChosen={isAllChosen}
        onToggleAll={toggleAll}
      />
    </PickerSheet>
  )
}
