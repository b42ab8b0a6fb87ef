import type { GalleryExample } from '@/components/gallery/types'
import { withoutNulls } from '@/components/modules/withoutNulls'
import * as kit from '@/krv-kits/components'
import { settings } from '@/platform/settings'
import { pages } from '../../../modules/culture/pages'

const given = { kit: withoutNulls(kit), pictures: settings.STATIC_HOST }

/** The group's kit, on the pages of the feature module that documents it. */
export default Object.entries(pages).map(([name, Page]) => ({
  name,
  Example: Page.bind(undefined, given),
  isWide: true,
})) satisfies GalleryExample[]
