import { StatusBar, StyleSheet, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { Colors } from '@/foundation/theme/colors'
import { GestureRoot } from '@/platform/gestureRoot'
import { keyboardViews } from '@/platform/keyboardViews'
import { prepareProcess } from './boot/prepareProcess'
import { StartUp } from './boot/StartUp'
import { AppContainer } from './navigation/AppContainer'
import { store } from './store/store'
import { Calls } from './ui/Calls'
import { GlobalUI } from './ui/GlobalUI'
import { RequestLog } from './ui/RequestLog'

prepareProcess()

export function Root() {
  return (
    <GestureRoot style={styles.fill}>
      <SafeAreaProvider>
        <keyboardViews.KeyboardProvider>
          <View style={[styles.fill, styles.page]}>
            <StatusBar barStyle="dark-content" translucent backgroundColor="transparent" />
            <Provider store={store}>
              <GlobalUI>
                <AppContainer />
              </GlobalUI>
              <Calls />
            </Provider>
          </View>
        </keyboardViews.KeyboardProvider>
        <RequestLog />
        <StartUp />
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { backgroundColor: Colors.BACKGROUNG_APP },
})
