import type { ComponentType } from 'react'
import type { RefreshControlProps as NativeProps } from 'react-native'

export type RefreshControlProps = Pick<
  NativeProps,
  'refreshing' | 'onRefresh' | 'enabled' | 'colors' | 'tintColor' | 'progressViewOffset'
>

/** What a scroll view or list takes as `refreshControl`: pulled down at its top, it asks for new data. */
export type RefreshControl = ComponentType<RefreshControlProps>
