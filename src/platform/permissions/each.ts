import type { PermissionName, PermissionStatus } from './types'

/** One after the other, since the system shows one dialog at a time. */
export async function forEach<N extends PermissionName>(
  names: readonly N[],
  statusOf: (name: N) => Promise<PermissionStatus>,
): Promise<Record<N, PermissionStatus>> {
  const statuses = {} as Record<N, PermissionStatus>
  for (const name of names) statuses[name] = await statusOf(name)
  return statuses
}
