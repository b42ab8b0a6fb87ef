import { callHotline } from '@/features/calls/callHotline'
import { canSpeak } from '@/features/calls/microphone'
import type { AppThunk } from '@/features/slices'
import { service } from '@/foundation/services'
import { HOTLINE_REGEXT } from '@/foundation/text/spans'
import { openOutside } from '@/foundation/utils/links'

/** The first hotline of the call centre whose number stands in the text, however its digits are grouped. */
export function findHotline<Line extends { phone: string }>(
  text: string,
  hotlines: readonly Line[],
): Line | undefined {
  if (!HOTLINE_REGEXT.test(text)) return undefined
  const pieces = text.split(HOTLINE_REGEXT).map((piece) => piece?.replace(/[^A-Za-z0-9]/g, ''))
  return hotlines.find(({ phone }) => pieces.includes(phone))
}

/** A number in a message was pressed. The call centre's own are called inside the app, others by the phone. */
export const callNumber =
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
    if (!hotline || !subscriber) return void openOutside(`tel:${number}`)
    if (await canSpeak()) callHotline({ hotline, subscriber })
  }
