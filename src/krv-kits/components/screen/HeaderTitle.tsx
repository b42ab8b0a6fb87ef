import type { ReactNode } from 'react'
import { StatusBar, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'

export type HeaderTitleProps = {
  nameTitle?: string
  colorTitle?: string
  /** Any number but 0 makes the title a little larger. */
  addSize?: number
  /** A lighter title. */
  subTitle?: boolean
  componentsLeft?: (() => ReactNode) | null
  componentsRight?: (() => ReactNode) | null
  style?: StyleProp<ViewStyle>
}

/** The title bar. The title stays in the middle, whatever stands at the sides. */
export function HeaderTitle(props: HeaderTitleProps) {
  const { nameTitle, colorTitle = '#2d65cb', componentsLeft, componentsRight } = props
  return (
    <View style={[styles.bar, props.style]}>
      <StatusBar barStyle="dark-content" />
      <MyText
        text={nameTitle}
        numberOfLines={1}
        addSize={props.addSize ? 6 : 4}
        typeFont={props.subTitle ? 'medium' : 'semiBold'}
        style={[styles.title, { color: colorTitle }]}
      />
      {componentsLeft ? <View style={[styles.side, styles.left]}>{componentsLeft()}</View> : null}
      {componentsRight ? <View style={[styles.side, styles.right]}>{componentsRight()}</View> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: Mixins.scale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: '#ffffff',
  },
  title: { maxWidth: Mixins.scale(300), textAlign: 'center' },
  side: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { left: Mixins.scale(16) },
  right: { right: Mixins.scale(16) },
})
