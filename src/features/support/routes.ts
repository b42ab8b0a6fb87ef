import type { RouteTable } from '../navigation'

/** The tab height and the first inner screen; nobody reads them any more. */
type TicketParams = { heightTabBar?: number; nameScreen?: string } | undefined

export type SupportRoutes = {
  Chat: undefined
  SupportTicket: TicketParams
  CreateSugChatComponent: undefined
  DetailTicketChat: undefined
}

export const supportRoutes: RouteTable<SupportRoutes> = {
  Chat: { load: async () => (await import('./chat/ChatScreen')).ChatScreen },
  SupportTicket: { initialParams: { heightTabBar: 0, nameScreen: 'MainSupportTicket' } },
  CreateSugChatComponent: {},
  DetailTicketChat: {},
}
