import { type AppNavigation, navigate } from '@/features/navigation'
import { OUTGOING, saveDBCall } from './history'
import type { HotlineCallParams } from './routes'

type Navigation = Pick<AppNavigation, 'navigate'>

/** Opens the call to a hotline, and notes it in the history. */
export function callHotline(params: HotlineCallParams, navigation: Navigation = { navigate }): void {
  navigation.navigate('HotlineCall', { destination: 'GROUP_NOTHING', ...params })
  const { hotline } = params
  if (!hotline) return
  const { name, phone, thumbnail } = hotline
  void saveDBCall({ userName: name, numberPhone: phone, image: thumbnail }, OUTGOING)
}
