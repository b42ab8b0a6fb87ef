import type { Files } from './types'

/**
 * The object addresses ("blob:…") of files, by the paths that they were given. Both end with the page, so nothing is
 * written to the disk.
 */
const named = new Map<string, string>()
const folders = new Set<string>()

async function isAlive(address: string): Promise<boolean> {
  if (!/^(blob|data):/.test(address)) return false
  try {
    return (await fetch(address)).ok
  } catch {
    return false
  }
}

function name(address: string, path: string): string {
  if (named.has(path)) throw new Error('A file of this name exists already.')
  named.set(path, address)
  return address
}

export const files: Files = {
  documentsPath: '/documents',
  temporaryPath: '/temporary',
  exists: async (path) => folders.has(path) || isAlive(named.get(path) ?? path),
  mkdir: async (path) => {
    folders.add(path)
  },
  move: async (from, to) => {
    const address = named.get(from) ?? from
    if (!(await isAlive(address))) throw new Error('There is no such file.')
    const moved = name(address, to)
    named.delete(from)
    return moved
  },
  delete: async (path) => {
    const address = named.get(path) ?? path
    for (const [key, value] of named) if (value === address) named.delete(key)
    folders.delete(path)
    if (address.startsWith('blob:')) URL.revokeObjectURL(address)
  },
  copyAsset: async (uri, to) => name(URL.createObjectURL(await (await fetch(uri)).blob()), to),
}
