import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { BuiltInLoadingView } from './BuiltInLoadingView'
import { ErrorView } from './ErrorView'

const none = () => {}
const frame = {
  navigation: { addListener: () => none, goBack: none },
  iconGoBack: 'ic_left',
  iconHome: 'ic_tabbar_home',
}

export default [
  {
    name: 'BuiltInLoadingView',
    isWide: true,
    Example: () => (
      <View style={{ height: 600 }}>
        <BuiltInLoadingView
          {...frame}
          source="ic_logo_introduce"
          percentComplete={0.6}
          name="Quà của tôi"
          version="1.0.0"
        />
      </View>
    ),
  },
  {
    name: 'ErrorView',
    isWide: true,
    Example: () => (
      <View style={{ height: 600 }}>
        <ErrorView {...frame} iconError="ic_error_new" reloadModule={none} />
      </View>
    ),
  },
] satisfies GalleryExample[]
