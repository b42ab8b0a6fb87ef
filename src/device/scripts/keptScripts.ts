import type { AsyncStore } from '@/platform/asyncStore/types'

/** The signatures of the scripts that a module ran with, by their ids. */
export type Release = Record<string, string>

const RELEASE = 'SCRIPTS/'
const textsOf = (container: string) => `SCRIPT/${container}/`

/**
 * Keeps scripts on the phone, each under its signature. So the scripts of a newer release don't replace those of the
 * last one, which stay until the newer release has proved to run. When the store fails, nothing is kept.
 */
export function keepScripts(store: AsyncStore) {
  async function readRelease(container: string): Promise<Release> {
    try {
      return JSON.parse((await store.getItem(RELEASE + container)) ?? '{}')
    } catch {
      return {}
    }
  }

  async function deleteTexts(container: string, isOld: (signature: string) => boolean): Promise<void> {
    const area = textsOf(container)
    const old = (await store.getAllKeys()).filter(
      (key) => key.startsWith(area) && isOld(key.slice(area.length)),
    )
    for (const key of old) await store.removeItem(key)
  }

  return {
    /** What the module last ran with. */
    readRelease,
    readText: (container: string, signature: string): Promise<string | null> =>
      store.getItem(textsOf(container) + signature).catch(() => null),
    /** Tells whether the text is kept. */
    keepText: (container: string, signature: string, text: string): Promise<boolean> =>
      store.setItem(textsOf(container) + signature, text).then(
        () => true,
        () => false,
      ),
    /** The module runs with these scripts; those of the release before are no longer needed. */
    async keepRelease(container: string, scripts: Release): Promise<void> {
      const last = await readRelease(container)
      // The same container means the same release. Its scripts that this run hasn't needed yet stay on the list.
      const release = last[container] === scripts[container] ? { ...last, ...scripts } : scripts
      await store.setItem(RELEASE + container, JSON.stringify(release))
      const signatures = Object.values(release)
      await deleteTexts(container, (signature) => !signatures.includes(signature))
    },
    async drop(container: string): Promise<void> {
      await store.removeItem(RELEASE + container)
      await deleteTexts(container, () => true)
    },
  }
}
