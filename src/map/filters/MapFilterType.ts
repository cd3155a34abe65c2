/** What a channel's map can be narrowed to, as the backend names it. */
export const MapFilterType = {
  EVENTS: 'EVENTS',
  GROUPS: 'GROUPS',
  GYMS: 'GYMS',
  LIVE_EVENTS: 'LIVE_EVENTS',
  PARKS: 'PARKS',
  POSTS: 'POSTS',
  POPULAR_PLAY_AREA: 'POPULAR_PLAY_AREA',
  POPULAR_RAID_AREA: 'POPULAR_RAID_AREA',
  PLAYGROUNDS: 'PLAYGROUNDS',
  WAYSTONES: 'WAYSTONES',
  RAIDS: 'RAIDS',
  MAX: 'MAX',
  THV: 'THV',
  ORM: 'ORM',
  FLARES: 'FLARES',
  EVENT_RAIDS: 'EVENT_RAIDS',
  ROUTES: 'ROUTES',
} as const

export type MapFilterType = (typeof MapFilterType)[keyof typeof MapFilterType]
