import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { deviceInfo } from '@/platform/deviceInfo'
import { BaseView } from './BaseView'
import { BaseViewWithLoading, type BaseViewWithLoadingProps } from './BaseViewWithLoading'
import { HeaderTitle, type HeaderTitleProps } from './HeaderTitle'

export type WrapperContainerBaseProps = BaseViewWithLoadingProps &
  Pick<HeaderTitleProps, 'nameTitle' | 'colorTitle' | 'componentsLeft' | 'componentsRight'> & {
    /** Style of the title bar. */
    styleHeader?: StyleProp<ViewStyle>
    /** Style of the strip around the title bar. */
    style?: StyleProp<ViewStyle>
  }

/** A screen: a title bar, and below it what its request has come to. */
export const WrapperContainerBase = memo(function WrapperContainerBase(props: WrapperContainerBaseProps) {
  const { nameTitle, colorTitle, componentsLeft, componentsRight, styleHeader, style, ...body } = props
  return (
    <BaseView>
      <View style={[styles.strip, style]}>
        <HeaderTitle
          subTitle
          addSize={2}
          nameTitle={nameTitle}
          colorTitle={colorTitle}
          componentsLeft={componentsLeft}
          componentsRight={componentsRight}
          style={styleHeader}
        />
      </View>
      <View style={styles.body}>
        <BaseViewWithLoading styleImageIcon={styles.picture} {...body} />
      </View>
    </BaseView>
  )
})

const styles = StyleSheet.create({
  strip: { paddingTop: deviceInfo.os === 'android' ? 24 : 12, backgroundColor: '#ffffff' },
  body: { flex: 1, backgroundColor: '#ffffff' },
  picture: { width: 300, height: 300 },
})
