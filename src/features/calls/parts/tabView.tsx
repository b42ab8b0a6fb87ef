/** Tabs for the call module, which itself keeps which one is open. */
import type { ComponentType, ReactNode } from 'react'
import { View } from 'react-native'
import { TabStrip } from '@/components/tabs/TabStrip'

type Tab = { key: string; title: string }
type Tabs = { index: number; routes: readonly Tab[] }
type TabBarProps = { navigationState: Tabs; jumpTo: (key: string) => void }

export const TabBar = ({ navigationState: { routes, index }, jumpTo }: TabBarProps) => (
  <TabStrip
    titles={routes.map(({ title }) => title)}
    index={index}
    onChange={(next) => jumpTo(routes[next].key)}
  />
)

type SceneProps = { route: Tab }

/** Draws each tab with the component under its key. */
export function SceneMap(scenes: Readonly<Record<string, ComponentType<SceneProps>>>) {
  return ({ route }: SceneProps): ReactNode => {
    const Scene = scenes[route.key]
    return <Scene route={route} />
  }
}

type TabViewProps = {
  navigationState: Tabs
  renderScene: (props: SceneProps) => ReactNode
  renderTabBar?: (props: TabBarProps) => ReactNode
  onIndexChange: (index: number) => void
}

export function TabView({
  navigationState,
  renderScene,
  renderTabBar = TabBar,
  onIndexChange,
}: TabViewProps) {
  const { routes, index } = navigationState
  const jumpTo = (key: string) => onIndexChange(routes.findIndex((tab) => tab.key === key))
  return (
    <View style={{ flex: 1 }}>
      {renderTabBar({ navigationState, jumpTo })}
      {renderScene({ route: routes[index] })}
    </View>
  )
}
