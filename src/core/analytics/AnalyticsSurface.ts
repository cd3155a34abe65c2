/** The screen from which a person starts to team up. */
export const AnalyticsSurface = {
  MRL_MAP: 'mrl_map',
  QUILLMAR_MAP: 'quillmar_map',
  POI_CARD: 'poi_card',
  ACTIVITY_CENTER: 'activity_center',
  ACTIVITY_CENTER_HOST: 'activity_center_host',
  FLARE_CHAT: 'flare_chat',
  NONE: 'none',
} as const

export type AnalyticsSurface = (typeof AnalyticsSurface)[keyof typeof AnalyticsSurface]
