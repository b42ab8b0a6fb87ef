import { useEffect, useState } from 'react'
import { files } from '@/platform/files'
import { playerSource } from './mediaSource'

const MOMENT = 10_000

/** A picture taken out of a film. Undefined until it is ready, and when the film can't be read. */
export function useStill(film: string | undefined): string | undefined {
  const [still, setStill] = useState<{ film: string; link: string }>()

  useEffect(() => {
    if (!film) return
    let isMounted = true
    let link: string | undefined
    const forget = () => {
      if (link) files.delete(link).catch(() => {})
    }
    async function make(address: string): Promise<void> {
      const { makeStill } = await import('@/platform/video')
      // A player loads no more of a long film than the picture needs.
      link = await makeStill(playerSource(address), { time: MOMENT })
      if (isMounted) setStill({ film: address, link })
      else forget()
    }
    make(film).catch(() => {})
    return () => {
      isMounted = false
      forget()
    }
  }, [film])

  return still?.film === film ? still?.link : undefined
}
