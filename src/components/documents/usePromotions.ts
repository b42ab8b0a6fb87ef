import { useEffect, useState } from 'react'
import { send } from '@/network/http'
import { settings } from '@/platform/settings'

const URL = `${settings.STATIC_HOST}/vudiver/resource/thongtinkhuyenmai.json`

type Line = { key?: string; value?: string }

export type Promotion = { name?: Line; content?: Line; time?: Line; condition?: Line }

/** The current promotions, asked for once. A failure counts as no promotions. */
export function usePromotions(): Promotion[] {
  const [promotions, setPromotions] = useState<Promotion[]>([])
  useEffect(() => {
    // A new address each time, so that no cache answers.
    send({ url: `${URL}?lastTime${Date.now()}` })
      .then(({ status, text }) => {
        if (status < 200 || status > 299) return
        const { data } = JSON.parse(text)
        setPromotions(Array.isArray(data) ? data : [])
      })
      .catch(() => {})
  }, [])
  return promotions
}
