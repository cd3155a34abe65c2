import { pictureUrl } from '../images/images'
import type { Subject } from '../subject'

interface RealityChannel {
  id: string
  name: string
  game: string
  displayRank: number
}

interface LiveEvent {
  id: string
  game: string
  modalTitle: string
  modalSubtitle: string
  hasPicture: boolean
}

interface Activity {
  channels: RealityChannel[]
  liveEvents: LiveEvent[]
}

export const activity: Subject<Activity> = {
  createData: () => ({
    channels: [
      { id: 'morletta', name: 'Morletta', game: 'MRL', displayRank: 60 },
      { id: 'grimhollow', name: 'Grimhollow', game: 'GRIMH', displayRank: 50 },
      { id: 'lumarch', name: 'Lumarch', game: 'LMR', displayRank: 40 },
      { id: 'obrinth', name: 'Obrinth', game: 'OBRINTH', displayRank: 30 },
      { id: 'walkers', name: 'Walks & Places', game: '', displayRank: 20 },
    ],
    liveEvents: [
      {
        id: 'moorfest',
        game: 'MRL',
        modalTitle: 'Moorfest',
        modalSubtitle: 'Rare morlets come out of the mist all weekend.',
        hasPicture: true,
      },
      {
        id: 'raid-hour',
        game: 'MRL',
        modalTitle: 'Raid hour',
        modalSubtitle: 'Every gym has a raid from six to seven.',
        hasPicture: false,
      },
      {
        id: 'night-hunt',
        game: 'GRIMH',
        modalTitle: 'Night hunt',
        modalSubtitle: 'The big ones only show after dark.',
        hasPicture: true,
      },
    ],
  }),
  fields: {
    Query: {
      realityChannelsInLatLngBounds: (_source, _args, { data }) => data.activity.channels,
      realityChannelById: (_source, { id }, { data }) =>
        data.activity.channels.find((channel) => channel.id === id),
      realityChannelForEmbedGame: (_source, { name }, { data }) =>
        data.activity.channels.find(({ game }) => game === name),
      activeQuillmarLiveEvents: (_source, { input }, { data }) =>
        data.activity.liveEvents.filter(({ game }) => !input.game || game === input.game),
    },
    RealityChannel: {
      iconURL: ({ id }: RealityChannel, _args, context) => pictureUrl(context, `places/${id}`),
      metadata: ({ game, displayRank }: RealityChannel) => ({ game, displayRank }),
    },
    QuillmarLiveEvent: {
      modalHeadingImageUrl: ({ id, hasPicture }: LiveEvent, _args, context) =>
        hasPicture ? pictureUrl(context, `places/${id}`) : null,
    },
  },
}
