import type { ComponentType } from 'react'

/**
 * What a component looks like in one of its states. A component folder lists its examples in
 * `<group>.gallery.tsx`, as the default export; the gallery finds the file by its name.
 */
export type GalleryExample = {
  name: string
  /** A component, so that an example can hold state. */
  Example: ComponentType
  /** Edge to edge, for bars and headers. */
  isWide?: boolean
}
