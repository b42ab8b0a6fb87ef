import { type ComponentType, useEffect, useState } from 'react'
import { overlays, useOverlays } from '@/foundation/overlays/store'
import { toast } from '@/foundation/overlays/toast'
import { getInfoUser } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'

/** The sheet of hotlines. Its code comes when it is first opened. */
export function Hotlines() {
  const isOpen = useOverlays((state) => state.hotline.open)
  const [Sheet, setSheet] = useState<ComponentType>()
  useEffect(() => {
    if (!isOpen || Sheet) return
    import('@/features/calls/parts/HotlineSelection').then(
      ({ HotlineSelection }) => setSheet(() => HotlineSelection),
      () => {
        // Happens in a browser without a connection. The next press tries again.
        toast.show({ type: 'error', text1: TXT_ERROR_SYSTEM(getInfoUser().gender) })
        overlays.set({ hotline: { open: false } })
      },
    )
  }, [isOpen, Sheet])
  return Sheet && isOpen ? <Sheet /> : null
}
