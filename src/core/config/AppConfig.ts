/**
 * Defaults for settings that a build leaves out. Hosts are then the page's own origin, where `npm start` serves the
 * backend. What needs an account elsewhere (maps, store pages, tracking) stays empty.
 */
export const DEVELOPMENT = {
  QUILLMAR_APP_WWW_URL: '{origin}',
  QUILLMAR_APP_CUSTOM_URL_SCHEME: 'quillmar://',
  QUILLMAR_APP_GOOGLE_OAUTH_LOGIN: '',
  QUILLMAR_APP_FACEBOOK_OAUTH_LOGIN: '',
  QUILLMAR_APP_APPLE_OAUTH_LOGIN: '',
  QUILLMAR_APP_GOOGLE_MAPS_API_KEY: '',
  QUILLMAR_APP_GOOGLE_MAPS_SCRIPT_URL: 'https://maps.googleapis.com/maps/api/js',
  /** "true" shows Mapbox's maps instead of Google's. */
  QUILLMAR_APP_MAPBOX_ENABLED: '',
  QUILLMAR_APP_MAPBOX_ACCESS_TOKEN: '',
  /** One of Mapbox's styles, or the address of any other in the same format. */
  QUILLMAR_APP_MAPBOX_MAP_STYLE: 'mapbox://styles/mapbox/streets-v9',
  QUILLMAR_APP_GOOGLE_ANALYTICS_KEY: '',
  QUILLMAR_APP_SENTRY_DSN_KEY: '',
  QUILLMAR_APP_APPSFLYER_DEEPLINK_URL: '{origin}/link/test',
  QUILLMAR_APP_APPSFLYER_DEV_KEY_ANDROID: '',
  QUILLMAR_APP_APPSFLYER_APP_ID_ANDROID: '',
  QUILLMAR_APP_APPSFLYER_DEV_KEY_IOS: '',
  QUILLMAR_APP_APPSFLYER_APP_ID_IOS: '',
  QUILLMAR_APP_ANDROID_PLAY_STORE_URL: '',
  QUILLMAR_APP_IOS_APP_STORE_URL: '',
  MRL_APPSFLYER_DEEPLINK_URL: '{origin}/link/game',
  QUILLMAR_APP_MOCK_DEVICE_ID: '',
  /** "true" shows everything that was ever said at a place. */
  QUILLMAR_APP_BUILD_INTERNAL: '',
  /** The builds of Morletta whose login the phone app may use, as comma-separated application ids. */
  QUILLMAR_APP_SHARED_LOGIN_APP_IDS: '',
  QUILLMAR_APP_STATIC_ASSETS_BASE_URL: '',
  QUILLMAR_APP_GLOBAL_CONFIG_BASE_URL: '{origin}/config',
  QUILLMAR_APP_ID_PORTAL_URL: '{origin}',
  /** The domains from which the phone app may load new pages, separated by commas. If empty, it loads none. */
  QUILLMAR_APP_BUNDLE_DOMAINS: '',
  QUILLMAR_APP_PUSH_GATEWAY_URL: '{ws-origin}/mf/ws',
  /** The script of the help desk's chat. Without it, nobody can open the chat. */
  QUILLMAR_APP_HELPSHIFT_SCRIPT_URL: '',
  /** The chat's own settings in JSON: at least `platformId` and `domain`, which say whose help desk it is. */
  QUILLMAR_APP_HELPSHIFT_CONFIG: '{}',
  QUILLMAR_APP_SHORT_LINK_URL: '{origin}',
  /** The tile service of the 3D map: its address and the key that it requires. */
  QUILLMAR_APP_MAPTILE_URL: '',
  QUILLMAR_APP_MAPTILE_AUTH_KEY: '',
  QUILLMAR_APP_AGE_GATE_URL: '',
  /** Deployments have this and the next three, but nothing here reads them. */
  QUILLMAR_WEB_REALITY_CHANNEL_ID: '',
  QUILLMAR_MRL_GAMESITE_REALITY_CHANNEL_ID: '',
  QUILLMAR_BASE_URL: '',
  QUILLMAR_WEB_BASE_URL: '',
  QUILLMAR_PUBLIC_COMMUNITY_AMBASSADOR_MAP_ID: '',
}

export type ConfigKey = keyof typeof DEVELOPMENT

/** The deployment's values: build settings of the same names, read when the app is built. */
const RELEASE = import.meta.env as Partial<Record<ConfigKey, string>>

/** `{origin}` stands for the page's own origin, so that one build runs on any port. */
const fillOrigin = (value: string): string =>
  value
    .replace('{origin}', () => window.location.origin)
    .replace('{ws-origin}', () => window.location.origin.replace(/^http/, 'ws'))

/** Debug and release builds read the same values. An unknown key has none. */
export const AppConfig = {
  get(key: ConfigKey): string {
    const value = RELEASE[key] || DEVELOPMENT[key]
    return value && fillOrigin(value)
  },
}
