import { useEffect, useEffectEvent, useState } from 'react'
import { permission } from '@/device/permission'
import { tell } from '@/foundation/overlays/tell'
import { goToSettings } from '@/foundation/utils/openSettings'

/**
 * For screens that are nothing without the camera: who refuses it leaves them, for the settings or for what lies below.
 * `explain` says so again, when a camera fails that was allowed.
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
