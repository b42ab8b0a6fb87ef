import { database } from '@/features/database/database'
import { WSService } from './socket/chatSocket'

/** Ends the chat and forgets it, with the calls that the phone remembers. */
export async function leaveChat(): Promise<void> {
  WSService.logout()
  await database.active.reset()
}
