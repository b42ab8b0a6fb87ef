import { ENUM_ITEM_SUPPORT } from '@/foundation/constants/enum'
import type { PictureName } from '@/foundation/pictures/Picture'

export type TopicIcon = { icon: PictureName; backgroundColor: string }

const { WHASHING, TIVI, FREEZER, MOBILE, APPLIANCES } = ENUM_ITEM_SUPPORT

const ICONS: Readonly<Record<string, TopicIcon>> = {
  [WHASHING]: { icon: 'ic_washing_machine', backgroundColor: 'rgba(252, 235, 233, 1)' },
  [TIVI]: { icon: 'ic_television', backgroundColor: 'rgba(255, 251, 229, 1)' },
  [FREEZER]: { icon: 'ic_refrigerator', backgroundColor: 'rgba(241, 251, 234, 1)' },
  [MOBILE]: { icon: 'ic_smart_phone', backgroundColor: 'rgba(255, 227, 227, 1)' },
  [APPLIANCES]: { icon: 'ic_microwave', backgroundColor: 'rgba(236, 252, 233, 1)' },
}
const OTHER: TopicIcon = { icon: 'ic_watch', backgroundColor: 'rgba(235, 244, 250, 1)' }

/** How a product group is drawn. The server names them; groups that are new to the app look alike. */
export const getItemIcon = ({ tname }: { tname?: string | null }): TopicIcon =>
  (tname && Object.hasOwn(ICONS, tname) && ICONS[tname]) || OTHER
