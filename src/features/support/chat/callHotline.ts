import { permission } from '@/device/permission'
import { navigate } from '@/features/navigation'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { service } from '@/foundation/services'
import { dial } from '@/foundation/text/actions'
import { HOTLINE_REGEXT } from '@/foundation/text/spans'

type Hotline = { phone: string }

/** The first hotline of the call centre whose number stands in the text, however its digits are grouped. */
export function findHotline<Line extends Hotline>(text: string, hotlines: readonly Line[]): Line | undefined {
  const numbers = text
    .split(HOTLINE_REGEXT)
    .filter(Boolean)
    .map((piece) => piece.replace(/[^A-Za-z0-9]/g, ''))
  return HOTLINE_REGEXT.test(text) ? hotlines.find(({ phone }) => numbers.includes(phone)) : undefined
}

const openSettings = () => void permission.OPEN_SETTINGS().catch(() => {})

/** A number in a message was pressed. The call centre's own are called inside the app, others by the phone. */
export const callHotline =
  (number: string): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const { subscriber, hotlineList } = getState().audioCallReducer
    if (subscriber === 'loading') {
      return service('showFlashMessage')('bottom', {
        message: 'Vui lòng thực hiện cuộc gọi sau giây lát',
        duration: 3000,
        type: 'info',
        style: { backgroundColor: '#3E4041' },
      })
    }
    const hotline = findHotline(number, hotlineList)
    if (!hotline || !subscriber) return dial(number)
    try {
      await permission.checkPermissionRecord()
    } catch {
      const message = 'Vui lòng cấp quyền Microphone để thực hiện chức năng này'
      return tell({ message, confirmText: 'Đi tới cài đặt', onConfirmPressed: openSettings })
    }
    navigate('HotlineCall', { destination: 'GROUP_NOTHING', hotline, subscriber })
  }
