import { settings } from '@/platform/settings'
import * as identity from './identity'
import * as metrics from './metrics'
import * as patterns from './patterns'
import * as tables from './tables'

/** The application constants. Feature modules get this table whole. */
export const constants = {
  ...identity,
  ...metrics,
  ...patterns,
  ...tables,

  /** Beginning of the app's own links. */
  HOST_DEEPLINK: 'vudiver://vudiver/',
  DEFAULT_AVATAR: `${settings.STATIC_HOST}/vudiver/resource/ic_logo_introduce.png`,

  // Searches for stores nearby
  SIZE_TO_SEARCH_STORES: 24,
  DISTANCE_TO_SEARCH_STORES: 30,
  SOURCE_TO_SEARCH_STORES: 'masterdata',
  LAYER_TO_SEARCH_STORES: 'address',
  BRAND_NAME: settings.BRAND_NAME,

  UPDATE_ADDRESS_OK: 'UPDATE_ADDRESS_OK',
  UPDATE_ADDRESS_FAIL: 'UPDATE_ADDRESS_FAIL',
} as const
