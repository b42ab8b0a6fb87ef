import type { InstallReferrer } from './types'

export const installReferrer: InstallReferrer = { get: async () => null }
