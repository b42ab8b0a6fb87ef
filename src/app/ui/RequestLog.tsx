import { useState } from 'react'
import { AboveLayers } from '@/foundation/overlays/layers'
import { toast } from '@/foundation/overlays/toast'
import { LoggerButton } from './LoggerButton'

const load = () => import('@/components/requestLog/ModalLogger')
type ModalLogger = Awaited<ReturnType<typeof load>>['ModalLogger']

/** For testers: the log of the app's requests and the button that opens it, above loaders and alerts too. */
export function RequestLog() {
  const [visible, setVisible] = useState(false)
  const [Panel, setPanel] = useState<ModalLogger>()

  async function onPressCloseLogger() {
    if (!Panel) {
      try {
        const { ModalLogger } = await load()
        setPanel(() => ModalLogger)
      } catch {
        // Happens in a browser without a connection. The next press tries again.
        return toast.show({ type: 'error', text1: 'Chưa tải được log API' })
      }
    }
    setVisible((wasVisible) => !wasVisible)
  }

  return (
    <>
      <LoggerButton onPressCloseLogger={onPressCloseLogger} />
      <AboveLayers>
        {Panel ? <Panel visible={visible} onPressCloseLogger={onPressCloseLogger} /> : null}
      </AboveLayers>
    </>
  )
}
