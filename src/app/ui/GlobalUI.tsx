import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { BottomSheetContextProvider } from '@/foundation/overlays/bottomSheet'
import { GlobalContextProvider, getGlobalContextValue } from '@/foundation/overlays/globalContext'
import { BelowDialogs } from '@/foundation/overlays/layers'
import { type GlobalProps, type Insets, provideServices } from '@/foundation/services'
import { useInsets } from '@/foundation/theme/useInsets'
import { globalProps } from './globalProps'
import { Overlays } from './Overlays'

provideServices({
  ...globalProps,
  showModal: (options) => getGlobalContextValue().showModal(options),
  MyText,
})

/** Feature modules can't import the app's services. They find them in the global variable `props`. */
function publish(insets: Insets): void {
  provideServices({ insets })
  const scope = globalThis as { props?: GlobalProps }
  if (scope.props?.insets !== insets) scope.props = { ...globalProps, insets }
}

/** Stands around the navigators: every screen and every line of code below can open loader, alert or message. */
export function GlobalUI({ children }: { children?: ReactNode }) {
  // Screens read the safe area when they are first drawn, before any effect has run.
  publish(useInsets())
  return (
    <GlobalContextProvider>
      <BottomSheetContextProvider>
        <View style={styles.app}>
          <BelowDialogs>{children}</BelowDialogs>
          <Overlays />
        </View>
      </BottomSheetContextProvider>
    </GlobalContextProvider>
  )
}

const styles = StyleSheet.create({ app: { flex: 1 } })
