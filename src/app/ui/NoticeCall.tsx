import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import type { LoadScreen } from '@/features/navigation'
import type { CallNoticeScreenProps } from '@/platform/callNotice/types'
import { LazyScreen } from '../navigation/LazyScreen'
import { store } from '../store/store'

const load: LoadScreen = async () =>
  (await import('@/features/calls/screens/NoticeCallScreen')).NoticeCallScreen

/** A ringing call on a locked phone. The app itself may not be open. */
export const NoticeCall = (props: CallNoticeScreenProps) => (
  <SafeAreaProvider>
    <Provider store={store}>
      <LazyScreen load={load} screenProps={{ route: undefined, ...props }} />
    </Provider>
  </SafeAreaProvider>
)
