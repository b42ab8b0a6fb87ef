import * as kit from '@krv-kits/components'
import type { StackScreenProps } from '@react-navigation/stack'
import { Platform, ScrollView } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Card } from '../parts/Card'
import { Given, screenOptions, useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { pages } from './pages'

type Screens = { Pages: undefined; Page: { title: keyof typeof pages } }

const useHost = useGiven<'TestingModule'>

/** In browsers the pictures lie on the page's own host. */
const pictures =
  (Platform.OS === 'web' ? '' : process.env.EXPO_PUBLIC_ORIGIN) + (process.env.EXPO_PUBLIC_STATIC_HOST ?? '')

function Pages({ navigation }: StackScreenProps<Screens, 'Pages'>) {
  const { WrapperContainerBase, ScrollPage, MyText, name, source, navigation: host } = useHost()
  return (
    <WrapperContainerBase navigation={host} nameTitle={name} separate={false} onPressBack={host.goBack}>
      <ScrollPage>
        <kit.Image source={source} resizeMode="contain" style={{ height: 40 }} />
        {(Object.keys(pages) as (keyof typeof pages)[]).map((title) => (
          <Card key={title} onPress={() => navigation.navigate('Page', { title })}>
            <MyText text={title} category="subtitle.1" style={texts.title} />
          </Card>
        ))}
      </ScrollPage>
    </WrapperContainerBase>
  )
}

function PageScreen({ navigation, route }: StackScreenProps<Screens, 'Page'>) {
  const { WrapperContainerBase } = useHost()
  const { title } = route.params
  const Shown = pages[title]
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={title}
      separate={false}
      onPressBack={navigation.goBack}
    >
      <ScrollView>
        <Shown kit={kit} pictures={pictures} />
      </ScrollView>
    </WrapperContainerBase>
  )
}

/** Shows the group's component kit, component by component, as feature modules can use it. */
export default function Culture(props: ModuleProps<'TestingModule'>) {
  const { Stack } = props
  return (
    <Given value={props}>
      <Stack.Navigator screenOptions={screenOptions}>
        <Stack.Screen name="Pages" component={Pages} />
        <Stack.Screen name="Page" component={PageScreen as never} />
      </Stack.Navigator>
    </Given>
  )
}
