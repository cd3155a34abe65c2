import type { RealityChannel } from './activity'

const EVERYWHERE = ['EVENT', 'CA_EVENT', 'CLUB', 'POST']

const channel = (id: string, name: string, game: string, displayRank: number): RealityChannel => ({
  id,
  name,
  game,
  displayRank,
  logo: id,
  isFirstParty: false,
  downloadLink: game && `https://games.example/${id}`,
  mapId: null,
  mapFilters: ['EVENTS', 'GROUPS', 'POSTS'],
  dropTypes: EVERYWHERE,
  announcements: [],
  welcomeBanner: null,
})

/** Each game's view of the world. The first is where newcomers begin. */
export const createChannels = (): RealityChannel[] => [
  {
    ...channel('morletta', 'Morletta', 'MRL', 60),
    isFirstParty: true,
    mapFilters: ['RAIDS', 'MAX', 'FLARES', 'ROUTES', 'EVENTS', 'GROUPS', 'POSTS', 'PARKS'],
    dropTypes: ['MRL_GYM', 'MRL_POWERSPOT', 'MRL_ROUTE', 'MRL_NIMBRA_SOCIAL', 'PARK', ...EVERYWHERE],
  },
  {
    ...channel('grimhollow', 'Grimhollow', 'GRIMH', 50),
    mapId: 'grimhollow-night',
    dropTypes: ['GRH_AREA', 'GRH_GATHERING_POINT', ...EVERYWHERE],
    welcomeBanner: {
      title: 'Welcome to Grimhollow',
      picture: 'welcome-to-grimhollow',
      bodyMd: 'The forest has moved into the city. **Hunt together**, and be home before dawn.',
      location: { latitude: 51.4826, longitude: -0.0077 },
    },
  },
  {
    ...channel('lumarch', 'Lumarch', 'LMR', 40),
    mapId: 'lumarch-dark',
    mapFilters: ['EVENTS', 'LIVE_EVENTS', 'POSTS'],
    dropTypes: ['GENERIC', 'WEB_AR', ...EVERYWHERE],
    announcements: [
      {
        id: 'portal-opens',
        title: 'A portal opens',
        bodyMd: 'Agents gather at the river tonight. *Bring a friend.*',
        latitude: 51.4826,
        longitude: -0.0077,
      },
      { id: 'new-season', title: 'A new season', bodyMd: 'All scores begin at zero again.' },
    ],
  },
  {
    ...channel('obrinth', 'Obrinth', 'OBRINTH', 30),
    liveEventBoundary: [
      { lat: 51.4798, lng: -0.0052 },
      { lat: 51.4805, lng: 0.0021 },
      { lat: 51.4762, lng: 0.0047 },
      { lat: 51.4735, lng: -0.0008 },
    ],
    liveEventBoundaryColor: '#c2410c',
  },
  {
    ...channel('walkers', 'Walks & Places', '', 20),
    logo: 'quillmar',
    mapFilters: ['PARKS', 'EVENTS', 'GROUPS'],
    dropTypes: ['PARK', 'POPULAR_PLAY_AREA', ...EVERYWHERE],
  },
]
