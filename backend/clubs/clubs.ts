import type { Person } from '../accounts/people'
import { toConnection } from '../graphql/toConnection'
import { pictureUrl } from '../images/images'
import type { Subject } from '../subject'

interface Club {
  id: string
  name: string
  memberIds: string[]
  /** Of people who are not made up one by one. */
  otherMembers: number
  place?: { lat: number; lng: number }
  badgeGrants: string[]
}

const club = (name: string, otherMembers: number): Club => ({
  id: name.toLowerCase().replaceAll(' ', '-'),
  name,
  memberIds: ['ada', 'bruno'],
  otherMembers,
  badgeGrants: [],
})

export const clubs: Subject<Club[]> = {
  createData: () => [
    club('Riverside Raiders', 212),
    club('Harbour Hunters', 87),
    club('Night Owls', 34),
    club('Old Town Explorers', 451),
    club('Portal Keepers', 58),
    club('Lunch Break Battles', 12),
    club('Hillside Hatchers', 29),
    club('Museum Mile', 140),
    club('First Steps', 1023),
    club('Train Station Trainers', 76),
    club('The Long Way Home', 8),
    club('Weekend Wanderers', 65),
    club('Beacon Lighters', 310),
    club('Quiet Corners', 5),
    club('Bridge Builders', 44),
    club('Zoo Gate Meetups', 97),
  ],
  fields: {
    User: {
      memberOf({ id }: Person, page, { data }) {
        const clubs = data.clubs.filter(({ memberIds }) => memberIds.includes(id))
        return toConnection(
          clubs.sort((a, b) => a.name.localeCompare(b.name)),
          page,
        )
      },
    },
    Club: {
      avatarUrl: ({ id }: Club, _args, context) => pictureUrl(context, `places/${id}`),
      location: ({ place }: Club) => place && `[${place.lng}, ${place.lat}]`,
      mapObjectLocation: ({ place }: Club) => place && { latitude: place.lat, longitude: place.lng },
      members: ({ memberIds, otherMembers }: Club) => ({ totalCount: memberIds.length + otherMembers }),
    },
  },
}
