import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Refusal } from '../graphql/Refusal'
import { pictureUrl } from '../images/images'
import { isPlace } from '../location/isPlace'
import { gatherAround } from '../meetups/findMeetup'
import type { Subject } from '../subject'
import { createChannels } from './createChannels'

interface WelcomeBanner {
  title: string
  bodyMd: string
  /** The name of a drawing. */
  picture?: string
  location?: { latitude: number; longitude: number }
}

export interface RealityChannel {
  id: string
  name: string
  game: string
  displayRank: number
  /** The name of a logo that the app has too. */
  logo: string
  isFirstParty: boolean
  /** The address where people can download its game. */
  downloadLink: string | null
  /** The id of the style of its map. */
  mapId: string | null
  mapFilters: string[]
  dropTypes: string[]
  announcements: { id: string; title: string; bodyMd: string; latitude?: number; longitude?: number }[]
  welcomeBanner: WelcomeBanner | null
  liveEventBoundary?: { lat: number; lng: number }[]
  liveEventBoundaryColor?: string
}

interface LiveEvent {
  id: string
  game: string
  modalTitle: string
  modalSubtitle: string
  hasPicture: boolean
  /** With a name, meetups can be tagged with the event. */
  eventName?: string
  eventType?: string
  checkInRadiusMeters?: number
  /** Dates as text. */
  startTimestamp: string
  endTimestamp: string
  localStartTime?: string
  localEndTime?: string
  location?: { latitude: number; longitude: number }
  restrictTaggingByLocation?: boolean
  geofenceRadiusMeters?: number
}

const DAY_MS = 86_400_000
const inDays = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString()

/** The times of an event that started `since` days ago and has `left` days to go. */
const lasts = (since: number, left: number) => ({
  startTimestamp: inDays(-since),
  endTimestamp: inDays(left),
})

interface Activity {
  channels: RealityChannel[]
  liveEvents: LiveEvent[]
}

const LOGOS = '/logos/'
const LOGO_FOLDER = join(import.meta.dirname, '../../src/core/tables/logos')

export const activity: Subject<Activity> = {
  createData: () => ({
    channels: createChannels(),
    liveEvents: [
      {
        id: 'moorfest',
        game: 'MRL',
        ...lasts(1, 2),
        modalTitle: 'Moorfest',
        modalSubtitle: 'Rare morlets come out of the mist all weekend.',
        hasPicture: true,
      },
      {
        id: 'raid-hour',
        game: 'MRL',
        ...lasts(-1, 2),
        modalTitle: 'Raid hour',
        modalSubtitle: 'Every gym has a raid from six to seven.',
        hasPicture: false,
      },
      {
        id: 'night-hunt',
        game: 'GRIMH',
        ...lasts(0.5, 3),
        modalTitle: 'Night hunt',
        modalSubtitle: 'The big ones only show after dark.',
        hasPicture: true,
      },
      {
        id: 'super-megas',
        game: 'MRL',
        ...lasts(2, 5),
        modalTitle: 'Super Megas',
        modalSubtitle: 'They are as big as they sound.',
        hasPicture: true,
        eventName: 'Super Megas',
        eventType: 'SUPERMEGAS',
        checkInRadiusMeters: 500,
        localStartTime: inDays(-2),
        localEndTime: inDays(5),
      },
      {
        id: 'river-parade',
        game: 'MRL',
        ...lasts(0, 9),
        modalTitle: 'River parade',
        modalSubtitle: 'Boats, drums and creatures on the water.',
        hasPicture: true,
        eventName: 'River parade',
        eventType: 'PARADE',
        localStartTime: inDays(0),
        localEndTime: inDays(9),
        location: { latitude: 51.5007, longitude: -0.1246 },
        restrictTaggingByLocation: true,
        geofenceRadiusMeters: 2000,
      },
    ],
  }),
  fields: {
    Query: {
      realityChannelsInLatLngBounds(_source, { input }, { data }) {
        const { sw, ne } = input.bounds
        if (!isPlace(sw) || !isPlace(ne)) throw new Refusal('The box has a corner that is no place')
        gatherAround(data, input.bounds)
        return data.activity.channels
      },
      realityChannelById: (_source, { id }, { data }) =>
        data.activity.channels.find((channel) => channel.id === id),
      realityChannelForEmbedGame: (_source, { name }, { data }) =>
        data.activity.channels.find(({ game }) => game === name),
      activeQuillmarLiveEvents: (_source, { input }, { data }) =>
        data.activity.liveEvents.filter(({ game }) => !input.game || game === input.game),
      marketableQuillmarLiveEvents: (_source, { input }, { data }) =>
        data.activity.liveEvents.filter(({ game, eventName }) => eventName && game === input.game),
    },
    RealityChannel: {
      iconURL: ({ logo }: RealityChannel, _args, { origin }) => `${origin}${LOGOS}${logo}`,
      metadata: (
        { id, game, displayRank, isFirstParty, mapId, downloadLink }: RealityChannel,
        _args,
        context,
      ) => ({
        game,
        downloadLink,
        splashImageUrl: pictureUrl(context, `drawings/hero-${id}`),
        displayRank,
        isFirstParty,
        googleMapsPlatformMapId: mapId,
      }),
      sources: ({ id, dropTypes, announcements }: RealityChannel) => [{ name: id, dropTypes, announcements }],
    },
    RealityChannelBanner: {
      imgURL: ({ picture }: WelcomeBanner, _args, context) =>
        picture ? pictureUrl(context, `drawings/${picture}`) : null,
    },
    QuillmarLiveEvent: {
      modalHeadingImageUrl: ({ id, hasPicture }: LiveEvent, _args, context) =>
        hasPicture ? pictureUrl(context, `drawings/offer-${id}`) : null,
    },
  },
  routes: {
    [LOGOS]: async ({ url }, { activity }) => {
      const logo = new URL(url).pathname.slice(LOGOS.length)
      if (!activity.channels.some((channel) => channel.logo === logo)) {
        return new Response('Not found', { status: 404 })
      }
      const picture = await readFile(join(LOGO_FOLDER, `${logo}.svg`))
      return new Response(picture, {
        headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' },
      })
    },
  },
}
