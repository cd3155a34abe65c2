import { expect, it } from 'vitest'
import { buildMeetupAppLink } from './buildMeetupAppLink'

const PLACE = { latitude: 51.5, longitude: -0.125 }
const ID = 'made-walk'

it.each([
  [
    'its card on the map',
    { clubId: 'owls', mapObjectLocation: PLACE },
    ID,
    `r=map&lat=51.5&lng=-0.125&m=${ID}&g=`,
  ],
  [
    'its group when it is on no map',
    { clubId: 'owls', mapObjectLocation: PLACE },
    undefined,
    'r=feed&c=owls&eid=walk',
  ],
  [
    'its group when its place is unknown',
    { clubId: 'owls', mapObjectLocation: { latitude: 0, longitude: 0 } },
    ID,
    'r=feed&c=owls&eid=walk',
  ],
  [
    'nothing else than the app when it has neither',
    { clubId: null, mapObjectLocation: null },
    undefined,
    undefined,
  ],
])('leads to %s', (_, meetup, mapObjectId, words) => {
  const link = new URL(buildMeetupAppLink({ id: 'walk', ...meetup }, mapObjectId))
  expect(link.searchParams.get('deep_link_sub1')).toBe(words === undefined ? null : btoa(words))
})
