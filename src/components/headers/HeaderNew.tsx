import { memo, type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { BaseView } from '@/components/states/BaseView'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { keyboard } from '@/platform/keyboard'
import { HeaderMenu, type HeaderMenuProps } from './HeaderMenu'

type Props = Pick<HeaderMenuProps, 'nameTitle' | 'onPressBack' | 'onPressFilter' | 'isFetching'> & {
  /** Given it, the header also takes the back key while the screen has focus. */
  navigation?: ScreenNavigation
  children?: ReactNode
}

/** A page with its header, for modals and screens without a container. */
export const HeaderNew = memo(function HeaderNew({ navigation, children, ...header }: Props) {
  const { top } = useInsets()
  useBackOrPressBack(navigation, header.onPressBack)
  // Android's window moves up for the keyboard here, also above a screen that lets it shrink.
  useEffect(() => keyboard.setSoftInputMode('pan'), [])

  return (
    <BaseView style={[styles.page, { paddingTop: top + 12 }]}>
      <HeaderMenu {...header} />
      <View style={styles.body}>{children}</View>
    </BaseView>
  )
})

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.NEUTRALS_GRAY_3 },
  body: { flex: 1 },
})
