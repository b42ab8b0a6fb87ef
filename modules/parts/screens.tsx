import { createContext, use } from 'react'
import type { HostName } from '@/features/modules/hosts'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { ground } from '@/foundation/theme/roles'

/** For a module's own stack: its screens draw their headers themselves, and in browsers fill the window. */
export const screenOptions = {
  headerShown: false,
  cardStyle: { flex: 1, overflow: 'hidden', backgroundColor: ground.page },
} as const

/** Hands what the host has given on to all screens of a module. */
export const Given = createContext<object>({})
export const useGiven = <Host extends HostName>() => use(Given) as ModuleProps<Host>

/** For containers whose own page is white. */
export const greyPage = { backgroundColor: ground.page }
