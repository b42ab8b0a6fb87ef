/** The customer's reusable shopping bags. A bag is linked again by scanning its code, as a purchase is. */
import { call, settle } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { tellFirmly } from '@/foundation/overlays/tell'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { bags, type GreenBagList, unlinking } from '../state/greenBagReducers'

export const getGreenBags = () =>
  call({
    document: queries.getListItemESGByCustomer,
    // An answer with `isError` is stored, too: the screen shows its reason.
    read: (answer: GreenBagList | null) => {
      if (!answer) throw setCustomError()
      return answer
    },
    events: {
      start: bags.start,
      succeed: bags.stop,
      fail: ({ errorReason }) => bags.stop({ isError: true, errReason: errorReason }),
    },
  })

const warn =
  (message: string): AppThunk =>
  () =>
    tellFirmly({ type: 'warning', message, confirmText: 'Đóng' })

export const unlinkGreenBag = (itemCode: string) =>
  call({
    document: mutations.actionLinkItemESGByCustomer,
    variables: { itemCode },
    at: 'acctionLinkItemESGByCustomer',
    key: itemCode,
    landed: async (dispatch): Promise<object | undefined> => {
      const list = (await settle(dispatch(getGreenBags())))?.lstItemEsgByCustomer
      if (!list) throw setCustomError()
      return list.some((bag) => bag.itemCode === itemCode && bag.linkStatus === 'LINKED') ? undefined : {}
    },
    events: {
      start: unlinking.start,
      succeed: () => [unlinking.stop(), getGreenBags()],
      fail: ({ errorReason }) => [warn(errorReason), unlinking.stop()],
    },
  })
