import type { ReactNode } from 'react'
import type { ScrollViewProps } from 'react-native'
import { StyleSheet } from 'react-native'
import { HeaderLogin, type HeaderLoginProps } from '@/components/headers/HeaderLogin'
import { BaseView } from '@/components/states/BaseView'
import { Colors } from '@/foundation/theme/colors'
import { keyboardViews } from '@/platform/keyboardViews'
import { DismissKeyboardArea } from './DismissKeyboardArea'
import { fill } from './ScreenFrame'
import { BackKeyBinding } from './useFocusedBackKey'

export type WrapperContainerLoginProps = ScrollViewProps & HeaderLoginProps & { children?: ReactNode }

/** The frame of the sign-in screens. The page doesn't scroll; it only moves for the keyboard. */
export function WrapperContainerLogin(props: WrapperContainerLoginProps) {
  const { title, isBack, onBackPress, children, ...scroll } = props
  return (
    <BaseView style={styles.page}>
      <BackKeyBinding onBack={onBackPress} />
      <keyboardViews.KeyboardAwareScrollView
        keyboardShouldPersistTaps="always"
        // On a low screen the page moves up until the button below the field is in sight too.
        fieldOffset={170}
        scrollEnabled={false}
        bounces={false}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
        {...scroll}
      >
        <DismissKeyboardArea style={fill.content}>
          <HeaderLogin title={title} isBack={isBack} onBackPress={onBackPress} />
          {children}
        </DismissKeyboardArea>
      </keyboardViews.KeyboardAwareScrollView>
    </BaseView>
  )
}

const styles = StyleSheet.create({
  // The header keeps clear of the status bar.
  page: { backgroundColor: Colors.WHITE, paddingTop: 0 },
  content: { flexGrow: 1, paddingHorizontal: 16 },
})
