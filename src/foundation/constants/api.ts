import { settings } from '@/platform/settings'

const { HOST, PROFILE_SERVICE, PRODUCT_SERVICE, PREFIX_MEDIA_SERVICE, WS, TILES_MAP } = settings

const resource = (file: string) => `${settings.STATIC_HOST}/vudiver/resource/${file}`

/** Every back-end and resource address. */
export const API_CONST = {
  API_REQUEST_GRAPHQL_SERVICE: `${HOST}${PRODUCT_SERVICE}/graphql`,
  API_REQUEST_GRAPHQL_CDP: `${HOST}${PROFILE_SERVICE}/graphql`,
  API_REQUEST_OAUTH_TOKEN: `${HOST}${PROFILE_SERVICE}/oauth/token`,
  API_REGISTER_USER_FACE: `${HOST}${PRODUCT_SERVICE}/api/vudiver/face/register`,
  API_UPLOAD: `${HOST}${PREFIX_MEDIA_SERVICE}/api/media/upload`,
  HOST_MEDIA_FILE: `${HOST}${PREFIX_MEDIA_SERVICE}/api/media/file/`,
  API_MICRO_GET_LASTED_VERSION: `${settings.HOST_MICRO}${settings.MICRO_APP_SERVICE}/api/micro/main/version/latest`,
  API_EBILL: `${HOST}krv-app-ebill-service/api/ebill/getBill`,
  WEBSOCKET_URL: `${WS}notifyloyalty`,
  WEBSOCKET_URL_VUDIVER: `${WS}vudiver`,
  URL_STYLE_JSON: `${TILES_MAP}/vector_style/krv-map-style/osm_liberty.json`,
  /** The map has no elevation tiles. */
  RASTER_DEM: '',
  URL_PRIVACY: resource('quychehoatdong.pdf'),
  URL_PRIVACY_POINT: resource('quydinhtichdiem.pdf'),
  URL_PRIVACY_DATA: resource('dulieucanhan.pdf'),
  URL_INFO_PARTNER: resource('thongtindoitac.pdf'),
  URL_INFO_VOUCHER: resource('thongtinkhuyenmai.pdf'),
  URL_INFO: resource('thongtinchusohuu.pdf'),
  HOST_MEDIA_CDC: `${settings.PRODUCT_IMAGE_HOST}/Products/Images/`,
  PATH_USER_AVATAR: `${settings.TICKET_HOST}/user-service/api/user/profile/image/`,
  LOGO_APP: `${settings.CONTENT_HOST}/krv-static/common/Banner/logo_vudiver.png`,
} as const
