import type { createStackNavigator } from '@react-navigation/stack'
import type { InfoModule } from '@/components/modules/WrapperRepack'
import type { HostObjects } from '@/components/modules/WrapperRepackContainer'
import type { ScreenProps } from '@/features/navigation'
import type { RouteObjectsOf } from './fromRoute'
import type { HostName, hosts } from './hosts'
import type { ObjectsOf } from './objects'

type StackNavigator = ReturnType<typeof createStackNavigator>

/** What the first view of a feature module is given, by the host that shows it. */
export type ModuleProps<Name extends HostName> = HostObjects &
  ObjectsOf<Name> &
  RouteObjectsOf<Name> &
  Record<(typeof hosts)[Name]['stack'], StackNavigator> & {
    infoModule: InfoModule
    /** The title of the host. */
    name: string
    /** The navigation of the host, which leads to the other screens of the app. */
    navigation: ScreenProps<Name>['navigation']
  }
