import { useEffect, useRef, useState } from 'react'
import { ModalBirthdayReward } from '@/components/documents/ModalBirthdayReward'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import { ChristmasCardModal } from '@/features/games/shared/ChristmasCardModal'
import { useAppNavigation } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { askCustomer } from '@/foundation/overlays/tell'
import { getInfoUser } from '@/foundation/utils/customer'
import { getVersion } from '@/foundation/utils/device'
import { openOutside } from '@/foundation/utils/links'
import { deviceInfo } from '@/platform/deviceInfo'
import { settings } from '@/platform/settings'
import { IsSeenNotifyEnum, listTabNotify, NotifyTypeEnum, type TabKey } from '../constants'
import { openNotification } from '../openings'
import { getUserNotify, loadMoreNotifi, markReadNotifi } from '../requests/notifications'
import { checkAppNeedUpdate, formatTimesNotify, isShowPopupDetailNotify } from '../rules'
import { slotOfNotices } from '../state/notifiReducer'
import type { NotifyExtraData, NotifyListItem } from '../state/records'
import type { Act } from './buttons'
import { NotifyItem, type NotifyItemProps } from './NotifyItem'
import { PopupViewDetailNotify } from './PopupViewDetailNotify'
import { useNotifyActions } from './useNotifyActions'
import { usePointDecision } from './usePointDecision'

/** The notifications that the customer has chosen, to delete them. */
export type Selection = { ids: readonly number[]; onChange: (ids: number[]) => void }

type ListNotifyProps = {
  tab: TabKey
  /** Without it nothing can be chosen. */
  selection?: Selection
}

type RowHandlers = Pick<NotifyItemProps, 'onPress' | 'onLongPress' | 'onAct'>

const STORE = deviceInfo.os === 'ios' ? settings.IOS_STORE_URL : settings.ANDROID_STORE_URL

function offerNewVersion(): void {
  const { gender } = getInfoUser()
  askCustomer({
    message: `${gender} vui lòng cập nhật phiên bản mới nhất để nhận các ưu đãi dành riêng cho ${gender}`,
    confirmText: 'Cập nhật ngay',
    cancelText: 'Đóng',
    onConfirmPressed: () => void openOutside(STORE),
  })
}

/** The notifications of one tab. A press opens what one is about, or chooses it while others are chosen. */
export function ListNotify({ tab, selection }: ListNotifyProps) {
  const dispatch = useAppDispatch()
  const slot = useAppSelector((state) => state.notifiReducer.dataTabNotify[tab])
  const { notifyTypeKeyFilter: filter } = listTabNotify.find(({ id }) => id === tab) ?? listTabNotify[0]
  const navigation = useAppNavigation()
  const [detail, setDetail] = useState<NotifyListItem>()
  const [reward, setReward] = useState<NotifyExtraData>()
  const [card, setCard] = useState<NotifyExtraData>()
  const points = usePointDecision(() => void dispatch(getUserNotify({}, filter)))
  const runAction = useNotifyActions()
  const ids = selection?.ids ?? []

  function open(notice: NotifyListItem): void {
    const extra = notice.dataExtraJson
    if (!extra) return
    if (checkAppNeedUpdate(extra.appVersion, getVersion())) offerNewVersion()
    if (extra.typeNotifyVudiver === NotifyTypeEnum.detailNotify) setReward(extra)
    else dispatch(openNotification(extra))
  }

  /** Once: each mark takes one off the badge. */
  function markRead({ id, isSeen }: NotifyListItem): void {
    if (isSeen !== IsSeenNotifyEnum.Yes) dispatch(markReadNotifi([id]))
  }

  function press(notice: NotifyListItem): void {
    if (selection && ids.length > 0) {
      const { id } = notice
      selection.onChange(ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id])
      return
    }
    markRead(notice)
    if (isShowPopupDetailNotify(notice)) setDetail(notice)
    open(notice)
  }

  function act(action: Act, notice: NotifyListItem): void {
    if (action !== 'call' && action !== 'open') markRead(notice)
    if (action === 'open') press(notice)
    else if (action === 'accept') void points.accept(notice)
    else if (action === 'reject') points.askToReject(notice)
    else if (action === 'card') setCard(notice.dataExtraJson ?? undefined)
    else if (notice.dataExtraJson) runAction(action, notice.dataExtraJson)
  }

  // The rows' handlers stay the same, so that only those rows are drawn again that have changed.
  const latest = useRef({ press, act, selection })
  useEffect(() => {
    latest.current = { press, act, selection }
  })
  const [handlers] = useState<RowHandlers>(() => ({
    onPress: (notice) => latest.current.press(notice),
    onLongPress: selection && (({ id }) => latest.current.selection?.onChange([id])),
    onAct: (action, notice) => latest.current.act(action, notice),
  }))

  function reload() {
    const isFirstLoad = slot.fetching && slot.listDataNotify.length === 0
    if (isFirstLoad) return
    selection?.onChange([])
    return dispatch(getUserNotify({ isRefetching: true }, filter))
  }

  const hide = () => setDetail(undefined)
  return (
    <>
      <ListPage
        {...requestProps(slotOfNotices(slot), reload)}
        messageLoading="Đang lấy danh sách thông báo"
        messageEmpty="Hiện tại không có thông báo"
        messageNetworkErrorCustom="Không có kết nối mạng. Vui lòng kết nối Wi-Fi hoặc 4G để trải nghiệm tính năng."
        data={slot.listDataNotify}
        extraData={ids}
        keyExtractor={({ id }) => String(id)}
        onMore={slot.isFullNotifi ? undefined : () => dispatch(loadMoreNotifi(filter))}
        renderItem={({ item }) => (
          <NotifyItem
            {...handlers}
            data={item}
            time={formatTimesNotify(item.createTime)}
            isExist={ids.includes(item.id)}
          />
        )}
        contentContainerStyle={{ gap: 20 }}
      />
      {points.popup}
      {reward ? (
        <ModalBirthdayReward
          showModalDetail
          data={reward}
          headerName={reward.headerName}
          navigation={navigation}
          onPressDimiss={() => setReward(undefined)}
        />
      ) : null}
      {card ? (
        <ChristmasCardModal
          headerTitle={card.headerName}
          htmlContent={card.intension}
          functionsData={card.functionDetail}
          actionClose={() => setCard(undefined)}
        />
      ) : null}
      {detail ? (
        <PopupViewDetailNotify
          isVisible
          notifyContent={detail}
          touchHideModal={hide}
          onUnderstoodPress={hide}
        />
      ) : null}
    </>
  )
}
