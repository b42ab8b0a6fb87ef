/** A ticket that has not arrived yet. It is kept when the form or the app closes, and deleted at the sign-out. */
import { storage } from '@/foundation/storage/storage'
import { files } from '@/platform/files'
import type { NewTicket, Ticket } from './state/tickets'
import { type Attempt, findLanded } from './ticketRules'

const KEY = 'SUPPORT_TICKET_DRAFT'

export type Draft = Pick<NewTicket['_data'], 'content' | 'medias' | 'topicId'>

export const saveDraft = (draft: Draft & Attempt): void => void storage.setItem(KEY, JSON.stringify(draft))
export const deleteDraft = (): void => void storage.deleteKeys([KEY])

/**
 * The draft, which is empty if the ticket has arrived after all. Files that the phone has deleted meanwhile are left
 * out.
 */
export async function readDraft(tickets: readonly Ticket[]): Promise<Draft> {
  const draft: (Draft & Attempt) | null = JSON.parse(storage.getItem(KEY) ?? 'null')
  if (!draft || findLanded(tickets, draft)) return { content: '', medias: [] }
  const areThere = await Promise.all(draft.medias.map(({ path }) => files.exists(path)))
  return { ...draft, medias: draft.medias.filter((_, index) => areThere[index]) }
}
