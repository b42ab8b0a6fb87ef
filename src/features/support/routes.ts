import type { RouteTable } from '@/features/navigation'

/** The tab height and the first inner screen; nobody reads them any more. */
type TicketParams = { heightTabBar?: number; nameScreen?: string } | undefined

export type SupportRoutes = {
  Chat: undefined
  SupportTicket: TicketParams
  CreateSugChatComponent: undefined
  /** Which one is open, also while a notice has opened another one over it. */
  DetailTicketChat: { ticketID: number }
  DetailTicketSuggestion: { ticketID: number }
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
