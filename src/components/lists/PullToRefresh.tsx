import { useEffect, useRef, useState } from 'react'
import { toast } from '@/foundation/overlays/toast'
import { Colors } from '@/foundation/theme/colors'
import { getInfoUser } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { RefreshControl } from '@/platform/refreshControl'
import type { RefreshControlProps } from '@/platform/refreshControl/types'

/** How a request ended: see `Outcome` of the features' calls. */
export type Ended = { error?: { errorReason?: string } } | undefined

type PullToRefreshProps = Omit<RefreshControlProps, 'refreshing' | 'onRefresh' | 'colors' | 'tintColor'> & {
  /** Loads again. The indicator turns until that has ended. */
  onPull: () => unknown
}

/** For the `refreshControl` of whatever scrolls. The page stays in sight, so a failure is told beside it. */
export function PullToRefresh({ onPull, ...given }: PullToRefreshProps) {
  const [isPulled, setPulled] = useState(false)
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])

  async function refresh() {
    setPulled(true)
    // Feature modules may give a function whose promise rejects.
    const ended = await Promise.resolve(onPull()).then(
      (outcome) => outcome as Ended,
      (error) => ({ error: Object(error) }),
    )
    if (!isMounted.current) return
    setPulled(false)
    if (!ended?.error) return
    const text1 = ended.error.errorReason || TXT_ERROR_SYSTEM(getInfoUser().gender)
    toast.show({ type: 'error', text1 })
  }
  return (
    <RefreshControl
      {...given}
      refreshing={isPulled}
      onRefresh={refresh}
      colors={[Colors.PRIMARY]}
      tintColor={Colors.PRIMARY}
    />
  )
}
