import { use, useEffect } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { GalleryScreen } from '@/components/gallery/GalleryScreen'
import { setI18nConfig } from '@/foundation/i18n'
import { parseUrlParamsString } from '@/foundation/utils/url'
import { GestureRoot } from '@/platform/gestureRoot'
import { keyboardViews } from '@/platform/keyboardViews'
import { links } from '@/platform/links'
import { splash } from '@/platform/splash'
import { store } from './store/store'
import { GlobalUI } from './ui/GlobalUI'

setI18nConfig()
const link = links.getInitialUrl()

/** The components without start-up, sign-in and navigators around them. "?group=buttons" opens that group. */
export function GalleryRoot() {
  const group = parseUrlParamsString(use(link))?.group
  useEffect(() => {
    void splash.hide()
  }, [])
  return (
    <GestureRoot style={{ flex: 1 }}>
      <SafeAreaProvider>
        <keyboardViews.KeyboardProvider>
          <Provider store={store}>
            <GlobalUI>
              <GalleryScreen initialGroup={group} />
            </GlobalUI>
          </Provider>
        </keyboardViews.KeyboardProvider>
      </SafeAreaProvider>
    </GestureRoot>
  )
}
