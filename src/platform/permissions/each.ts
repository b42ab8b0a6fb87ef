import type { PermissionName, PermissionStatus } from './types'

/** One after the other, since the system shows one dialog at a time. */
export async function forEach<N extends PermissionName>(
  names: readonly N[],
  ask: (name: N) => Promise<PermissionStatus>,
): Promise<Record<N, PermissionStatus>> {
  const statuses = {} as Record<N, PermissionStatus>
  for (const name of names) statuses[name] = await ask(name)
  return statuses
}
