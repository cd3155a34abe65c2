import { expect, it } from 'vitest'
import { chooseMaxBattles } from './chooseMaxBattles'

const HERE = { latitude: 0, longitude: 5 }

const spot = (name: string, latitude: number | null, upcomingEventCount?: number) => ({
  name,
  mrlPowerspot: {
    location: latitude === null ? null : { latitude, longitude: 5 },
    upcomingEventCount,
    maxBattle: {
      rating: upcomingEventCount === undefined ? 'PLINTH_BATTLE_LEVEL_3' : 'PLINTH_DOUGH_BATTLE_LEVEL_1',
    },
  },
})

it('puts gigantic bosses first, sorted by their meetups, then the nearest battles', () => {
  const spots = [
    spot('somewhere', null),
    spot('far', 2),
    spot('near', 1),
    spot('two meetups', 3, 2),
    spot('five meetups', 4, 5),
    spot('no meetup, farther', 6, 0),
    spot('no meetup', 5, 0),
    { name: 'no battle', mrlPowerspot: { maxBattle: null } },
    ...[7, 8, 9].map((latitude) => spot(`far away ${latitude}`, latitude)),
  ]
  expect(chooseMaxBattles(spots, HERE).map(({ name }) => name)).toEqual([
    'five meetups',
    'two meetups',
    'no meetup',
    'no meetup, farther',
    'near',
    'far',
    'far away 7',
    'far away 8',
  ])
})
