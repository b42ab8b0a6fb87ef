import { useEffect } from 'react'
import { AddressNavigator } from './AddressNavigator'
import { followLinks } from './followLinks'
import { MainTab } from './MainTab'
import { ReportButton } from './ReportButton'
import { RouteStack } from './RouteStack'
import { routes } from './routes'

const navigators = { Main: MainTab, AddressStack: AddressNavigator }

/** What a signed-in customer sees: the tabs, and the screens of the features above them. */
export function MainNavigator() {
  useEffect(followLinks, [])
  return (
    <>
      <RouteStack routes={routes.main} initialRouteName="Main" own={navigators} />
      <ReportButton />
    </>
  )
}
