import { registerRootComponent } from 'expo'
import { registerFonts } from '@/platform/fonts'
import { openKvStore } from '@/platform/kvStore'

// Storage keys are read while modules load, so the store must be open before the app's first module.
async function start(): Promise<void> {
  registerFonts()
  await openKvStore()
  const { Root } = await import('@/app/Root')
  registerRootComponent(Root)
}

void start()
