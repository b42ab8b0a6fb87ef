import { createStackNavigator } from '@react-navigation/stack'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { shallowEqual } from 'react-redux'
import { WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import type { ScreenProps } from '@/features/navigation'
import { resetCheckBillState } from '@/features/orders/requests/bills'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ground } from '@/foundation/theme/roles'
import { useInsets } from '@/foundation/theme/useInsets'
import { fromRoute, type HostRoute } from '../fromRoute'
import { type HostName, hosts } from '../hosts'
import { loadObjects, selectValues } from '../objects'

/** The parts of the app for each host, loaded before it is drawn. */
const objects: Partial<Record<HostName, object>> = {}

type Reader = (route: HostRoute, showPayment: (saleOrderId?: string) => void) => object
const readers: Partial<Record<HostName, Reader>> = fromRoute as Record<string, Reader>

/** Shows a feature module, and gives it the parts of the app that it works with. */
export function ModuleHost({ navigation, route }: ScreenProps<HostName>) {
  const { feature, entry, title, stack } = hosts[route.name]
  const [Stack] = useState(createStackNavigator)
  const values = useAppSelector((state) => selectValues(route.name, state), shallowEqual)
  const dispatch = useAppDispatch()

  // A notification or link that the customer taps while the module is open is about something else: it starts afresh.
  const { params } = route
  const [opening, setOpening] = useState({ params, count: 0 })
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 })

  function showPayment(saleOrderId?: string): void {
    if (!saleOrderId) return
    dispatch(resetCheckBillState())
    navigation.push('OrderDetailsFinance', { saleOrderId })
  }

  // Modules leave no room for the home indicator, so the host does, and tells them that none is needed.
  const insets = useInsets()
  return (
    <View style={[styles.host, { paddingBottom: insets.bottom }]}>
      <SafeAreaInsetsContext.Provider value={{ ...insets, bottom: 0 }}>
        <WrapperRepackContainer
          key={opening.count}
          infoModule={{ namePlugin: feature, container: entry }}
          name={title}
          navigation={navigation}
          {...{ [stack]: Stack }}
          {...objects[route.name]}
          {...values}
          {...readers[route.name]?.(route as HostRoute, showPayment)}
        />
      </SafeAreaInsetsContext.Provider>
    </View>
  )
}

const styles = StyleSheet.create({ host: { flex: 1, backgroundColor: ground.card } })

export async function loadHost(name: HostName): Promise<typeof ModuleHost> {
  objects[name] = await loadObjects(name)
  return ModuleHost
}
