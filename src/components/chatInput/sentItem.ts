export const ENUM_STATUS_ITEM_CHAT = { SENTING: 0, SUCCESS: 1, FAILED: 2 } as const

export type SentItem<Media = unknown> = {
  id: number
  /** When it was sent, in ms. */
  _id?: number
  _status: number
  _data: {
    /** Name of a packaged picture. */
    avatar: string
    title: string
    content: string
    /** In ms; "" in the template. */
    time: number | string
    medias: Media[]
  }
}

/** An empty message, from which all others are made. */
export const OBJECT_ITEM_CHAT: SentItem<never> = {
  id: 0,
  _status: ENUM_STATUS_ITEM_CHAT.SENTING,
  _data: { avatar: '', title: '', content: '', time: '', medias: [] },
}

export function sentItem<Media>(content: string, medias: Media[]): SentItem<Media> {
  const time = Date.now()
  const _data = { avatar: 'ic_state_information', title: '', time, content, medias }
  return { ...OBJECT_ITEM_CHAT, _id: time, _data }
}
