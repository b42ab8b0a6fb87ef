import type { ReactNode } from 'react'
import type { ImageStyle, StyleProp } from 'react-native'
import type { ScreenNavigation } from '@/components/containers/navigation'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { TouchArea } from '@/krv-kits/components/controls/TouchArea'
import { Image } from '@/krv-kits/components/media/Image'
import { WrapperContainerBase } from '@/krv-kits/components/screen/WrapperContainerBase'
import { HostMixins } from '@/krv-kits/components/theme/mixins'

export type KitFrameProps = {
  navigation: ScreenNavigation
  iconGoBack?: PictureSource
  styleIconGoBack?: StyleProp<ImageStyle>
  iconHome?: PictureSource
  styleIconHome?: StyleProp<ImageStyle>
  homeNavigator?: () => void
  children?: ReactNode
}

type IconProps = {
  label: string
  source?: PictureSource
  style?: StyleProp<ImageStyle>
  onPress?: () => void
}

const Icon = ({ label, source, style, onPress }: IconProps) => (
  <TouchArea size={32} accessibilityLabel={label} onPress={onPress}>
    <Image source={source} style={style ?? HostMixins.scaleImage(32, 32)} />
  </TouchArea>
)

/** The frame of `BuiltInLoadingView` and `ErrorView`: that of the group's kit, with buttons to go back and home. */
export const KitFrame = ({ navigation, children, ...props }: KitFrameProps) => (
  <WrapperContainerBase
    componentsLeft={() => (
      <Icon
        label="Quay lại"
        source={props.iconGoBack}
        style={props.styleIconGoBack}
        onPress={() => navigation.goBack()}
      />
    )}
    componentsRight={() => (
      <Icon
        label="Trang chủ"
        source={props.iconHome}
        style={props.styleIconHome}
        onPress={props.homeNavigator}
      />
    )}
  >
    {children}
  </WrapperContainerBase>
)
