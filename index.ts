import { type ComponentType, createElement, useEffect, useState } from 'react'
import { registerFonts } from '@/platform/fonts'
import { openKvStore } from '@/platform/kvStore'
import { launch } from '@/platform/launch'
import { showInFrame } from '@/platform/screen/frame'
import { splash } from '@/platform/splash'

async function loadRoot(): Promise<ComponentType> {
  const fonts = registerFonts()
  // Storage keys are read while modules load, so the store must be open before the app's first module.
  await openKvStore()
  // Not `import()`: browsers would fetch what every start needs as one more file, after all others.
  const { Root } = require('@/app/Root') as typeof import('@/app/Root')
  await fonts
  return Root
}

if (!showInFrame()) {
  splash.hold()
  const loading = loadRoot()
  launch(function App() {
    const [Root, setRoot] = useState<ComponentType>()
    useEffect(() => {
      void loading.then((loaded) => setRoot(() => loaded))
    }, [])
    return Root ? createElement(Root) : null
  })
}
