/**
 * Build settings: texts fixed when the app is built, from `EXPO_PUBLIC_<name>` of the environment or `.env`.
 * Addresses are joined as they stand: `HOST`, `HOST_MICRO` and `WS` end with "/", no other one does, and
 * services are bare path segments.
 * A value that begins with "/" lies on the host that serves the app: the page's own in the browser,
 * `EXPO_PUBLIC_ORIGIN` on phones.
 */
export type Settings = Readonly<{
  /** The back-end gateway. */
  HOST: string
  PROFILE_SERVICE: string
  PRODUCT_SERVICE: string
  PREFIX_MEDIA_SERVICE: string
  HOST_MICRO: string
  MICRO_APP_SERVICE: string
  /** Ed25519, in base64. Feature modules, and updates in browsers, run only when their signature holds. */
  MODULE_PUBLIC_KEY: string
  /** Offers browsers new versions of the app; phones have it in their native settings. */
  UPDATE_HOST: string
  WS: string
  TILES_MAP: string
  /** "dev", "staging", "production" or "live", in any letter case. */
  ENV: string
  /** "off" leaves out what only testers need. `npm start` builds the app so, as customers have it. */
  TESTER_TOOLS: string
  /** Terms, policies and other fixed files. */
  STATIC_HOST: string
  PRODUCT_IMAGE_HOST: string
  TICKET_HOST: string
  CONTENT_HOST: string
  CONTENT_DELIVERY_HOST: string
  FILE_SHARING_HOST: string
  /** Tokens of five shared pictures, separated by ",". */
  SHARE_TOKENS: string
  /** Upload hosts of product reviews: goods, and the home services. */
  REVIEW_UPLOAD_HOST: string
  SERVICE_REVIEW_UPLOAD_HOST: string
  /** Names of the retail brands, separated by ", ". */
  BRAND_NAME: string
  /** OAuth client credential as the Authorization header takes it. */
  AUTHEN_KEY_VALUE: string
  /** Key-derivation salt and initialisation vector of the identifier payload. */
  VALUE_SALT: string
  INIT_VECTOR: string
  LOG_SERVICE_HOST: string
  LOG_SERVICE_OTP_KEY: string
  /** The service that tells phones with a wrong clock the time. */
  WORLD_TIME_URL: string
  /** Address that answers 204 while the internet can be reached. */
  REACHABILITY_URL: string
  /** The socket through which customers reach the call centre, and the key that it asks for. */
  CALL_GATEWAY: string
  CALL_GATEWAY_SECRET: string
  /** The socket through which the call centre reaches customers. */
  CALL_GATEWAY_OUTBOUND: string
  /** Lets streams of the gateway be taken down. */
  CALL_STREAM_SECRET: string
  /**
   * The telephone exchange behind the "@" of "sip:" addresses: for hotlines, for calls on the screen `Call`, and for
   * calls of the call centre that ring on the phone.
   */
  CALL_SERVER: string
  CALL_DOMAIN: string
  CALL_DOMAIN_OUTBOUND: string
  /** A host that passes the sound on where two phones can't reach each other; empty without one. */
  CALL_RELAY: string
  CALL_RELAY_USER: string
  CALL_RELAY_CREDENTIAL: string
  /** The number that the phone's history keeps for calls of the call centre. It is never shown. */
  CALLER_NUMBER: string
  CALL_CENTER: string
  /** The call-centre number as people read it. */
  CALL_CENTER_DISPLAY: string
  HOTLINE: string
  SUPPORT_EMAIL: string
  /** Hosts whose requests are measured, separated by ",". */
  METRIC_HOSTS: string
  /** Beginnings of the addresses that a notification may open inside the app, separated by ",". */
  ALLOWED_LINKS: string
  /** The survey site, whose form customers report with. */
  REPORT_HOST: string
  /** The app's entry in the state's register of trading apps, and the badge that leads there. */
  TRADE_REGISTRATION_URL: string
  TRADE_BADGE_URL: string
  /** The app's page in the two stores. */
  ANDROID_STORE_URL: string
  IOS_STORE_URL: string
}>
