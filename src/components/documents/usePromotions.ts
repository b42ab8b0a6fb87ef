import { useEffect, useState } from 'react'
import { API_CONST } from '@/foundation/constants/api'
import { send } from '@/network/http'

type Line = { key?: string; value?: string }

export type Promotion = { name?: Line; content?: Line; time?: Line; condition?: Line }

/** The current promotions, asked for once. Without an answer there are none, and nobody is told. */
export function usePromotions(): Promotion[] {
  const [promotions, setPromotions] = useState<Promotion[]>([])
  useEffect(() => {
    // A new address each time, so that no cache answers.
    send({ url: `${API_CONST.URL_PROMOTIONS}?lastTime${Date.now()}` })
      .then(({ status, text }) => {
        if (status < 200 || status > 299) return
        const { data } = JSON.parse(text)
        setPromotions(Array.isArray(data) ? data : [])
      })
      .catch(() => {})
  }, [])
  return promotions
}
