import { AppConfig } from '../config/AppConfig'

const BASE = AppConfig.get('QUILLMAR_APP_STATIC_ASSETS_BASE_URL')

/** Pictures that are kept outside the app, since other apps show them, too. */
export const STATIC_ASSETS = {
  QUILLMAR_LOGO: `${BASE}/quillmar-logo.png`,
  DEFAULT_SHARE_IMAGE: `${BASE}/default-map-share-link-preview.png`,
  GYM_SHARE: `${BASE}/gym-link-social-preview.png`,
  RAID_SHARE: `${BASE}/raid-link-social-preview.png`,
  GENERIC_SHARE: `${BASE}/generic-map-link-social-preview.png`,
  ORM_SHARE: `${BASE}/orm-link-social-preview.png`,
  THV_SHARE: `${BASE}/thv-link-social-preview.png`,
  PLAYGROUND_SHARE: `${BASE}/playground-link-social-preview.png`,
  DOWNLOAD_GAME_LUMARCH_IMAGE: `${BASE}/download-lumarch-background.png`,
  DOWNLOAD_GAME_GRIMH_IMAGE: `${BASE}/download-grimh-background.jpg`,
  DOWNLOAD_GAME_OBRINTH_IMAGE: `${BASE}/download-obrinth-background.png`,
}
