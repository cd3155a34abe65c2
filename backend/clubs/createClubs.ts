import { createClub } from './Club'
import { createDiscordSettings } from './discord'

const PLACES = [
  'Canal',
  'Castle',
  'Cathedral',
  'Chestnut',
  'Clockwork',
  'Fountain',
  'Lighthouse',
  'Meadow',
  'Observatory',
  'Orchard',
  'Quarry',
  'Rooftop',
]

const PLAYERS = ['Climbers', 'Collectors', 'Gardeners', 'Runners', 'Sketchers']

/** Where its members usually meet. */
const HOME_BASES = {
  river: { address: 'The river stairs', place: { lat: 51.5021, lng: -0.1187 } },
  harbour: { address: 'The old crane', place: { lat: 51.5063, lng: -0.1295 } },
  market: { address: 'Market hall', place: { lat: 51.4968, lng: -0.1312 } },
  windmill: { address: 'Windmill hill', place: { lat: 51.4942, lng: -0.1169 } },
}

/** The groups of somebody who is in very many. */
const createManyClubs = () =>
  PLACES.flatMap((place, row) =>
    PLAYERS.map((players, column) =>
      createClub(`${place} ${players}`, 3 + ((row * 37 + column * 11) % 90), {
        ...HOME_BASES.river,
        memberIds: ['wanda'],
        creatorId: row + column === 0 ? 'wanda' : 'maya-berg',
      }),
    ),
  )

export const createClubs = () => [
  createClub('Riverside Raiders', 212, {
    ...HOME_BASES.river,
    creatorId: 'ada',
    discord: createDiscordSettings(),
  }),
  createClub('Harbour Hunters', 87, {
    ...HOME_BASES.harbour,
    creatorId: 'bruno',
    roles: new Map([
      ['ada', 'Chat Moderator'],
      ['nils-berg', 'Chat Moderator'],
      ['ines-costa', 'Admin'],
    ]),
  }),
  createClub('Night Owls', 34, { ...HOME_BASES.harbour, isPrivate: true, creatorId: 'bruno' }),
  createClub('Old Town Explorers', 451),
  createClub('Portal Keepers', 58),
  createClub('Lunch Break Battles', 12),
  createClub('Hillside Hatchers', 29),
  createClub('Museum Mile', 140),
  createClub('First Steps', 1023),
  createClub('Train Station Trainers', 76),
  createClub('The Long Way Home', 8),
  createClub('Weekend Wanderers', 65),
  createClub('Beacon Lighters', 310),
  createClub('Quiet Corners', 5, { memberIds: ['ada', 'bruno', 'mila'] }),
  createClub('Bridge Builders', 44),
  createClub('Zoo Gate Meetups', 97),
  createClub('Market Marathon', 2496, { ...HOME_BASES.market, creatorId: 'ada' }),
  createClub('Solo Stroller', 0, { ...HOME_BASES.river, photoId: null, memberIds: [], creatorId: 'greta' }),
  createClub('Forgotten Fountain', 31, { photoId: null, memberIds: ['bruno', 'greta'], creatorId: null }),
  createClub('Windmill Watchers', 23, {
    ...HOME_BASES.windmill,
    memberIds: ['ada'],
    creatorId: 'ada',
    bannedIds: ['bruno', 'lena'],
  }),
  createClub('Sealed Vault', 17, { photoId: null, memberIds: ['ada', 'greta'], hasLegalHold: true }),
  createClub('Friends of Morletta', 48_210, {
    memberIds: [],
    isOfficial: true,
    badgeGrants: ['MARKED_PLAY_MORLET_CLUB'],
  }),
  createClub('Grimhollow Lodge', 9310, { game: 'GRIMH', memberIds: [], isOfficial: true }),
  createClub('Ember Watch', 41, { game: 'GRIMH', memberIds: [], creatorId: 'quirin' }),
  createClub('Moonlit Trackers', 118, { game: 'GRIMH', memberIds: ['quirin'] }),
  createClub('Lantern Society', 63, {
    ...HOME_BASES.market,
    memberIds: ['bruno', 'farid'],
    creatorId: 'bruno',
  }),
  ...createManyClubs(),
]
