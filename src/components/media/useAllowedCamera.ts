import { useEffect, useEffectEvent, useState } from 'react'
import { permission } from '@/device/permission'
import { tell } from '@/foundation/overlays/tell'
import { goToSettings } from '@/foundation/utils/openSettings'

/**
 * For screens that need the camera. A customer who refuses it leaves the screen, for the phone's settings or for the
 * screen below. `explain` shows the same message, for when an allowed camera fails.
 */
export function useAllowedCamera(leave: () => void) {
  const [isAllowed, setAllowed] = useState(false)
  const explain = () =>
    tell({
      message: 'Vui lòng vào cài đặt cấp quyền camera',
      onConfirmPressed: () => {
        leave()
        goToSettings()
      },
      onCancelPressed: leave,
      onClosePressed: leave,
    })
  const refuse = useEffectEvent(explain)
  useEffect(() => {
    let isMounted = true
    permission.checkPerCamera().then(
      () => isMounted && setAllowed(true),
      () => isMounted && refuse(),
    )
    return () => {
      isMounted = false
    }
  }, [])
  return { isAllowed, explain }
}
