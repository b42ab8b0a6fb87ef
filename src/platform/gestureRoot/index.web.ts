import { createElement, useEffect } from 'react'
import { View, type ViewProps } from 'react-native'
import { dragRows } from './dragRows'

/** Browsers find the target of a gesture themselves. */
export function GestureRoot(props: ViewProps) {
  useEffect(dragRows, [])
  return createElement(View, props)
}
