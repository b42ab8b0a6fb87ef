import type { RouteTable } from '@/features/navigation'

/** The tab height and the first inner screen. No screen reads them. */
type TicketParams = { heightTabBar?: number; nameScreen?: string } | undefined

export type SupportRoutes = {
  Chat: undefined
  SupportTicket: TicketParams
  CreateSugChatComponent: undefined
  /** The ticket of this screen, also while a notice has opened another ticket over it. */
  DetailTicketChat: { ticketID: number } | undefined
  DetailTicketSuggestion: { ticketID: number } | undefined
}

export const supportRoutes: RouteTable<SupportRoutes> = {
  Chat: { load: async () => (await import('./screens/ChatScreen')).ChatScreen },
  SupportTicket: {
    load: async () => (await import('./screens/SupportTicket')).SupportTicket,
    initialParams: { heightTabBar: 0, nameScreen: 'MainSupportTicket' },
  },
  CreateSugChatComponent: {
    load: async () => (await import('./screens/CreateSugChatComponent')).CreateSugChatComponent,
  },
  DetailTicketChat: { load: async () => (await import('./screens/DetailTicketChat')).DetailTicketChat },
  DetailTicketSuggestion: {
    load: async () => (await import('./screens/DetailTicketChat')).DetailTicketSuggestion,
  },
}
