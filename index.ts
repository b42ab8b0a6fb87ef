import { registerRootComponent } from 'expo'
import { registerFonts } from '@/platform/fonts'
import { openKvStore } from '@/platform/kvStore'
import { showInFrame } from '@/platform/screen/frame'

async function start(): Promise<void> {
  if (showInFrame()) return
  const fonts = registerFonts()
  // Storage keys are read while modules load, so the store must be open before the app's first module.
  await openKvStore()
  const { Root } = await import('@/app/Root')
  await fonts
  registerRootComponent(Root)
}

void start()
