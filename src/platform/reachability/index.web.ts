import { netInfoReachability } from './netinfo'
import type { Reachability } from './types'

export const reachability: Reachability = netInfoReachability
