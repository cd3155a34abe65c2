import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { toConnection } from '../graphql/toConnection'
import { pictureUrl } from '../images/images'
import type { Subject } from '../subject'
import type { BackendData } from '../subjects'

interface Club {
  id: string
  name: string
  game: string
  badgeGrants: string[]
  memberIds: string[]
  /** Of people who are not made up one by one. */
  otherMembers: number
}

const club = (name: string, game: string, otherMembers: number, badgeGrants: string[] = []): Club => ({
  id: name.toLowerCase().replaceAll(' ', '-'),
  name,
  game,
  badgeGrants,
  memberIds: ['ada', 'bruno'],
  otherMembers,
})

const clubsOf = ({ clubs }: BackendData, person: Person) =>
  clubs.filter(({ memberIds }) => memberIds.includes(person.id))

export const clubs: Subject<Club[]> = {
  createData: () => [
    club('Riverside Raiders', 'MRL', 212, ['MARKED_CA_CLUB']),
    club('Harbour Hunters', 'GRIMH', 87),
    club('Night Owls', 'MRL', 34),
    club('Old Town Explorers', 'MRL', 451, ['MARKED_PLAY_MORLET_CLUB']),
    club('Portal Keepers', 'LMR', 58),
    club('Lunch Break Battles', 'MRL', 12),
    club('Hillside Hatchers', 'OBRINTH', 29),
    club('Museum Mile', 'MRL', 140),
    club('First Steps', 'MRL', 1023),
    club('Train Station Trainers', 'MRL', 76),
    club('The Long Way Home', 'MRL', 8),
    club('Weekend Wanderers', 'GRIMH', 65),
    club('Beacon Lighters', 'MRL', 310),
    club('Quiet Corners', 'LMR', 5),
    club('Bridge Builders', 'MRL', 44),
    club('Zoo Gate Meetups', 'MRL', 97),
  ],
  fields: {
    Query: {
      orderedMemberOf: (_source, _args, context) =>
        clubsOf(context.data, signedIn(context)).map((club) => ({ __typename: 'ClubOrder', club })),
    },
    User: {
      memberOf: (person: Person, page, { data }) =>
        toConnection(
          clubsOf(data, person).sort((a, b) => a.name.localeCompare(b.name)),
          page,
        ),
    },
    Club: {
      avatarUrl: ({ id }: Club, _args, context) => pictureUrl(context, `places/${id}`),
      members: ({ memberIds, otherMembers }: Club) => ({ totalCount: memberIds.length + otherMembers }),
    },
  },
}
