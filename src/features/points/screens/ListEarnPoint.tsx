import { useEffect, useRef, useState } from 'react'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { PopupRejectPoint } from '@/components/dialogs/PopupRejectPoint'
import { NO_REASON, RejectReason } from '@/components/dialogs/RejectReason'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser, useCustomer } from '@/foundation/utils/customer'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { sleep } from '@/foundation/utils/timers'
import { EarnPointCard } from '../parts/pending/EarnPointCard'
import { PendingPointsFooter } from '../parts/pending/PendingPointsFooter'
import { customGlobalRejectPointAlertStyle } from '../rejection'
import {
  acptRejectPendingPoint,
  entryKeyOf,
  type PendingPointEntry,
  startGetEarnPoint,
} from '../requests/pendingPoints'
import { useWaitingPoints } from '../shared/useWaitingPoints'
import { slotOfEarnPoints } from '../state/waitingPoints'

/** In ms. The back-end lists an entry for a moment after it was decided. */
const UNTIL_APPLIED = 2000
const UNTIL_LISTED = 1000

const TRY_AGAIN = 'Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau.'
const NOTHING: readonly PendingPointEntry[] = []

/** What the customer is about to reject. It is kept here, as the choice changes when the list loads anew. */
type Rejection = { isShown: boolean; keys: string[]; points: number }

const sumOf = (entries: readonly PendingPointEntry[]) =>
  entries.reduce((sum, { point }) => sum + Number(point ?? 0), 0)

/** Purchases whose points wait until the customer accepts or rejects them, one by one or all at once. */
export function ListEarnPoint({ navigation }: ScreenProps<'ListEarnPoint'>) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const slot = useAppSelector((state) => state.homeReducer.listEarnPoint)
  const { list: loaded, forget } = useWaitingPoints()
  /** The back-end may still list what was decided, so the list stays away until the screen is opened anew. */
  const [isAllHandled, setAllHandled] = useState(false)
  const entries = isAllHandled ? NOTHING : loaded

  const [chosen, setChosen] = useState<string[]>([])
  const [reason, setReason] = useState(NO_REASON)
  const [rejection, setRejection] = useState<Rejection>({ isShown: false, keys: [], points: 0 })

  useEffect(() => void dispatch(startGetEarnPoint()), [dispatch])
  /** After a decision that didn't count, the list loads anew with the same choice. */
  const keepsChoice = useRef(false)
  useEffect(() => {
    const keys = loaded.map(entryKeyOf)
    const isKept = keepsChoice.current
    keepsChoice.current = false
    setChosen((before) => (isKept ? keys.filter((key) => before.includes(key)) : keys))
  }, [loaded])

  const load = () => dispatch(startGetEarnPoint())
  const isAllChosen = chosen.length > 0 && chosen.length === loaded.length

  async function decide(isAccept: boolean, keys: string[]): Promise<void> {
    // The loader takes a moment to cover the buttons.
    if (store.getState().pendingPointReducer.fetching) return
    setRejection({ ...rejection, isShown: false })
    const isEverything = isAllChosen && keys.length === loaded.length
    const note = isAccept ? '' : reason.text
    const decisions = keys.map((entryKey) => ({ entryKey, note: note || entryKey }))
    const send = async () => {
      const { data } = await dispatch(acptRejectPendingPoint(isAccept, decisions))
      await sleep(data.success ? UNTIL_APPLIED + UNTIL_LISTED : UNTIL_APPLIED)
      return data.success
    }
    const isApplied = await withLoader(send(), 'Đang xử lý')
    if (!isApplied) {
      // The decision may have counted, and only its answer was lost. Otherwise the customer finds the reason again.
      keepsChoice.current = true
      void load()
      tell({ message: TRY_AGAIN })
      return
    }
    setReason(NO_REASON)
    const goOn = () => {
      void load()
      forget()
      setChosen([])
      if (isEverything) setAllHandled(true)
    }
    const verb = isAccept ? 'tích' : 'từ chối'
    tell({
      message: `${getInfoUser().gender} vừa ${verb} thành công ${keys.length} đơn hàng. Truy cập "Xem điểm" để kiểm tra các giao dịch điểm của mình`,
      onConfirmPressed: goOn,
      onClosePressed: goOn,
      onCancelPressed: goOn,
    })
  }

  function askToReject(keys: string[]): void {
    const count = keys.length === loaded.length ? 'tất cả' : keys.length
    customGlobalRejectPointAlertStyle({
      message: `Bạn có chắc muốn từ chối ${count} giao dịch điểm không? Điểm sau khi từ chối sẽ không thể sử dụng và không thể hoàn tác`,
      onConfirmPressed: () => void decide(true, keys),
      onCancelPressed: () => {
        if (String(keys) !== String(rejection.keys)) setReason(NO_REASON)
        setChosen(keys)
        const points = sumOf(loaded.filter((entry) => keys.includes(entryKeyOf(entry))))
        setRejection({ isShown: true, keys, points })
      },
    })
  }

  const { gender } = useCustomer()
  const rejected = formatDisplayPoint(rejection.points, '')
  const footer = (
    <PendingPointsFooter
      chosen={chosen.length}
      isAllChosen={isAllChosen}
      total={sumOf(loaded)}
      disabled={rejection.isShown || slot.fetching}
      onToggleAll={() => setChosen(isAllChosen ? [] : loaded.map(entryKeyOf))}
      onReject={() => askToReject(chosen)}
      onAccept={() => void decide(true, chosen)}
    />
  )

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Điểm cần xác nhận"
      separate={false}
      onPressBack={() => navigation.goBack()}
      bottom={entries.length > 0 ? footer : undefined}
    >
      <ListPage
        {...requestProps({ ...slotOfEarnPoints(slot), data: entries }, load)}
        messageLoading="Đang lấy danh sách điểm cần xác nhận"
        messageEmpty="Hiện tại không có điểm cần xác nhận"
        data={entries}
        keyExtractor={({ hashID }) => hashID}
        renderItem={({ item }) => (
          <EarnPointCard data={item} showAlertConfirmReject={askToReject} acceptMultiplePoint={decide} />
        )}
      />
      <PopupRejectPoint
        visible={rejection.isShown}
        content={`${gender} vừa từ chối ${rejected} điểm. Điểm sau khi từ chối sẽ không thể sử dụng được. Nếu được, hãy cho chúng tôi biết lý do từ chối điểm của ${gender}`}
        // Both buttons reject, with the reason as it stands: the popup has no other way out.
        onCancelPress={() => void decide(false, rejection.keys)}
        onConfirmPress={() => void decide(false, rejection.keys)}
      >
        <RejectReason reason={reason} onChange={setReason} />
      </PopupRejectPoint>
    </WrapperContainerBase>
  )
}
