import { Directory, File, Paths } from 'expo-file-system'
import { Asset } from 'expo-media-library'
import type { Files } from './types'

/** Callers use bare paths. The file system wants them with "file://". */
const address = (path: string) => (/^[a-z]+:/i.test(path) ? path : `file://${encodeURI(path)}`)
const bare = (uri: string) => decodeURI(uri.replace(/^file:\/\//, '').replace(/\/$/, ''))

function find(path: string): File | Directory | undefined {
  const { exists, isDirectory } = Paths.info(address(path))
  if (!exists) return undefined
  return isDirectory ? new Directory(address(path)) : new File(address(path))
}

function free(path: string): File {
  if (find(path)) throw new Error('A file of this name exists already.')
  return new File(address(path))
}

export const files: Files = {
  documentsPath: bare(Paths.document.uri),
  temporaryPath: bare(Paths.cache.uri),
  exists: async (path) => find(path) !== undefined,
  mkdir: async (path) => new Directory(address(path)).create({ intermediates: true, idempotent: true }),
  move: async (from, to) => {
    await new File(address(from)).move(free(to))
    return to
  },
  delete: async (path) => find(path)?.delete(),
  copyAsset: async (uri, to) => {
    // iOS names library items by "ph://"; only the library knows where their files lie.
    const source = uri.startsWith('ph://') ? await new Asset(uri).getUri() : address(uri)
    await new File(source).copy(free(to))
    return to
  },
}
