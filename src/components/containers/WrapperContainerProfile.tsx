import type { ReactNode } from 'react'
import { View } from 'react-native'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { Colors } from '@/foundation/theme/colors'
import { fill, usePageTop } from './ScreenFrame'

export type WrapperContainerProfileProps = {
  nameTitle?: string
  onPressBack?: (() => void) | null
  separate?: boolean
  children?: ReactNode
}

/** A white page with a header, and nothing else. */
export function WrapperContainerProfile(props: WrapperContainerProfileProps) {
  const top = usePageTop(10)
  return (
    <View style={[fill.view, { backgroundColor: Colors.WHITE, paddingTop: top }]}>
      <HeaderMenu
        nameTitle={props.nameTitle}
        onPressBack={props.onPressBack}
        separate={props.separate ?? true}
      />
      {props.children}
    </View>
  )
}
