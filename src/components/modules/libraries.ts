import * as React from 'react'
import * as JsxRuntime from 'react/jsx-runtime'
import * as ReactNative from 'react-native'
import * as ReactRedux from 'react-redux'
import { withoutNulls } from './withoutNulls'

/** What feature modules import and don't bring along: two copies of React in one app don't work. */
export const loadLibraries = async () => ({
  react: React,
  'react/jsx-runtime': JsxRuntime,
  'react-native': ReactNative,
  'react-redux': ReactRedux,
  '@krv-kits/components': withoutNulls(await import('@/krv-kits/components')),
})
