import { Tag } from '@/components/marks/Tag'
import { MyText } from '@/components/text/MyText'
import { readable } from '@/foundation/theme/roles'
import type { OrderStatusBadge } from '../status'

type StatusOrderProps = {
  data?: OrderStatusBadge
  /** Coloured letters alone, as at the head of a detail. */
  isPlain?: boolean
}

export function StatusOrder({ data, isPlain }: StatusOrderProps) {
  if (!data) return null
  if (isPlain) {
    return <MyText text={data.title} category="caption" style={{ color: readable(data.colorText) }} />
  }
  return <Tag text={data.title} color={data.colorText} fill={data.backgroundColor} category="overline" />
}
